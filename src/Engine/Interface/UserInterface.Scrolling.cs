using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <content>Lists and strips: which of them the pointer drags, the wheel turns, and the focus moves.</content>
public sealed partial class UserInterface
{
    /// <summary>A press that strays no farther is still a click.</summary>
    private const float DragBegins = 12;

    private Scroller? gripped;
    private Scroller? moved;
    private Vector2 pressedAt;
    private bool isPulling;
    private bool isFocusToBeShown;
    private bool isGlidingToFocus;
    private Repeater pages;

    /// <summary>Takes hold of the list around a press. Buttons leave it to the list once the pointer moves on.</summary>
    private void Grip(Vector2 point)
    {
        (pressedAt, isPulling) = (point, false);
        gripped = held is null or Button ? ScrollerAround(heldElement?.Object) : null;
        gripped?.Hold();
    }

    private void Pull(Vector2 point)
    {
        var way = point - lastPointer;
        if (!isPulling)
        {
            way = point - pressedAt;
            var isLevel = MathF.Abs(way.X) > MathF.Abs(way.Y);
            if (way.Length() < DragBegins || ScrollerAround(heldElement?.Object, isLevel) is not { } scroller)
            {
                return;
            }
            if (scroller != gripped)
            {
                gripped?.LetGo();
                gripped = scroller;
                scroller.Hold();
            }
            isPulling = true;
            held?.PointerUp(point, isInside: false);
            held = null;
        }
        gripped!.Pull((gripped.IsLevel ? way.X : way.Y) / gripped.Object.RequireComponent<Element>().PixelSize);
    }

    /// <returns>Whether the press was a click on what it began on.</returns>
    private bool Release(Vector2 point)
    {
        if (gripped is not { } scroller)
        {
            return true;
        }
        (gripped, moved) = (null, scroller);
        scroller.LetGo();
        // On a strip that is one button, a click beside the middle only brings that child there.
        return isPulling || scroller is not SnapStrip strip || strip.TakeClick(point) || heldElement!.Scroller != strip;
    }

    private void TurnWheel(Vector2 point)
    {
        if (world.Input.Wheel != 0 && Find(point).Element is { } under
            && (ScrollerAround(under.Object, isLevel: false) ?? ScrollerAround(under.Object, isLevel: true)) is { } scroller)
        {
            scroller.Turn(world.Input.Wheel);
            moved = scroller;
        }
    }

    /// <summary>The nearest list or strip that holds an object and has somewhere to go.</summary>
    private static Scroller? ScrollerAround(SceneObject? at, bool? isLevel = null)
    {
        for (; at is not null; at = at.Parent)
        {
            if (at.GetComponent<Element>()?.Scroller is { IsActiveAndEnabled: true, HasMore: true } scroller
                && (isLevel is null || scroller.IsLevel == isLevel))
            {
                return scroller;
            }
        }
        return null;
    }

    /// <summary>A long text has nothing that could have the focus: it answers when nothing else does.</summary>
    private Scroller? ListWithoutButtons(int scope, bool isLevel)
    {
        for (var i = layout.Shown.Count - 1; i >= scope; i--)
        {
            if (layout.Shown[i].Scroller is { IsActiveAndEnabled: true, HasMore: true } scroller && scroller.IsLevel == isLevel && !HasButtons(i))
            {
                return scroller;
            }
        }
        return null;
    }

    private bool HasButtons(int list)
    {
        for (var i = list; i < layout.Shown.Count && layout.Shown[i].Object.IsBelow(layout.Shown[list].Object); i++)
        {
            if (layout.Shown[i].GetComponent<Button>() is { CanBePressed: true })
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Page up and down, or the right stick, take the focus on by as much as a list shows.</summary>
    private void TurnPages(int scope)
    {
        const float push = 0.6f;
        var stick = world.Input.RightStick.Y;
        var held = world.Input.IsHeld(Key.PageDown) || stick < -push ? 1 : world.Input.IsHeld(Key.PageUp) || stick > push ? -1 : 0;
        var way = (int)pages.Take(new Vector2(0, held), world.Input.IsPressed(Key.PageDown) || world.Input.IsPressed(Key.PageUp), world.Clock.RealTime, out _).Y;
        if (way == 0)
        {
            return;
        }
        if (ScrollerAround(focus?.Object, isLevel: false) is not { } list)
        {
            (ListWithoutButtons(scope, isLevel: false) as ScrollList)?.TurnPage(way);
            return;
        }
        var goal = focus!.Object.RequireComponent<Element>().Bounds.Centre + new Vector2(0, way * list.Object.RequireComponent<Element>().Bounds.Height);
        var (best, distance) = (focus, float.MaxValue);
        for (var i = scope; i < layout.Shown.Count; i++)
        {
            var element = layout.Shown[i];
            if (element.GetComponent<Button>() is { CanBePressed: true } button && element.Object.IsBelow(list.Object)
                && Vector2.Distance(element.Bounds.Centre, goal) is var away && away < distance)
            {
                (best, distance) = (button, away);
            }
        }
        ShiftFocus(best);
    }

    /// <summary>Scrolls the focus into view; true when a list had to do it at once.</summary>
    private bool ShowFocus(bool glides)
    {
        var hasMoved = false;
        if (focus?.GetComponent<Element>() is not { } part)
        {
            return hasMoved;
        }
        for (var at = focus.Object; at is not null; at = at.Parent)
        {
            if (at.GetComponent<Element>() is not { } element)
            {
                break;
            }
            if (element.Scroller is { IsActiveAndEnabled: true } scroller && at != focus.Object)
            {
                scroller.Reveal(part, glides);
                hasMoved = !glides;
            }
            if (!layout.IsShown(part))
            {
                // Of a row far outside only the place of the whole is known.
                part = element;
            }
        }
        return hasMoved;
    }

    /// <summary>Does what had to wait for the places of things; true when they have moved by it.</summary>
    private bool SettleScrollers()
    {
        var hasMoved = false;
        if (isFocusToBeShown)
        {
            isFocusToBeShown = false;
            hasMoved = ShowFocus(isGlidingToFocus);
        }
        foreach (var element in layout.Shown)
        {
            hasMoved |= element.Scroller?.Settle() ?? false;
        }
        return hasMoved;
    }
}

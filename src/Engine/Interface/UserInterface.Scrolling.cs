using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <content>Scrolling lists and strips by dragging, with the wheel and by moving the focus.</content>
public sealed partial class UserInterface
{
    /// <summary>A press that moves less than this is still a click.</summary>
    private const float DragBegins = 12;

    private Scroller? gripped;
    private Scroller? moved;
    private Vector2 pressedAt;
    private bool isPulling;
    private bool isFocusToBeShown;
    private bool isGlidingToFocus;
    private Repeater pages;
    private StickPush rightStick;

    /// <summary>
    /// Grabs the list under a press. If the pointer then drags, the list takes over from any pressed button.
    /// </summary>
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

    /// <returns>True if the press counts as a click on the element where it started.</returns>
    private bool Release(Vector2 point)
    {
        if (gripped is not { } scroller)
        {
            return true;
        }
        (gripped, moved) = (null, scroller);
        scroller.LetGo();
        // On a strip that is a single button, clicking an off-centre child only centres that child.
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

    /// <summary>The nearest list or strip that contains the object and can scroll.</summary>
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

    /// <summary>
    /// Finds a list with nothing to focus, such as a long text. It scrolls when nothing else uses the key.
    /// </summary>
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

    /// <summary>Page Up, Page Down and the right stick move the focus by one page of a list.</summary>
    private void TurnPages(int scope)
    {
        var pushed = rightStick.Follow(new Vector2(0, world.Input.RightStick.Y)).Y;
        var held = world.Input.IsHeld(Key.PageDown) || pushed < 0 ? 1 : world.Input.IsHeld(Key.PageUp) || pushed > 0 ? -1 : 0;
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

    /// <summary>Scrolls the focus into view. Returns true if a list jumped instead of gliding.</summary>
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
                // In a row far out of view, only the bounds of the row itself are known.
                part = element;
            }
        }
        return hasMoved;
    }

    /// <summary>Carries out the scrolling that had to wait for layout. Returns true if anything moved.</summary>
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

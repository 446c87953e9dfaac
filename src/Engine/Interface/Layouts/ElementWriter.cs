/*
 * Turns one layout node into components and property values on the target object. Write resets the
 * placement, adds the component that the tag stands for, and then applies styles, the tag's own
 * attributes and finally the placement from a use tag, so that later values override earlier ones.
 * Attribute names are tried against placement, look and control in turn. The writer can also run
 * on an object that already exists: components are then reused, and initial content such as text
 * is left alone.
 */
using System.Numerics;
using Sulvaret.Engine.Input;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>Applies a tag's attributes and styles to an object.</summary>
internal sealed class ElementWriter(SceneObject target, StyleSheet styles, Func<string, Component?> makeComponent, bool isNew)
{
    /// <summary>
    /// Creating the writer already adds an Element to a target that has none.
    /// </summary>
    private readonly Element element = Get<Element>(target);

    public void Write(LayoutNode node, Substitutes substitutes)
    {
        element.Source = node.Source;
        // This must come before the switch, which sets the arrangement of scrolls and strips. It
        // lets an attribute that is gone from the tag lose its effect, but covers placement only:
        // colours, clipping and the like keep their last value.
        element.ResetPlace();
        // The tag's component is made before the attributes are read, because some of them, such
        // as corner and color, act on what the object already has.
        switch (node.Kind)
        {
            case "panel":
                break;
            case "canvas":
                Get<Canvas>(target);
                break;
            case "text":
                Get<Text>(target);
                break;
            case "icon":
                Get<Image>(target);
                break;
            case "button":
                Get<Button>(target);
                break;
            case "slider":
                Get<Slider>(target);
                break;
            case "stick":
                Get<Stick>(target);
                break;
            case "ring":
                Get<Ring>(target);
                break;
            case "scroll":
                (element.Arrangement, element.IsClipping) = (Arrangement.Column, true);
                Get<ScrollList>(target);
                break;
            case "strip":
                (element.Arrangement, element.IsClipping) = (Arrangement.Row, true);
                Get<SnapStrip>(target);
                break;
            default:
                throw node.Fault($"there is no <{node.Kind}>");
        }
        WriteAll(node, substitutes);
        // Only a template's root takes the placement attributes of the use tag. Nested tags just get the substitutions.
        if (substitutes.Use is { } use && !substitutes.IsPlaced)
        {
            // The substitutes carry this flag on to the nested tags, so the first node written
            // with them, the template's root, is the one that gets placed.
            substitutes.IsPlaced = true;
            foreach (var (name, value) in use.Attributes)
            {
                // The result is discarded because a use tag may also hold names that are not
                // placement; these are passed over here instead of raising a fault.
                _ = WritePlace(use, name, value) || (name == "component" && WriteControl(use, name, value));
            }
        }
    }

    private void WriteAll(LayoutNode node, Substitutes substitutes)
    {
        // Styles go first so that the tag's own attributes win. Of several names the later one
        // wins, and a style may name further styles, since they are written by the same method.
        if (node.Get("style") is { } names)
        {
            foreach (var name in substitutes.Apply(names).Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                WriteAll(styles.Style(node, name), substitutes);
            }
        }
        foreach (var (name, value) in node.Attributes)
        {
            var text = substitutes.Apply(value);
            // Each writer returns false for a name it does not know, which passes it on to the
            // next; a name unknown to all three is a fault.
            if (!WritePlace(node, name, text) && !WriteLook(node, name, text) && !WriteControl(node, name, text))
            {
                throw node.Fault($"<{node.Kind}> has no \"{name}\"");
            }
        }
    }

    private bool WritePlace(LayoutNode node, string name, string value)
    {
        switch (name)
        {
            // Accepted without any action, so that they are not reported as unknown.
            case "name" or "style" or "hidden":
                break;
            case "left":
                element.Left = node.Number(value);
                break;
            case "top":
                element.Top = node.Number(value);
                break;
            case "right":
                element.Right = node.Number(value);
                break;
            case "bottom":
                element.Bottom = node.Number(value);
                break;
            case "width":
                element.Width = node.Number(value);
                break;
            case "height":
                element.Height = node.Number(value);
                break;
            case "arrange":
                element.Arrangement = node.Choice<Arrangement>(value);
                break;
            case "pack":
                element.Packing = node.Choice<Packing>(value);
                break;
            case "gap":
                element.Gap = node.Number(value);
                break;
            case "padding":
                // One number sets both paddings; with two, the first is horizontal and the second
                // vertical.
                var padding = node.Numbers(value);
                (element.PaddingX, element.PaddingY) = (padding[0], padding[^1]);
                break;
            case "grow":
                element.Grow = node.Number(value);
                break;
            case "bleed":
                element.Bleed = node.Choice<Edges>(value);
                break;
            case "enters":
                // Takes the horizontal and vertical offset and, optionally, the delay, which is
                // otherwise 0.
                var way = node.Numbers(value);
                var entrance = Get<Entrance>(target);
                (entrance.From, entrance.Delay) = (new Vector2(way[0], way[1]), way.Length > 2 ? way[2] : 0);
                break;
            case "grows":
                element.Growth = node.Choice<Growth>(value);
                break;
            case "clips":
                element.IsClipping = node.Switch(value);
                break;
            case "blocks":
                element.BlocksPointer = node.Switch(value);
                break;
            default:
                return false;
        }
        return true;
    }

    private bool WriteLook(LayoutNode node, string name, string value)
    {
        switch (name)
        {
            case "fill":
                Get<Image>(target).Color = styles.ReadColor(node, value);
                break;
            case "backdrop":
                Get<Image>(target).IsBackdrop = true;
                Get<Image>(target).Color = styles.ReadColor(node, value);
                break;
            case "corner":
                SetCorner(node.Number(value));
                break;
            case "line":
                // The last part is the width and a first part before it is the colour. A width
                // alone sets the colour to null, which leaves the choice to the drawing code.
                var parts = value.Split(' ');
                var image = Get<Image>(target);
                (image.LineColor, image.Line) = (parts.Length > 1 ? styles.ReadColor(node, parts[0]) : null, node.Number(parts[^1]));
                // This looks only at the node that holds the line, either the tag or one style. A
                // fill on that same node is kept in either order, but one from an earlier style is
                // replaced.
                if (node.Get("fill") is null)
                {
                    image.Color = default;
                }
                break;
            case "picture":
                Get<Image>(target).Picture = value;
                break;
            case "icon":
                // An empty value removes the icon.
                Get<Image>(target).Vector = value.Length == 0 ? null : styles.Icon(node, value);
                break;
            case "color":
                SetColor(node, value);
                break;
            case "text":
                // Text is written just once, so applying the layout again keeps whatever the
                // object shows by then. The same goes for marked text and a ring's share.
                if (isNew)
                {
                    Get<Text>(target).Value = value;
                }
                break;
            case "marked":
                if (isNew)
                {
                    Get<Text>(target).Write(Markup.Read(value), node);
                }
                break;
            case "lettering":
                Get<Text>(target).Style = styles.Text(node, value);
                break;
            case "align":
                Get<Text>(target).Align = node.Choice<Packing>(value);
                break;
            case "wraps":
                Get<Text>(target).Wraps = node.Switch(value);
                break;
            default:
                return false;
        }
        return true;
    }

    private bool WriteControl(LayoutNode node, string name, string value)
    {
        switch (name)
        {
            case "look":
                Get<Button>(target).Look = styles.Look(node, value);
                break;
            case "key":
                Get<Button>(target).Key = node.Choice<Key>(value);
                break;
            case "pad":
                Get<Button>(target).PadKey = node.Choice<Key>(value);
                break;
            case "instant":
                Get<Button>(target).IsInstant = node.Switch(value);
                break;
            case "focus":
                Get<FocusScope>(target).First = value;
                break;
            case "order":
                // The cast drops any fraction, so 2.9 becomes 2.
                Get<Canvas>(target).Order = (int)node.Number(value);
                break;
            case "share":
                if (isNew)
                {
                    Get<Ring>(target).Share = node.Number(value);
                }
                break;
            case "band":
                Get<Ring>(target).Band = node.Number(value);
                break;
            case "start":
                Get<Ring>(target).Start = node.Number(value);
                break;
            case "clockwise":
                // The attribute is the inverse of the property.
                Get<Ring>(target).IsCounterclockwise = !node.Switch(value);
                break;
            case "fade":
                Get<SnapStrip>(target).Fade = node.Number(value);
                break;
            case "range":
                // The first and last numbers are the limits, so a single number makes them equal.
                var range = node.Numbers(value);
                (Get<Slider>(target).Minimum, Get<Slider>(target).Maximum) = (range[0], range[^1]);
                break;
            case "axes":
                // A single name serves both axes.
                var axes = value.Split(' ');
                (Get<Stick>(target).HorizontalAxis, Get<Stick>(target).VerticalAxis) = (axes[0], axes[^1]);
                break;
            case "stays":
                Get<Stick>(target).StaysPut = node.Switch(value);
                break;
            case "component":
                // AddComponents does not look for an existing component, so a second run would add
                // another copy.
                if (isNew)
                {
                    AddComponents(node, value);
                }
                break;
            default:
                return false;
        }
        return true;
    }

    private void AddComponents(LayoutNode node, string names)
    {
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // A null from the factory means that the name is unknown.
            target.AddComponent(makeComponent(name) ?? throw node.Fault($"there is no component \"{name}\""));
        }
    }

    private void SetColor(LayoutNode node, string value)
    {
        var color = styles.ReadColor(node, value);
        // Colours the graphics present at this point, both an image and a text if the object has
        // both. One that a later attribute adds is not reached, and with none present nothing is
        // coloured.
        foreach (var graphic in target.Components.OfType<Graphic>())
        {
            graphic.Color = color;
        }
    }

    private void SetCorner(float corner)
    {
        // A button holds its own corner, so no image is added for it. This depends on the button
        // being there already, as it is for a button tag.
        if (target.GetComponent<Button>() is { } button)
        {
            button.Corner = corner;
        }
        else
        {
            Get<Image>(target).Corner = corner;
        }
    }

    /// <summary>
    /// Reuses the component or adds it, which is why an attribute can give a plain panel an image
    /// or a button, and why writing twice does not duplicate them.
    /// </summary>
    private static T Get<T>(SceneObject target)
        where T : Component, new() => target.GetComponent<T>() ?? target.AddComponent<T>();
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Gives an on-screen stick its arrows.</summary>
public sealed class StickMarks : Component
{
    protected override void OnCreated()
    {
        var (stick, styles) = (Object.RequireComponent<Stick>(), World.Interface.Styles);
        stick.Arrow = styles.Icon("arrow");
        stick.ArrowColor = styles.Color("Mute");
        stick.ChosenArrowColor = styles.Color("Yellow");
    }
}

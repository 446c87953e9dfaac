using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Somebody who plays on this computer, in the ranking.</summary>
public sealed class PlayerRow : Component
{
    public void Show(int rank, string name, int level, string figure, bool playsNow)
    {
        Write("Rank", rank.ToString(CultureInfo.InvariantCulture));
        Write("Name", name);
        Write("Level", "LEVEL " + level.ToString(CultureInfo.InvariantCulture));
        Write("Figure", figure);
        Write("State", playsNow ? "PLAYS NOW" : "PLAY");
        Object.RequireComponent<Button>().IsChosen = playsNow;
    }

    private void Write(string part, string text) => Object.RequireComponent<Text>(part).Value = text;
}

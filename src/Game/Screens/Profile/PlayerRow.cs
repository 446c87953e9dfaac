using System.Globalization;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A row of the leaderboard: one of the players on this computer.</summary>
public sealed class PlayerRow : Component
{
    private static readonly string[] Medals = ["Gold", "Silver", "Bronze"];

    public void Show(int rank, string name, int level, string figure, bool isCurrent)
    {
        var hasMedal = rank <= Medals.Length;
        Object.FindChild("Medal")!.SetActive(hasMedal);
        if (hasMedal)
        {
            Object.RequireComponent<Image>("Medal").Color = World.Interface.Styles.Color(Medals[rank - 1]);
        }
        Write(hasMedal ? "Medal/Rank" : "Rank", rank.ToString(CultureInfo.InvariantCulture));
        Write("Name", name);
        Write("Level", "LEVEL " + level.ToString(CultureInfo.InvariantCulture));
        Write("Figure", figure);
        Write("State", isCurrent ? "CURRENT" : "SWITCH");
        Object.RequireComponent<Button>().IsChosen = isCurrent;
    }

    private void Write(string part, string text) => Object.RequireComponent<Text>(part).Value = text;
}

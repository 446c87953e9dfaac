namespace Sulvaret.Game;

/// <summary>Parts of <see cref="PlayerProfilePrefs"/>.</summary>
public static class ProfileManager
{
    public sealed class bestBattingEffortData
    {
        public string Name = "";
        public int RunsScored;
        public int BallsFaced;
    }

    public sealed class bestBallingFigureData
    {
        public string Name = "";
        public int WicketsTaken;
        public int RunsGiven;
    }
}

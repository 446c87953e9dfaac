namespace Sulvaret.Game;

/// <summary>The game's version, as set in Directory.Build.props.</summary>
public static class GameVersion
{
    public static string Number { get; } = typeof(GameVersion).Assembly.GetName().Version!.ToString(3);
}

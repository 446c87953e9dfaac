namespace Sulvaret.Game;

/// <summary>Name and number on a man's back: neither in a test match.</summary>
/// <param name="Number">Below 0 there is none.</param>
public readonly record struct ShirtPrint(string Name, int Number)
{
    private const int MostLetters = 10;

    public static ShirtPrint Of(string playerName, int number) =>
        playerName.Length == 0 || GameManager.Instance.IsTestMatch ? new("", -1) : new(LettersOf(playerName), number < 100 ? number : -1);

    /// <summary>The part after the first full stop, in capitals; what the letters lack becomes a gap.</summary>
    public static string LettersOf(string playerName)
    {
        var stop = playerName.IndexOf('.');
        var name = playerName[(stop + 1)..];
        name = name[..Math.Min(name.Length, MostLetters)].ToUpperInvariant();
        return string.Concat(name.Select(letter => letter is (>= 'A' and <= 'Z') or '-' ? letter : ' ')).Trim();
    }
}

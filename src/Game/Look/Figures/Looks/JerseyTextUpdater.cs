namespace Sulvaret.Game;

/// <summary>Name and number on a man's shirt.</summary>
public sealed class JerseyTextUpdater : Component
{
    public const int kMaxCharJerseyName = 10;

    /// <summary>What the shirt reads; empty in a test match.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Below 0 the shirt has none.</summary>
    public int Number { get; private set; } = -1;

    public void UpdateJerSeyText(string playerName, int jerseyNumber)
    {
        if (!Object.IsActiveInHierarchy || playerName.Length == 0)
        {
            return;
        }
        if (GameManager.Instance.IsTestMatch)
        {
            (Text, Number) = ("", -1);
            return;
        }
        Text = LettersOf(playerName);
        if (jerseyNumber is >= 0 and < 100)
        {
            Number = jerseyNumber;
        }
    }

    /// <summary>The part after the first full stop, in capitals; what the letters lack becomes a gap.</summary>
    public static string LettersOf(string playerName)
    {
        var stop = playerName.IndexOf('.');
        var name = playerName[(stop + 1)..];
        name = name[..Math.Min(name.Length, kMaxCharJerseyName)].ToUpperInvariant();
        return string.Concat(name.Select(letter => letter is (>= 'A' and <= 'Z') or '-' ? letter : ' ')).Trim();
    }
}

namespace Sulvaret.MonkeyTool;

/// <summary>What the monkey remembers when the game is killed: its temperament, its aim and how often it has pressed each button.</summary>
/// <param name="favourite">Selects the aim that it returns to most often.</param>
internal sealed class Memory(Random random, int favourite)
{
    /// <summary>The aim of holding one auction after another without playing the season.</summary>
    public const string Hall = "HALL";

    /// <summary>The main menu's row for the nets.</summary>
    public const string Nets = "NETS";

    private readonly Dictionary<string, Dictionary<string, int>> presses = [];
    private readonly Dictionary<(string Place, string Button), string> leadsTo = [];
    private readonly int haste = random.Next(8);
    private readonly int constancy = random.Next(2) == 0 ? 12 : 60;
    private (string Place, string Button)? last;

    /// <summary>The names of the cups' buttons. Needs a running world the first time.</summary>
    public static IEnumerable<string> Cups => Names.Values;

    private static Dictionary<Defines.TournamentType, string> Names => field ??= GameDataReader.Instance.getTournamentConfig.ToDictionary(static cup => cup.ID, static cup => cup.name);

    /// <summary>A cup, a kind of match or a row of the main menu.</summary>
    public string Aim { get; set; } = "";

    /// <summary>Its preferred match length. Calm monkeys play short matches to the end; hasty ones skip through long ones.</summary>
    public string Overs => haste switch { < 3 => IsPatient ? "10" : "2", < 5 => "5", < 7 => "20", _ => "50" };

    /// <summary>True if it does nothing but play matches, and never skips an over.</summary>
    public bool IsPatient { get; init; }

    /// <summary>True if it runs for everything, which leads to run-outs and the third umpire.</summary>
    public bool IsRash { get; } = random.Next(2) == 0;

    /// <summary>Overrides the next random mood and its length in seconds.</summary>
    public (Mood, int)? Due { get; set; }

    public static string NameOf(Defines.TournamentType cup) => Names[cup];

    /// <summary>Records the buttons at a place, and that the last press led there.</summary>
    public void See(string place, IEnumerable<string> buttons)
    {
        if (last is var (from, button) && from != place)
        {
            leadsTo[(from, button)] = place;
        }
        last = null;
        var known = presses.TryGetValue(place, out var present) ? present : presses[place] = [];
        buttons.ToList().ForEach(one => known.TryAdd(one, 0));
    }

    /// <summary>High for a button that has seldom been pressed, or that leads to many untried ones.</summary>
    public float Promise(string place, string button)
    {
        var count = presses[place][button];
        var beyond = leadsTo.TryGetValue((place, button), out var next) ? presses[next].Count(static other => other.Value == 0) : 0;
        return MathF.Pow(1 + count, -1.5f) + (MathF.Min(beyond, 20) / 20 / MathF.Sqrt(1 + count));
    }

    public void Press(string place, string button)
    {
        presses[place][button]++;
        last = (place, button);
    }

    public void ChangeAim(Random random)
    {
        string[] aims = IsPatient
            ? ["TEST", "QUICK MATCH", "QUICK MATCH", "SUPER OVER", .. Cups]
            : ["TEST", Hall, "QUICK MATCH", "SUPER OVER", Nets, NameOf(AuctionManager.League.Tournament), "TEST", "QUIZ", .. Cups];
        Aim = aims[random.Next(3) > 0 ? favourite % aims.Length : random.Next(aims.Length)];
    }

    public (Mood Mood, int Seconds) NextMood(Random random, bool isInPlay)
    {
        if (Due is { } due)
        {
            Due = null;
            return due;
        }
        if (Aim.Length == 0 || random.Next(IsPatient || Cups.Contains(Aim) ? constancy : 6) == 0)
        {
            ChangeAim(random);
        }
        if (IsPatient)
        {
            return (random.Next(2) == 0 ? Mood.Play : Mood.Savour, random.Next(30, 180));
        }
        return random.Next(9 + haste) switch
        {
            < 3 => (Mood.Explore, random.Next(2, isInPlay ? 20 : 40)),
            < 5 => (Mood.Mash, random.Next(1, 12)),
            < 7 => (Mood.Pester, random.Next(5, 60)),
            < 9 => (Mood.Play, random.Next(5, isInPlay ? 90 : 20)),
            _ => (Mood.Hurry, random.Next(2, 40)),
        };
    }
}

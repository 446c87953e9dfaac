namespace Sulvaret.MonkeyTool;

/// <summary>The monkey. It goes from mood to mood and acts only through input events; every item it yields is one frame.</summary>
internal sealed partial class Hands(World world, Sight sight, Random random, Memory memory, Action<string> note)
{
    private static readonly Key[] AllKeys = Enum.GetValues<Key>()[1..];

    private static readonly Key[] UsualKeys =
    [
        Key.Space, Key.Space, Key.Space, Key.Enter, Key.Enter, Key.Escape, Key.Left, Key.Right, Key.Up, Key.Down, Key.Tab, Key.A, Key.S, Key.D, Key.F,
        Key.C, Key.Q, Key.E, Key.D1, Key.D2, Key.D3, Key.PadSouth, Key.PadEast, Key.PadStart, Key.PadLeftShoulder, Key.PadRightShoulder,
    ];

    private static readonly Vector2[] Windows = [new(1280, 720), new(1280, 720), new(1920, 1080), new(1440, 900), new(1024, 768), new(3440, 1440), new(640, 360), new(700, 1200)];

    private InputState Input => world.Input;

    private double Now => world.Clock.RealTime;

    /// <summary>True while it is trying to make progress, so a game that stands still is at fault.</summary>
    public bool IsPurposeful { get; private set; }

    public IEnumerable<int> Live()
    {
        while (true)
        {
            var isInPlay = GamePlayController.Existing is not null || sight.Auction is not null;
            var (mood, seconds) = memory.NextMood(random, isInPlay);
            note($"mood {mood} for {seconds} s, aim {memory.Aim}");
            IsPurposeful = mood is Mood.Hurry or Mood.Play or Mood.Savour;
            var player = mood is Mood.Play or Mood.Savour && random.Next(3) > 0
                ? new ScriptedPlayer(world, habits: new PlayerHabits(random.NextSingle() * 0.12f, random.NextSingle(), random.Next(2) == 0, ChargesSpin: random.Next(4) == 0))
                : new ScriptedPlayer(world, Pick<InputDevice?>([null, InputDevice.Keyboard, InputDevice.Gamepad, InputDevice.Pointer]));
            for (var end = Now + seconds; Now < end;)
            {
                var frames = mood switch
                {
                    Mood.Explore => Explore(player),
                    Mood.Mash => Mash(),
                    Mood.Pester => Pester(player),
                    Mood.Savour => Savour(player),
                    _ => PursueAim(player, hurries: mood == Mood.Hurry),
                };
                foreach (var frame in frames)
                {
                    yield return frame;
                }
            }
            LetGo();
            yield return 0;
        }
    }

    private IEnumerable<int> Explore(ScriptedPlayer player)
    {
        var place = sight.Place;
        var groups = sight.Buttons().GroupBy(sight.NameOf).ToList();
        if (place[0] == '(' && random.Next(2) == 0)
        {
            return Script(player, random.Next(1, 200)).Concat(random.Next(2) == 0 ? Tap(Key.Escape) : []);
        }
        if (groups.Count == 0 || random.Next(12) == 0)
        {
            return Tap(Pick([Key.Escape, Key.Escape, Key.PadEast, Key.Space, Key.Enter, Key.PadRightShoulder])).Concat(Rest());
        }
        if (sight.HasList() && random.Next(6) == 0)
        {
            Input.MovePointer(sight.PointOn(Pick(groups).First()));
            Input.TurnWheel(random.Next(-12, 8));
            return Wait(20);
        }
        if (random.Next(10) == 0)
        {
            // Fielders and list rows are moved by dragging, choices by the arrow keys.
            var from = new Vector2(random.NextSingle(), random.NextSingle()) * Input.WindowSize;
            return random.Next(2) == 0 ? Tap(Pick([Key.Left, Key.Right, Key.Up, Key.Down])) : Drag(from, sight.PointOn(Pick(groups).First()));
        }
        memory.See(place, groups.SelectMany(static group => group).Select(static button => button.Object.Path));
        var group = Weighted(groups, group => MathF.Sqrt(group.Count()) * group.Average(button => memory.Promise(place, button.Object.Path)));
        var button = Weighted([.. group], button => memory.Promise(place, button.Object.Path));
        memory.Press(place, button.Object.Path);
        return Press(button, isHasty: random.Next(8) == 0).Concat(Rest());
    }

    private IEnumerable<int> Pester(ScriptedPlayer player)
    {
        var (place, steps) = (sight.Place, random.Next(1, 40));
        for (var step = 0; step < steps && (sight.Place == place || random.Next(2) == 0); step++)
        {
            foreach (var frame in PursueAim(player, hurries: false))
            {
                yield return frame;
            }
        }
        for (var press = random.Next(1, 5); press > 0; press--)
        {
            foreach (var frame in sight.Place[0] == '(' && random.Next(4) > 0 ? Tap(Key.Escape) : Explore(player))
            {
                yield return frame;
            }
        }
    }

    private IEnumerable<int> Savour(ScriptedPlayer player)
    {
        if (GamePlayController.Existing is not { } match || GameManager.Instance.IsLoading || match.mb_IsGamePaused)
        {
            return PursueAim(player, hurries: false);
        }
        var isWatching = world.Interface.Focus is null && (match.Display.IsAside || match.Review.IsUnderWay || ReplayManager.Instance.isReplay);
        var isListening = (match.IsBeforeBall || world.Interface.Focus is not null) && CommentaryManager.Instance.IsSpeaking && random.Next(10) > 0;
        if (!isWatching && !isListening)
        {
            return PursueAim(player, hurries: false);
        }
        LetGo();
        return Wait(world.Interface.Focus is null ? 8 : random.Next(200));
    }

    private IEnumerable<int> Mash()
    {
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * Input.WindowSize;
        var way = new Vector2((2 * random.NextSingle()) - 1, (2 * random.NextSingle()) - 1);
        switch (random.Next(100))
        {
            case < 45:
                return Tap(Pick(UsualKeys), random.Next(4) == 0 ? Pick(UsualKeys) : Key.None).Concat(Wait(random.Next(8)));
            case < 55:
                return Tap(Pick(AllKeys));
            case < 60:
                Input.PressKey(Pick(UsualKeys));
                break;
            case < 70 when sight.Buttons() is { Count: > 0 } buttons:
                return random.Next(3) == 0 ? Drag(sight.PointOn(Pick(buttons)), sight.PointOn(Pick(buttons))) : Press(Pick(buttons), isHasty: true);
            case < 78:
                return Drag(point, point + (way * random.Next(400)));
            case < 84:
                (Input.LeftStick, Input.RightStick) = random.Next(2) == 0 ? (way, Vector2.Zero) : (Vector2.Zero, way);
                break;
            case < 87:
                Input.TurnWheel(random.Next(-5, 6));
                break;
            case < 90:
                Input.Type(Pick([.. "aZ9 ßéЖ<{/\\\"İ\ud83d\uffff"]));
                break;
            case < 91:
                note("window " + (Input.WindowSize = Pick(Windows)));
                break;
            case < 92:
                note("window left");
                Input.ReleaseAll();
                break;
            case < 93:
                note("gamepad lost");
                Input.LoseGamepad();
                break;
            default:
                LetGo();
                return Wait(random.Next(40));
        }
        return Wait(random.Next(1, 6));
    }

    private T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];

    private T Weighted<T>(List<T> items, Func<T, float> weight) => items.MinBy(item => -MathF.Log(1 - random.NextSingle()) / weight(item))!;
}

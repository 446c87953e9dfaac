using System.Globalization;
using Sulvaret.Engine.Animation;

namespace Sulvaret.Game;

/// <summary>Builds one state from the options listed in content/Clips/README.md.</summary>
internal sealed class StateBuilder
{
    private readonly string name;
    private readonly string clipName;
    private readonly string[] words;
    private readonly IReadOnlyDictionary<string, MotionClip> clips;
    private readonly MotionClip? clip;
    private readonly List<string> events = [];
    private StateMotion motion;
    private float length;
    private bool loops;
    private string? next;
    private float nextAt = 1;
    private MirrorRule? mirror;
    private Dictionary<string, string>? ownTriggers;

    // Evaluated last, because later options may change the length and facing.
    private Func<Vector3[]>? travel;
    private int at;

    public StateBuilder(string name, string clipName, string[] options, IReadOnlyDictionary<string, MotionClip> clips)
    {
        (this.name, this.clipName, words, this.clips) = (name, clipName, options, clips);
        clip = clipName is "gait" or "still" ? null : clips[clipName];
        motion = new StateMotion(name) { Clip = clip, Standing = clips["idle"], Blend = 0.2f };
        length = clip?.Length ?? 1;
    }

    public (AnimationState State, StateMotion Motion) Build()
    {
        while (at < words.Length)
        {
            Read(Word());
        }
        if (travel is null && motion is { Clip.HasBat: false, Wider: not 0 })
        {
            // Batsmen reach for the ball; everyone else steps sideways.
            travel = () => Travel.Aside(motion.Wider, motion.Hit ?? length, length);
        }
        var timing = new AnimationClip(clipName, length)
        {
            Loops = loops,
            Events = [.. events.Select(word => ReadEvent(word, length)).OrderBy(passed => passed.Time)],
            RootPath = travel is null ? [] : [.. travel()],
        };
        return (new AnimationState(name, timing) { Next = next, NextAt = nextAt, Mirror = mirror, OwnTriggers = ownTriggers }, motion);
    }

    private string Word() => words[at++];

    private float Number() => float.Parse(Word(), CultureInfo.InvariantCulture);

    private void Read(string option)
    {
        switch (option)
        {
            case "length": length = Number(); break;
            case "loop": loops = true; break;
            case "then": next = Word(); break;
            case "at": nextAt = Number(); break;
            case "event": events.Add(Word()); break;
            case "mirror": mirror = ReadMirror(Word()); break;
            case "on": (ownTriggers ??= []).Add(Word(), Word()); break;
            case "facing": motion = motion with { Facing = Number() }; break;
            case "blend": motion = motion with { Blend = Number() }; break;
            case "to": motion = motion with { SendsTo = Number() }; break;
            case "loft": motion = motion with { Loft = Number() }; break;
            case "stride": motion = motion with { Stride = Number() }; break;
            case "wider": motion = motion with { Wider = Number() }; break;
            case "higher": motion = motion with { Higher = Number() }; break;
            case "hit": motion = motion with { Hit = Number() }; break;
            case "layer": motion = motion with { Layer = clips[Word()] }; break;
            case "stay": motion = motion with { Stay = Number() }; break;
            case "holding": motion = motion with { Holding = clips[Word()] }; break;
            case "carry": motion = motion with { CarriesBat = true }; break;
            case "mood": motion = motion with { Mood = Enum.Parse<Mood>(Word(), ignoreCase: true) }; break;
            case "absorbed": motion = motion with { IsAbsorbed = true }; break;
            default: ReadTravel(option); break;
        }
    }

    /// <summary>Parses an option that sets the state's root motion.</summary>
    private void ReadTravel(string option)
    {
        switch (option)
        {
            case "moves":
                // Batsmen stand beside their object's origin; everyone else stands on it.
                motion = motion with { Origin = clip!.HasBat ? default : -Travel.PelvisAtStart(clip) };
                travel = () => Travel.OfPelvis(clip, motion.Facing, length);
                break;
            case "travel":
                var distance = Number();
                travel = () => Travel.Gently(new Vector3(0, 0, distance), length);
                break;
            case "way":
                var end = new Vector3(Number(), 0, Number());
                travel = () => Travel.Gently(end, length);
                break;
            case "runout":
                var (far, speed) = (Number(), Number());
                travel = () => Travel.RunningOut(far, speed, length);
                break;
            case "runup":
                var (pace, ramp, release, clipRelease) = (Number(), Number(), Number(), Number());
                var start = release - clipRelease;
                var origin = new Vector3(0, 0, Travel.RunUp(start, pace, ramp)) - Travel.PelvisAtStart(clip!);
                motion = motion with { Hit = release, ClipStart = start, Origin = origin };
                travel = () => Travel.Bowling(clip!, start, pace, ramp, length);
                break;
            default: throw new FormatException($"unknown option \"{option}\"");
        }
    }

    /// <summary>"always", "never", a flag's name to mirror when it is set, or "!" and the name to mirror when it isn't.</summary>
    private static MirrorRule? ReadMirror(string word) => word switch
    {
        "never" => null,
        "always" => new MirrorRule(),
        ['!', .. var name] => new MirrorRule(name, When: false),
        _ => new MirrorRule(word),
    };

    /// <summary>A time or "end", optionally followed by "=" and an integer argument.</summary>
    private static AnimationEvent ReadEvent(string word, float length)
    {
        var parts = word.Split('=');
        // Fire just before the end, which may never be reached if another state follows.
        var time = parts[0] == "end" ? length - 0.001f : float.Parse(parts[0], CultureInfo.InvariantCulture);
        return new AnimationEvent(time, parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : null);
    }
}

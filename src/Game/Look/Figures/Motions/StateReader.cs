using System.Globalization;
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>
/// Reads an actor's states, one a line: "Name: clip options &lt;- triggers"; "default:" holds for the lines after it. "gait" in the clip's place lets him walk, run
/// or stand as his way demands; "still" is for things. content/Clips/README.md lists the options.
/// </summary>
internal static class StateReader
{
    /// <summary>The four styles of batting, which "*" in a trigger's name stands for.</summary>
    private static readonly string[] Styles = ["Defence", "Radical", "Balance", "Brute"];

    public static ActorMotions Read(IResourceStore resources, string actor, IReadOnlyDictionary<string, MotionClip> clips)
    {
        var states = new List<AnimationState>();
        var motions = new List<StateMotion>();
        var triggers = new Dictionary<string, string>();
        ReadFile(resources, actor, clips, states, motions, triggers);
        return new ActorMotions(new AnimatorController(actor, states, triggers), motions);
    }

    private static void ReadFile(
        IResourceStore resources, string name, IReadOnlyDictionary<string, MotionClip> clips,
        List<AnimationState> states, List<StateMotion> motions, Dictionary<string, string> triggers)
    {
        var path = "Clips/States/" + name;
        var text = resources.ReadText(path) ?? throw new InvalidDataException($"{path} is missing.");
        var defaults = Array.Empty<string>();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var content = line.Split('#')[0].Trim();
            if (content.Length == 0)
            {
                continue;
            }
            try
            {
                var parts = content.Split("<-");
                var colon = parts[0].IndexOf(':');
                var stateName = parts[0][..colon].Trim();
                var words = parts[0][(colon + 1)..].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
                if (stateName == "include")
                {
                    ReadFile(resources, words[0], clips, states, motions, triggers);
                    continue;
                }
                if (stateName == "default")
                {
                    defaults = words;
                    continue;
                }
                var (state, motion) = Build(stateName, words[0], [.. defaults, .. words[1..]], clips);
                states.Add(state);
                motions.Add(motion);
                foreach (var trigger in parts.Length > 1 ? parts[1].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) : [])
                {
                    foreach (var full in trigger.Contains('*') ? Styles.Select(style => trigger.Replace("*", style)) : [trigger])
                    {
                        triggers.Add(full, stateName);
                    }
                }
            }
            catch (Exception error) when (error is ArgumentException or FormatException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new InvalidDataException($"{resources.NameOf(path)}, line {number}: {error.Message}", error);
            }
        }
    }

    private static (AnimationState State, StateMotion Motion) Build(
        string name, string clipName, string[] options, IReadOnlyDictionary<string, MotionClip> clips)
    {
        var clip = clipName is "gait" or "still" ? null : clips[clipName];
        var motion = new StateMotion(name) { Clip = clip, Standing = clips["idle"], Blend = 0.2f };
        var length = clip?.Length ?? 1;
        var loops = false;
        string? next = null;
        var nextAt = 1f;
        MirrorRule? mirror = null;
        Dictionary<string, string>? ownTriggers = null;
        var events = new List<string>();
        Func<Vector3[]>? travel = null;
        for (var at = 0; at < options.Length;)
        {
            var option = options[at++];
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
                case "holding": motion = motion with { Holding = clips[Word()] }; break;
                case "carry": motion = motion with { CarriesBat = true }; break;
                case "mood": motion = motion with { Mood = Enum.Parse<Mood>(Word(), ignoreCase: true) }; break;
                case "absorbed": motion = motion with { IsAbsorbed = true }; break;
                case "moves":
                    // Batsmen stand beside their object, everybody else over it.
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
                    travel = () => Travel.Bowling(clip!, motion.ClipStart, pace, ramp, length);
                    break;
                default: throw new FormatException($"unknown option \"{option}\"");
            }

            string Word() => options[at++];
            float Number() => float.Parse(Word(), CultureInfo.InvariantCulture);
        }
        if (travel is null && motion is { Clip.HasBat: false, Wider: not 0 })
        {
            // Batsmen reach, everybody else steps aside.
            travel = () => Travel.Aside(motion.Wider, motion.Hit ?? length, length);
        }
        var timing = new AnimationClip(clipName, length)
        {
            Loops = loops,
            Events = [.. events.Select(word => ReadEvent(word, length)).OrderBy(passed => passed.Time)],
            RootPath = travel?.Invoke() ?? [],
        };
        var state = new AnimationState(name, timing) { Next = next, NextAt = nextAt, Mirror = mirror, OwnTriggers = ownTriggers };
        return (state, motion);
    }

    /// <summary>"always", "never", a switch's name, or "!" and a name when the switch's absence mirrors.</summary>
    private static MirrorRule? ReadMirror(string word) => word switch
    {
        "never" => null,
        "always" => new MirrorRule(),
        ['!', .. var name] => new MirrorRule(name, When: false),
        _ => new MirrorRule(word),
    };

    /// <summary>A time or "end", then "=" and the number that goes with it if there is one.</summary>
    private static AnimationEvent ReadEvent(string word, float length)
    {
        var parts = word.Split('=');
        // The end itself may never be reached exactly where another state follows.
        var time = parts[0] == "end" ? length - 0.001f : float.Parse(parts[0], CultureInfo.InvariantCulture);
        return new AnimationEvent(time, parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : null);
    }
}

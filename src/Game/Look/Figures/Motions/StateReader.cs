using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>
/// Parses an actor's states, one per line: "Name: clip options &lt;- triggers". "default:" applies to the lines that follow. In place of a
/// clip, "gait" generates steps from the actor's path and "still" is for inanimate objects. See content/Clips/README.md for the options.
/// </summary>
internal static class StateReader
{
    /// <summary>A "*" in a trigger name expands to each of these batting styles.</summary>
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
                var (state, motion) = new StateBuilder(stateName, words[0], [.. defaults, .. words[1..]], clips).Build();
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
}

using System.Globalization;

namespace Sulvaret.Game;

/// <summary>
/// Parses clips: "clip name [bat] [run] [from other] [to heading]", then lines of "@time channel values ...". "_" skips a value, "#" starts
/// a comment, and a channel keeps its last value until it is set again.
/// </summary>
internal static class ClipReader
{
    /// <param name="file">The file name, for error messages.</param>
    /// <param name="clips">Receives the clips; later ones may start from earlier ones.</param>
    public static void Read(string file, string text, Dictionary<string, MotionClip> clips)
    {
        MotionClip? clip = null;
        var time = 0f;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
            {
                continue;
            }
            if (words[0] == "clip")
            {
                clip?.LiftFeet();
                clip = Begin(words);
                time = -1;
                continue;
            }
            if (clip is null || words[0][0] != '@' || !TryRead(words[0][1..], out var next) || next <= time)
            {
                throw Bad($"expected \"clip\" or a time later than {time}");
            }
            time = next;
            ReadKeys(clip, time, words);
        }
        clip?.LiftFeet();

        MotionClip Begin(string[] words)
        {
            if (words.Length < 2 || clips.ContainsKey(words[1]))
            {
                throw Bad("the clip has no name or one that is taken");
            }
            var made = new MotionClip(words[1], words.Contains("bat"), words.Contains("run"));
            clips.Add(made.Name, made);
            var from = Array.IndexOf(words, "from");
            if (from > 0)
            {
                made.StartFrom(clips.GetValueOrDefault(words[from + 1]) ?? throw Bad($"no clip \"{words[from + 1]}\" before this one"));
            }
            var to = Array.IndexOf(words, "to");
            if (to > 0)
            {
                made.SendsTo = TryRead(words[to + 1], out var heading) ? heading : throw Bad("\"to\" needs a heading");
            }
            return made;
        }

        void ReadKeys(MotionClip into, float time, string[] words)
        {
            for (var at = 1; at < words.Length;)
            {
                var (name, first, length) = Array.Find(Channels.Named, channel => channel.Name == words[at]);
                if (name is null)
                {
                    throw Bad($"unknown channel \"{words[at]}\"");
                }
                at++;
                for (var i = 0; i < length && at < words.Length; i++, at++)
                {
                    if (words[at] == "_")
                    {
                        continue;
                    }
                    if (!TryRead(words[at], out var value))
                    {
                        break;
                    }
                    into.Add(time, first + i, value);
                }
            }
        }

        InvalidDataException Bad(string what) => new($"{file}, line {number}: {what}.");
    }

    private static bool TryRead(string word, out float value) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}

using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Sulvaret.Engine.Storage;

namespace Sulvaret.MonkeyTool;

/// <summary>Corrupts one saved record, either as a failing disk would or as someone who knows the format would.</summary>
internal sealed class Forger
{
    private const int Header = 18;

    private static readonly int[] Numbers = [-1, -2, -7, 0, 1, 11, 99, 9999, int.MaxValue];

    private readonly List<MortalStore> earlier = [];

    public void Remember(MortalStore store) => earlier.Add(store);

    /// <returns>What was changed and where the monkey must go to run into it; null if there is nothing to forge yet.</returns>
    public (string What, string? Aim)? Forge(MortalStore store, Random random)
    {
        var cups = Enum.GetNames<Defines.TournamentType>().OrderByDescending(static name => name.Length).ToList();
        var names = store.Files.Keys.Where(static name => name.EndsWith(".dat")).ToList();
        if (names.Count == 0)
        {
            return null;
        }
        var file = names.GroupBy(RecordOf).MinBy(record => random.NextSingle() / (record.Key is "InGameDataPrefs" or "GameEntryPrefs" ? 3 : 1))!.MinBy(_ => random.Next())!;
        var aim = cups.Find(file.Contains) is { } cup ? Memory.NameOf(Enum.Parse<Defines.TournamentType>(cup))
            : file.Contains("Quiz") ? "QUIZ"
            : null;
        var content = store.Files[file];
        switch (random.Next(10))
        {
            case 0 or 1:
                store.Files[file] = content[..random.Next(content.Length)];
                return ($"truncated {file}", aim);
            case 2:
                store.Files.Remove(file);
                store.Files.Remove(file + IFileStore.PreviousSuffix);
                return ($"missing {file}", aim);
            case 3 or 4 when earlier.Select(old => old.Read(file)).Where(old => old is not null && old != content).ToList() is { Count: > 0 } versions:
                store.Files[file] = versions[random.Next(versions.Count)]!;
                return ($"older {file}", aim);
        }
        var start = Header + content[5] + 1;
        var json = new byte[BinaryPrimitives.ReadInt32LittleEndian(content.AsSpan(6))];
        BrotliDecoder.TryDecompress(content.AsSpan(start), json, out _);
        var record = JsonNode.Parse(json)!;
        if (Change(record, random) is not { } change)
        {
            return null;
        }
        store.Files[file] = Pack(content[..start], Encoding.UTF8.GetBytes(record.ToJsonString()));
        return ($"edited {file} {change}", aim);
    }

    public static string RecordOf(string words) => Regex.Match(words, @"([A-Za-z]+)\w*\.dat").Groups[1].Value;

    /// <summary>Picks each field with equal probability, however many rows contain it.</summary>
    private static string? Change(JsonNode record, Random random)
    {
        var fields = Below(record).Where(static node => !Regex.IsMatch(node.GetPath(), @"\$(id|ref|values)('\])?$"))
            .GroupBy(static node => Sight.WithoutNumbers(node.GetPath())).Select(static group => group.ToList()).ToList();
        if (fields.Count == 0)
        {
            return null;
        }
        var rows = fields[random.Next(fields.Count)];
        var node = rows[random.Next(random.Next(2) == 0 ? Math.Min(2, rows.Count) : rows.Count)];
        var path = node.GetPath();
        if (random.Next(5) == 0)
        {
            _ = node.Parent is JsonArray list ? list.Remove(node) : node.Parent!.AsObject().Remove(node.GetPropertyName());
            return path + " removed";
        }
        JsonNode? value = node.GetValueKind() switch
        {
            JsonValueKind.Number => Numbers[random.Next(Numbers.Length)],
            JsonValueKind.True or JsonValueKind.False => !node.GetValue<bool>(),
            JsonValueKind.String => random.Next(2) == 0 ? "" : "nonsense",
            _ => null,
        };
        if (node.Parent is JsonArray array)
        {
            array[node.GetElementIndex()] = value;
        }
        else
        {
            node.Parent![node.GetPropertyName()] = value;
        }
        return $"{path} = {value?.ToJsonString() ?? "null"}";
    }

    private static IEnumerable<JsonNode> Below(JsonNode node) =>
        (node switch { JsonObject fields => fields.Select(static field => field.Value), JsonArray list => list, _ => [] })
            .OfType<JsonNode>().SelectMany(static child => Below(child).Prepend(child));

    private static byte[] Pack(byte[] head, byte[] json)
    {
        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(json.Length)];
        BrotliEncoder.TryCompress(json, packed, out var length, quality: 1, window: 20);
        byte[] file = [.. head, .. packed[..length]];
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(6), json.Length);
        SHA256.HashData(file.AsSpan(Header)).AsSpan(0, 8).CopyTo(file.AsSpan(10));
        return file;
    }
}

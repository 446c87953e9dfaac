using System.Text;
using Sulvaret.Engine.Resources;
using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Tests.Storage;

public sealed class PreferencesTests
{
    private const string File = "preferences.json";

    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("""{ "Numbers": null, "Texts": {} }""")]
    [InlineData("""{ "Numbers": { "Sound": "on" }, "Texts": {} }""")]
    [InlineData("""{ "Numbers": {}, "Texts": { "Name": null } }""")]
    public void An_invalid_file_is_set_aside_and_replaced_with_a_working_one(string content)
    {
        var storage = new MemoryFileStore();
        storage.Write(File, Encoding.UTF8.GetBytes(content));
        using (var world = Start(storage))
        {
            Assert.Equal(1, world.Preferences.GetInt("Sound", 1));
            Assert.Equal(content, Encoding.UTF8.GetString(storage.Read(File + ".damaged")!));
            world.Preferences.SetInt("Sound", 0);
        }
        using var next = Start(storage);
        Assert.Equal(0, next.Preferences.GetInt("Sound", 1));
    }

    /// <summary>A byte-order mark shows the encoding. UTF-16 is what PowerShell writes by default.</summary>
    [Theory]
    [InlineData("utf-8")]
    [InlineData("utf-16")]
    public void Settings_edited_by_hand_are_kept(string encoding)
    {
        var editor = Encoding.GetEncoding(encoding);
        var storage = new MemoryFileStore();
        storage.Write(File, [.. editor.Preamble, .. editor.GetBytes("""{ "Numbers": { "Sound": 0 }, "Texts": { "Name": "Zoë" } }""")]);
        using var world = Start(storage);
        Assert.Equal((0, "Zoë"), (world.Preferences.GetInt("Sound", 1), world.Preferences.GetString("Name")));
    }

    private static World Start(MemoryFileStore storage) => new(new WorldOptions { Resources = new MemoryResources(), Storage = storage });
}

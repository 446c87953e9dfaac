using System.IO.Compression;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Tests.Storage;

public sealed class CompressionTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void An_archive_with_an_entry_outside_the_target_folder_extracts_nothing()
    {
        var path = Path.Combine(folder, "bad.zip");
        using (var archive = ZipFile.Open(path, ZipArchiveMode.Create))
        {
            archive.CreateEntry("good.txt").Open().Dispose();
            archive.CreateEntry("../evil.txt").Open().Dispose();
        }
        var target = Path.Combine(folder, "out");

        Assert.Throws<InvalidDataException>(() => CompressionUtil.UnZipFile(path, target));

        Assert.False(File.Exists(Path.Combine(target, "good.txt")));
        Assert.False(File.Exists(Path.Combine(folder, "evil.txt")));
    }
}

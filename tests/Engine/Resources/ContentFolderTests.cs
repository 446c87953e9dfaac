using Sulvaret.Engine.Resources;

namespace Sulvaret.Engine.Tests.Resources;

public sealed class ContentFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    [Theory]
    [InlineData("Data/Teams.json")]
    // A package made on Windows lists its files with backslashes.
    [InlineData(@"Data\Teams.json")]
    public void A_package_is_refused_once_a_file_in_its_manifest_is_missing(string listed)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "content", "Data")).FullName, "Teams.json");
        File.WriteAllText(file, "[]");
        File.WriteAllLines(Path.Combine(folder, "content.manifest"), [listed]);
        Assert.Equal("[]", ContentFolder.Find(folder).ReadText("Data/Teams"));

        File.Delete(file);

        Assert.Contains("Teams.json", Assert.Throws<IncompleteContentException>(() => ContentFolder.Find(folder)).Message);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}

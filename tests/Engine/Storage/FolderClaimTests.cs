using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Tests.Storage;

public sealed class FolderClaimTests
{
    [Fact]
    public void Only_one_game_at_a_time_can_lock_a_folder()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            using (var first = FolderClaim.Take(folder))
            {
                Assert.NotNull(first);
                Assert.Null(FolderClaim.Take(folder));
            }
            using var next = FolderClaim.Take(folder);
            Assert.NotNull(next);
            // The path is a file, not a folder.
            Assert.ThrowsAny<IOException>(() => FolderClaim.Take(Path.Combine(folder, "in-use")));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}

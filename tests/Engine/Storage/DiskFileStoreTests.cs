using System.Text;
using Sulvaret.Engine.Storage;

namespace Sulvaret.Engine.Tests.Storage;

public sealed class DiskFileStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Quick_writes_leave_the_last_content_and_the_one_before_it()
    {
        var store = new DiskFileStore(folder);
        for (var i = 0; i <= 100; i++)
        {
            store.Write("saves/match.dat", Encoding.UTF8.GetBytes(i.ToString()), keepsPrevious: true);
        }

        Assert.Equal("100"u8, store.Read("saves/match.dat")!);
        Assert.Equal("99"u8, store.Read("saves/match.dat" + IFileStore.PreviousSuffix)!);
        Assert.Equal(2, store.List("saves").Count);
    }

    [Fact]
    public void A_name_cannot_leave_the_folder()
    {
        var store = new DiskFileStore(Path.Combine(folder, "inner"));
        Assert.Throws<ArgumentException>(() => store.Write("../outside.dat", [1]));
        Assert.Throws<ArgumentException>(() => store.Read("/etc/hostname"));
    }
}

using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Session;

public sealed class RecordStoreTests
{
    [Theory]
    [InlineData(Defines.GameMode.QUICK_MATCH, Defines.MatchType.NORMAL, "InGameDataPrefs_QUICK_MATCH", "GameEntryPrefs")]
    [InlineData(Defines.GameMode.QUICK_MATCH, Defines.MatchType.TEST_MATCH, "InGameDataPrefs_TEST_MATCH", "GameEntryPrefs_TEST_MATCH")]
    [InlineData(Defines.GameMode.SUPER_OVER, Defines.MatchType.NORMAL, "InGameDataPrefs_SUPER_OVER_SUPER_OVER", "GameEntryPrefs_SUPER_OVER")]
    [InlineData(Defines.GameMode.TOURNAMENT, Defines.MatchType.NORMAL, "InGameDataPrefs_ASIA_CUP_TOURNAMENT", "GameEntryPrefs_ASIA_CUP")]
    public void Each_mode_keeps_its_own_files(Defines.GameMode mode, Defines.MatchType type, string match, string entry)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        GameManager.Instance.GameMode = mode;
        GameManager.Instance.matchType = type;
        TournamentFactory.Instance._tournamentType = Defines.TournamentType.ASIA_CUP;

        Assert.Equal($"Quorvel_Prefs/{match}.dat", GamePrefsManager.getRmsFileName<InGameDataPrefs>(mode.ToString()));
        Assert.Equal($"Quorvel_Prefs/{entry}.dat", GamePrefsManager.getRmsFileName<GameEntryPrefs>(""));
    }

    [Fact]
    public void Objects_that_a_match_shares_come_back_shared()
    {
        var striker = new BatsmanController.BatsmanStats { ID = 7, runScored = 31 };
        var record = new InGameDataPrefs { currentPlayingBatsmenStats = [striker, new()], userBatsmenStats = [new(), striker] };

        var restored = RecordFile.Read<InGameDataPrefs>(RecordFile.Write(record));

        Assert.Equal(31, restored.userBatsmenStats[1].runScored);
        Assert.Same(restored.currentPlayingBatsmenStats[0], restored.userBatsmenStats[1]);
    }

    public static TheoryData<string, Func<byte[], byte[]>> Damages => new()
    {
        { "cut short", file => file[..^9] },
        { "one bit turned", file => [.. file[..^4], (byte)(file[^4] ^ 1), .. file[^3..]] },
        { "empty", _ => [] },
        { "another record", _ => RecordFile.Write(new StatsPrefs()) },
        { "a bomb of zeros", _ => RecordFile.Write(new GameEntryPrefs { userSelectedSquad = [.. new int[9_000_000]] }) },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_file_is_set_aside_and_the_one_before_it_holds(string damage, Func<byte[], byte[]> spoil)
    {
        var storage = new MemoryFileStore();
        using var world = GameBench.Make(storage);
        using var entered = world.Enter();
        var records = GamePrefsManager.Instance;
        records.Save(new GameEntryPrefs { userTeam = 3 }, "", atRoot: false, AddGameMode: true);
        world.Frame(0);
        records.Save(new GameEntryPrefs { userTeam = 4 }, "", atRoot: false, AddGameMode: true);
        world.Frame(0);
        const string name = "Quorvel_Prefs/GameEntryPrefs.dat";
        storage.Write(name, spoil(storage.Read(name)!));

        Assert.Equal(3, records.Load<GameEntryPrefs>("", atRoot: false, AddGameMode: true)?.userTeam);
        Assert.True(storage.Exists(name + ".damaged"), damage);
        // Also for a player who leaves again before anything is saved.
        Assert.Equal(3, records.Load<GameEntryPrefs>("", atRoot: false, AddGameMode: true)?.userTeam);
        records.Delete<GameEntryPrefs>("", atRoot: false);
        Assert.Null(records.Load<GameEntryPrefs>("", atRoot: false, AddGameMode: true));
    }

    [Fact]
    public void A_full_disk_is_told_to_the_player_and_loses_nothing()
    {
        var storage = new FullStore();
        using var world = GameBench.Make(storage);
        using var entered = world.Enter();
        var records = GamePrefsManager.Instance;
        records.Save(new GameEntryPrefs { userTeam = 3 }, "", atRoot: false, AddGameMode: true);
        world.Frame(0);
        storage.IsFull = true;

        records.Save(new GameEntryPrefs { userTeam = 4 }, "", atRoot: false, AddGameMode: true);
        world.Frame(0);

        Assert.Equal("UNABLE TO SAVE GAME DATA, PLEASE CHECK YOUR STORAGE MEMORY.", ToastUIHandler.Instance.Message);
        Assert.Equal(3, records.Load<GameEntryPrefs>("", atRoot: false, AddGameMode: true)?.userTeam);
    }

    private sealed class FullStore : IFileStore
    {
        private readonly MemoryFileStore files = new();

        public bool IsFull { get; set; }

        public bool Exists(string name) => files.Exists(name);

        public byte[]? Read(string name) => files.Read(name);

        public void Write(string name, ReadOnlySpan<byte> content, bool keepsPrevious = false)
        {
            if (IsFull)
            {
                throw new StorageFullException("full", new IOException());
            }
            files.Write(name, content, keepsPrevious);
        }

        public void WriteTogether(IReadOnlyList<KeyValuePair<string, byte[]>> files) => Write(files[0].Key, files[0].Value, keepsPrevious: true);

        public void Delete(string name) => files.Delete(name);

        public void SetAside(string name) => files.SetAside(name);

        public IReadOnlyList<string> List(string folder) => files.List(folder);
    }
}

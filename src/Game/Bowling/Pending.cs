namespace Sulvaret.Game;

// Delete this file when these come with their owners' files.
public sealed partial class BowlerController
{
    public void SetFacemapTexture()
    {
    }
}

public sealed partial class KeeperController
{
    public void SetKeeperAttributes(PlayerDataBase.PlayerDetails playerDetail)
    {
    }
}

public sealed partial class FieldingManager
{
    public void SetFielderAttributes(IReadOnlyList<PlayerDataBase.PlayerDetails> players)
    {
    }
}

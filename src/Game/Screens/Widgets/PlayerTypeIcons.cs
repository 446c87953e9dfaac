using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The icon for a player's role.</summary>
public static class PlayerTypeIcons
{
    public static VectorImage Of(int playerCategory) => World.Current.Interface.Styles.Icon(playerCategory switch
    {
        2 => "both",
        3 => "glove",
        4 => "ball",
        _ => "bat",
    });
}

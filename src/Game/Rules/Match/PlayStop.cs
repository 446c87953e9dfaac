namespace Sulvaret.Game;

/// <summary>Why play stops after a ball.</summary>
public enum PlayStop
{
    None,
    Wicket,
    EndOfOver,
    Rain,
    EndOfInnings,
}

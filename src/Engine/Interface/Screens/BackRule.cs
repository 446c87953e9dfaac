namespace Sulvaret.Engine.Interface;

/// <summary>What the back key does on a screen.</summary>
public enum BackRule
{
    Closes,

    /// <summary>The screen must be answered; the player is told so.</summary>
    Refused,

    /// <summary>The screen only informs: the key leads on, as the screen's first answer does.</summary>
    LeadsOn,

    /// <summary>The screen's <see cref="IBackReceiver"/> decides.</summary>
    Own,
}

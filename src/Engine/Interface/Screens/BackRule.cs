namespace Sulvaret.Engine.Interface;

/// <summary>What the back key does on a screen.</summary>
public enum BackRule
{
    Closes,

    /// <summary>The key is refused, with feedback, because the screen needs an answer.</summary>
    Refused,

    /// <summary>The screen is only informative, so the key acts like its first answer.</summary>
    LeadsOn,

    /// <summary>The screen's <see cref="IBackReceiver"/> decides.</summary>
    Own,
}

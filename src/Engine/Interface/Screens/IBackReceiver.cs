namespace Sulvaret.Engine.Interface;

/// <summary>Handles the back key while it is shown. The topmost receiver is asked first.</summary>
public interface IBackReceiver
{
    /// <returns>False to pass the key on to the next receiver.</returns>
    bool OnBackKey();
}

namespace Sulvaret.Engine.Interface;

/// <summary>Answers the back key while it is shown. Of several, the one drawn last is asked first.</summary>
public interface IBackReceiver
{
    /// <returns>False to leave the key to what lies below.</returns>
    bool OnBackKey();
}

using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A screen that the match must pass through: the back key only says so.</summary>
public interface INoWayBack : IBackReceiver
{
    bool IBackReceiver.OnBackKey()
    {
        GameManager.Instance.showToastOnUiThread("YOU CAN'T GO BACK AT THIS STAGE.");
        return true;
    }
}

namespace Sulvaret.Game;

// The first-time hint of each control scheme.
public partial class BatsmanController
{
    public void TryShowBattingTutorial()
    {
    }
}

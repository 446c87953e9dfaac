namespace Sulvaret.Game;

public partial class BatsmanController
{
    public enum ShotType
    {
        Defensive = 0,
        Stroke = 1,
        Loft = 2,
    }

    public enum ProShotType
    {
        None = -1,
        Backfoot = 0,
        Frontfoot = 1,
        Advanced = 2,
        Leave = 3,
    }

    public enum JoyStickDirection
    {
        Centre = 0,
        Up = 1,
        RightUp = 2,
        Right = 3,
        RightDown = 4,
        Down = 5,
        LeftDown = 6,
        Left = 7,
        LeftUp = 8,
    }

    public enum ButtonTag
    {
        kButtonMoveRight = 0,
        kButtonMoveLeft = 1,
        kButtonStartRunning = 2,
        kButtonCancelRunning = 3,
    }

    public enum BatsmanCapability
    {
        kBest = 0,
        kGood = 1,
        kTailEnder = 2,
    }
}

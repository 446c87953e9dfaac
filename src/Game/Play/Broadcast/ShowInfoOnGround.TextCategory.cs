namespace Sulvaret.Game;

public sealed partial class ShowInfoOnGround
{
    public enum TextCategory
    {
        ENUM_RunRate,
        ENUM_TossResult,
        ENUM_RequireRate,
        ENUM_RunAndBall,
    }
}

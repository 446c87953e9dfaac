namespace Sulvaret.Game;

public sealed partial class TransitionController
{
    public enum TransitionId
    {
        None = -1,
        Four,
        Six,
        Wicket,
        ThirdUmpire,
        QVLogo,
        Review,
        FreeHit,
        ExtraInnings,
        DrinksBreak,
    }
}

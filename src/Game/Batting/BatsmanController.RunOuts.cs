namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Bowler or keeper broke the wicket while the batsmen may have been running.</summary>
    public bool mb_BallHitWicketWhileRBW;

    public bool mb_IsRunOut;

    public bool mb_IsRunOutThirdUmpire;

    public bool mb_IsOutStumping;

    public bool mb_IsStumpingThirdUmpire;

    /// <summary>The man who was run out; -1 for nobody.</summary>
    public int mi_BatsmanIDRBW = -1;
}

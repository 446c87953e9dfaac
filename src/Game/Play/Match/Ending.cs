namespace Sulvaret.Game;

/// <summary>What can come to its end in a match. Whoever ends it reports it to the <see cref="MatchFlow"/>, which leads on.</summary>
public enum Ending
{
    // Before the first ball
    VenueReached,
    TossDecided,
    LineUpSeen,

    // A ball, from BallDead to BallLost
    /// <summary>Nobody can score any more.</summary>
    BallDead,
    /// <summary>Nothing is left to see of it.</summary>
    BallOver,
    /// <summary>The batsmen have completed the run that wins the match, wherever the ball is.</summary>
    WinningRunTaken,
    /// <summary>Bowled or caught where that does not count.</summary>
    WicketSpared,
    /// <summary>In the nets the player does not wait for the ball to come to rest.</summary>
    StrokeSeen,
    /// <summary>The umpires need not signal what happened.</summary>
    NothingToSignal,
    SignalsShown,
    AppealRejected,
    AppealUpheld,
    /// <summary>The umpire's decision of an appeal has stood or fallen.</summary>
    ReviewSaysOut,
    ReviewSaysNotOut,
    ThirdUmpireSaysOut,
    ThirdUmpireSaysNotOut,
    /// <summary>It is settled that a man has to go.</summary>
    ManOut,
    /// <summary>The player leaves it at that.</summary>
    WicketAccepted,
    /// <summary>He has taken it back: the ball never was.</summary>
    WicketTakenBack,
    /// <summary>Nobody reported an end.</summary>
    BallLost,
    /// <summary>The ball was scored, and a batsman has left.</summary>
    WicketFallen,
    /// <summary>The ball was scored; it was the last of its over.</summary>
    OverComplete,
    /// <summary>The ball is scored and everybody is back in his place.</summary>
    FieldReset,

    // Between the balls
    ReplayOver,
    ReplaySkipped,
    SceneOver,
    /// <summary>A wipe has come half way: behind it the scene may change.</summary>
    PictureCovered,
    WipeOver,
    CardRead,
    /// <summary>After a wicket the player does not want the next man of the order.</summary>
    OtherBatsmanWanted,
    TimeOutOver,
    SummaryRead,
    FollowOnEnforced,
    FollowOnWaived,
    ResultRead,
    BatsmanChosen,
    BowlerChosen,
    /// <summary>The player has no one to choose, or has chosen already.</summary>
    NobodyToChoose,
    FieldChosen,

    // Play that was skipped
    OversSkipped,
    SessionSkipped,
    InningsDeclared,
}

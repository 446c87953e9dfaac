namespace Sulvaret.Game;

/// <summary>The things that can end during a match. Each is reported to the <see cref="MatchFlow"/>, which decides what follows.</summary>
public enum Ending
{
    // Before the first ball
    VenueReached,
    TossDecided,
    LineUpSeen,

    // A ball, from BallDead to BallLost
    /// <summary>No more runs can be scored.</summary>
    BallDead,
    /// <summary>There is nothing more to show of the ball.</summary>
    BallOver,
    /// <summary>The batsmen have completed the run that wins the match, wherever the ball is.</summary>
    WinningRunTaken,
    /// <summary>The batsman was bowled or caught, but it doesn't count.</summary>
    WicketSpared,
    /// <summary>In the nets the player does not wait for the ball to come to rest.</summary>
    StrokeSeen,
    /// <summary>There is nothing for the umpires to signal.</summary>
    NothingToSignal,
    SignalsShown,
    AppealRejected,
    AppealUpheld,
    /// <summary>The review of an appeal has been decided.</summary>
    ReviewSaysOut,
    ReviewSaysNotOut,
    ThirdUmpireSaysOut,
    ThirdUmpireSaysNotOut,
    /// <summary>A batsman's dismissal is confirmed.</summary>
    ManOut,
    /// <summary>The player accepts the wicket.</summary>
    WicketAccepted,
    /// <summary>The player has taken the wicket back, so the ball doesn't count.</summary>
    WicketTakenBack,
    /// <summary>No ending was reported in time.</summary>
    BallLost,
    /// <summary>The ball has been scored and a batsman is out.</summary>
    WicketFallen,
    /// <summary>The ball has been scored and was the last of the over.</summary>
    OverComplete,
    /// <summary>The ball has been scored and everyone is back in position.</summary>
    FieldReset,

    // Between balls
    ReplayOver,
    ReplaySkipped,
    SceneOver,
    /// <summary>A wipe is halfway through, so the scene can change behind it.</summary>
    PictureCovered,
    WipeOver,
    CardRead,
    /// <summary>After a wicket, the player wants someone other than the next batsman in the order.</summary>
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

    // Skipped play
    OversSkipped,
    SessionSkipped,
    InningsDeclared,
}

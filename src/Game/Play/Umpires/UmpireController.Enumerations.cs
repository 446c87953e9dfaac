namespace Sulvaret.Game;

public sealed partial class UmpireController
{
    public enum UmpireSignal
    {
        kNotOut,
        kBoundary4,
        kBoundary6,
        kFreehit,
        kNoBall,
        kNoBall_v2,
        kOut,
        kBye,
        kRevokeLastSignalToNotOut,
        kRevokeLastSignalToOut,
        kCommencementOfLastOver,
        kWarningBounceBall,
        kWideBall,
        kLegbye,
        kDeadBall,
        kThirdUmpire,
        KStrategicTimeOut,
    }

    public enum UmpireType
    {
        kBowlingEnd,
        kSquareLeg,
    }

    /// <summary>The umpires' animations. Each trigger is "Trigger" plus the name without its k.</summary>
    public enum Animationindex
    {
        kNone = -1,
        kNotOut,
        kBoundary4,
        kBoundary6,
        kFreeHit,
        kNoBall,
        kNoBall_v2,
        kOut,
        kBye,
        kRevokeLastSignal,
        kRevokeLastSignalOut,
        kCommencementOfLastOver,
        kWarningBounceBall,
        kThirdUmpire,
        kWalk,
        kWalk_v2,
        kWideBall,
        kLegBye,
        kDeadBall,
        kIdle,
        kWaitForRightBatsman,
        kWaitForLeftBatsman,
        kObservingWickets,
        kIdle_v2,
        kIdleFromLongWait,
        kWalkAndTurn,
        kStrategicTimeout,
    }
}

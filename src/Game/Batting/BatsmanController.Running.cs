namespace Sulvaret.Game;

public partial class BatsmanController
{
    public const float kSpeedRBW = 6.8f;

    public const float kRBWDistance = 17.6f;

    /// <summary>Where each man runs to, striker first; kept for the third umpire's replay.</summary>
    public Vector3[] m_BatsmanTargetPositionsRBW = new Vector3[2];

    public bool mb_IsRBWStarted;

    public bool mb_IsRBWCancelled;

    public bool mb_RBWHasCrossedMidPitch;

    /// <summary>The computer has decided how far to run this ball.</summary>
    public bool mb_AIRBWInitiated;

    /// <summary>Runs completed between the wickets this ball.</summary>
    public int m_RunsTakenWhileRunning;

    /// <summary>Whole runs that the field allows; only the commentary listens to it.</summary>
    public float mf_ApplicableRun;

    /// <summary>The four marks that the running batsmen aim for, one on each side of the pitch at each end.</summary>
    public enum RBWSpawnPointIndex
    {
        kStrike1 = 0,
        kStrike2 = 1,
        kNonStrike1 = 2,
        kNonStrike2 = 3,
    }

    /// <summary>The ball went into the field: shot controls go, run buttons come.</summary>
    public void OnBallHit(bool isBoundary) => throw new NotImplementedException();

    public void EnableRunButtons() => throw new NotImplementedException();

    public void HideUIRBWControls() => throw new NotImplementedException();

    public void OnRunButtonClick(int tag) => throw new NotImplementedException();

    public void OnRBWStart(bool isRBWThirdUmpire) => throw new NotImplementedException();

    public void SetRBWBatsmenCrossedMidPitch() => throw new NotImplementedException();

    /// <summary>Decides how far the computer's batsmen run, from where the ball is met.</summary>
    public void InitiateAIRBW(Ball.SimulatedBallData sample, bool isFromKeeper, float extraTime) => throw new NotImplementedException();

    public bool IsBatsmanRunning() => throw new NotImplementedException();

    public IEnumerator<Wait> pressRunButton(ButtonTag tag, float delay) => throw new NotImplementedException();

    public void SetRBWMiniScreenActive(bool bActive) => throw new NotImplementedException();

    public IEnumerator<Wait> SetRunningMiniScreenActive(bool bActive, float delay) => throw new NotImplementedException();
}

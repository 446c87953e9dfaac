using Sulvaret.Engine.Audio;

namespace Sulvaret.Game;

/// <summary>
/// The crowd's answers to the ball in play, and the commentators. These have yet to be given a voice, so every call for a
/// line passes in silence.
/// </summary>
public sealed class CommentaryManager : Manager<CommentaryManager>
{
    public bool isCommentaryButtonOn = true;
    private ClipSequence speech = null!;

    // The balls that the crowd has answered.
    private BallInPlay? boundaryAnswered;
    private BallInPlay? runsAnswered;

    public bool IsBoundaryCommentaryPlayed => boundaryAnswered == Ball;

    private static BallInPlay Ball => GamePlayController.Instance.BallInPlay;

    /// <summary>Plays a line of an event.</summary>
    public void PlayCommentary(string eventName, bool bEnableGameMode = false)
    {
    }

    /// <summary>Plays one clip by name unless a commentator speaks.</summary>
    public void PlayCommentaryWithFIleName(string fileName, bool bTakeTestFolder = false)
    {
    }

    public void PlayTestMatchCommWithFileName(string fileName, bool bTakeTestFolder = false)
    {
    }

    /// <summary>Whether the second commentator speaks about this ball.</summary>
    public bool CheckCommentatorWillCome() => false;

    public string GetHitOnBodySequence() => "";

    public string GetHitToFielderSequence() => "";

    public void BowledOnFirstBallOfInnings()
    {
    }

    /// <summary>Hands for runs that had to be run hard, or were stolen.</summary>
    public void PlayCommentaryBasedOnRuns(int runs, bool isAI)
    {
        var bowler = GamePlayController.Instance.m_BowlerController;
        if (Ball is { IsCatchOn: false, GoesToBoundary: false } && runsAnswered != Ball && !bowler.mb_IsLegBye && !bowler.mb_IsBye && runs is 1 or 2)
        {
            runsAnswered = Ball;
            SoundManager.Instance.PlayGameSFX(runs == 1 ? "thirdmanSingle" : "double", forceToPlay: runs == 1);
        }
    }

    /// <summary>Plays clips one after the other unless a commentator speaks.</summary>
    /// <param name="gap">Seconds between them.</param>
    public void PlayCommentarySequence(string first, string second, float gap)
    {
        if (isCommentaryButtonOn && !speech.IsBusy)
        {
            speech.Play(gap, Find(first), Find(second));
        }
    }

    /// <summary>Plays clips one after the other in place of what is being said.</summary>
    public void playAudiosInSequence(params ReadOnlySpan<string> files)
    {
        var clips = new AudioClip?[files.Length];
        for (var i = 0; i < clips.Length; i++)
        {
            clips[i] = Find(files[i]);
        }
        speech.Play(gap: 0, clips);
    }

    public void StopSound() => speech.Stop();

    public void PauseCommentarySound() => speech.Pause();

    public void ResumeCommentarySound() => speech.Resume();

    /// <summary>Applause for whoever keeps the ball from the rope.</summary>
    public void OnBallFielded(Vector3 place)
    {
        const float nearRope = 62;
        if (MathUtilities.GetDistanceExcludingYAxis(place, Vector3.Zero) > nearRope)
        {
            SoundManager.Instance.PlayGameSFX("saveBoundary");
        }
    }

    /// <summary>The crowd and the line for a catch.</summary>
    public void CommentaryOnCaught()
    {
        SoundManager.Instance.PlaySpecialCrowdEffect("crowd_out_other");
        if (Ball.IsEdged && !ReplayManager.Instance.isReplay)
        {
            SoundManager.Instance.PlayGameSFX("edgeCaught");
        }
    }

    /// <summary>A line for a defensive shot that found no gap.</summary>
    public IEnumerator<Wait> PlayComentaryInDefence(float delay)
    {
        yield return Wait.Seconds(delay);
    }

    /// <summary>The crowd and the line for a boundary, once a delivery.</summary>
    public void PlayCommentaryBasedOnDistance(float ballDistance, float pitchBouncePointX, float shotAngle, float firstBounceDistance)
    {
        const float alongTheGround = 36;
        const float nearlySix = 75;
        if (IsBoundaryCommentaryPlayed || GamePlayController.Instance.m_BatsmanController.mb_IsOut)
        {
            return;
        }
        boundaryAnswered = Ball;
        SoundManager.Instance.PlayGameSFX(
            firstBounceDistance switch
            {
                >= Defines.kMaxBoundaryRadius => "SixSFX",
                > nearlySix => "oneBounce4",
                < alongTheGround => "boundary",
                _ => "boundary1",
            },
            forceToPlay: true);
    }

    /// <summary>The event of a catch that a free hit forgives.</summary>
    public string GetCaughtFreehitSequence() => "CaughtOnFreeHit";

    /// <summary>The next clip for a ball that was missed.</summary>
    public string GetAfterMissCommentarySequenceSection3() => "comm_miss";

    /// <summary>What is said and heard between two balls.</summary>
    public IEnumerator<Wait> EveryBallCycle()
    {
        const float crowdVolume = 0.45f;
        const float crowdVolumeInTests = 0.3f;
        yield return Wait.Until(static () => !TransitionController.isInTransition);
        SoundManager.Instance.PlaySoundOfCrowd();
        SoundManager.Instance.SetSoundOfCrowd(GameManager.Instance.IsTestMatch ? crowdVolumeInTests : crowdVolume);
    }

    /// <summary>None where nobody listens, and none for a line that nobody has spoken yet.</summary>
    private AudioClip? Find(string name)
    {
        if (!World.HasViewer)
        {
            return null;
        }
        var path = "Speech/" + name;
        var clip = World.Resources.Shared(
            path, () => World.Resources.ReadBytes(path) is { } file ? AudioClip.FromWave(name, file) : new AudioClip(name, []));
        return clip.Samples.Length > 0 ? clip : null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        speech = Object.AddComponent<ClipSequence>();
        isCommentaryButtonOn = World.Preferences.GetInt("PlayCommentary", 1) != 0;
    }
}

using Sulvaret.Engine.Audio;

namespace Sulvaret.Game;

/// <summary>
/// What the commentators and the crowd know of the ball in play. Actors set it as things happen, and the crowd answers; the
/// commentators have yet to be given a voice, so every call for a line passes in silence.
/// </summary>
public sealed class CommentaryManager : Manager<CommentaryManager>
{
    public bool isAppealToUmpire;
    public bool isMissTheBall;
    public bool isLeaveTheBall;
    public bool bBatOnEdged;
    public bool bInsideEdged;
    public bool isDefence;
    public bool isFlick;
    public bool isLBW;
    public bool isOutSideInCircle;
    public bool isStraightToFielder;
    public bool bBoundary;
    public bool isLastBallBoudary;
    public bool IsBoundaryCommentaryPlayed;
    public bool m_bCommentatorPlaying;
    public bool isCaught;
    public bool isNoBall;
    public bool isSix;
    public bool bManualFieldingChange;

    /// <summary>The next innings has yet to be given its opening field.</summary>
    public bool isResetInningsFielding = true;
    public bool isCommentaryButtonOn = true;
    private ClipSequence speech = null!;
    private bool hasAnsweredRuns;
    private (int Innings, int Over) overInPlay;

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
        if (!isCaught && !bBoundary && !hasAnsweredRuns && !bowler.mb_IsLegBye && !bowler.mb_IsBye && runs is 1 or 2)
        {
            hasAnsweredRuns = true;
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

    /// <summary>With false forgets a catch, with true a defensive shot.</summary>
    public void NotWicket(bool isWicket)
    {
        if (isWicket)
        {
            isDefence = false;
        }
        else
        {
            isCaught = false;
        }
    }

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
        if (bBatOnEdged && !ReplayManager.Instance.isReplay)
        {
            isCaught = true;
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
        IsBoundaryCommentaryPlayed = isLastBallBoudary = true;
        isSix = firstBounceDistance >= Defines.kMaxBoundaryRadius;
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

    /// <summary>Forgets the innings before once a new one has begun, or at once when forced.</summary>
    public void ResetCommentaryAfterInning(bool isFourceToReset) =>
        // Not before its first ball: until that counts, the player's own changes would be undone.
        isResetInningsFielding |= isFourceToReset || GamePlayController.Instance.m_MatchInfo.CurrentInnings.TeamBallsFaced > 0;

    /// <summary>What is said between two balls; then the next ball has nothing said about it yet.</summary>
    public IEnumerator<Wait> EveryBallCycle()
    {
        const float crowdVolume = 0.45f;
        const float crowdVolumeInTests = 0.3f;
        yield return Wait.Until(static () => !TransitionController.isInTransition);
        ResetVariablesAfterOver();
        IsBoundaryCommentaryPlayed = hasAnsweredRuns = bBoundary = bBatOnEdged = isCaught = isSix = isAppealToUmpire = false;
        SoundManager.Instance.PlaySoundOfCrowd();
        SoundManager.Instance.SetSoundOfCrowd(GameManager.Instance.IsTestMatch ? crowdVolumeInTests : crowdVolume);
    }

    /// <summary>Once an over, also when its first ball has to be bowled again.</summary>
    private void ResetVariablesAfterOver()
    {
        var match = GamePlayController.Instance;
        var over = (match.m_MatchInfo.currentInningsIndex, match.m_MatchInfo.CurrentInnings.TeamBallsFaced / 6);
        if (over != overInPlay)
        {
            overInPlay = over;
            match.objFieldingArrangement.iContinueEdesInOver = 0;
        }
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

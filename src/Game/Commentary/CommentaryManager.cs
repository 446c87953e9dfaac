namespace Sulvaret.Game;

/// <summary>
/// What the commentators know of the ball in play. Actors set it as things happen; a voice that speaks it has yet to
/// be given to them, so every call for a line passes in silence.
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
    public bool isResetInningsFielding;
    public bool isCommentaryButtonOn = true;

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

    public void PlayCommentaryBasedOnRuns(int runs, bool isAI)
    {
    }

    /// <summary>Plays clips one after the other.</summary>
    /// <param name="gap">Seconds between them.</param>
    public void PlayCommentarySequence(string first, string second, float gap)
    {
    }

    public void StopSound()
    {
    }

    public void PauseCommentarySound()
    {
    }

    public void ResumeCommentarySound()
    {
    }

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

    /// <summary>The crowd and the line for a catch.</summary>
    public void CommentaryOnCaught()
    {
    }

    /// <summary>A line for a defensive shot that found no gap.</summary>
    public IEnumerator<Wait> PlayComentaryInDefence(float delay)
    {
        yield return Wait.Seconds(delay);
    }

    /// <summary>The boundary line, once a delivery.</summary>
    public void PlayCommentaryBasedOnDistance(float ballDistance, float pitchBouncePointX, float shotAngle, float firstBounceDistance)
    {
    }

    /// <summary>The event of a catch that a free hit forgives.</summary>
    public string GetCaughtFreehitSequence() => "CaughtOnFreeHit";

    /// <summary>The next clip for a ball that was missed.</summary>
    public string GetAfterMissCommentarySequenceSection3() => "comm_miss";

    /// <summary>Forgets the innings before once a new one has begun, or at once when forced.</summary>
    public void ResetCommentaryAfterInning(bool isFourceToReset)
    {
    }

    /// <summary>What is said between two balls.</summary>
    public IEnumerator<Wait> EveryBallCycle()
    {
        yield break;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        isCommentaryButtonOn = World.Preferences.GetInt("PlayCommentary", 1) != 0;
    }
}

namespace Sulvaret.Game;

/// <summary>
/// Records everyone's poses during the last delivery, so that a review can show it from any angle and at any speed, regardless of
/// what the live figures are doing.
/// </summary>
internal sealed class MenOnFilm
{
    /// <summary>Game seconds of the bowler's action recorded before the release.</summary>
    private const float Action = 0.3f;

    private const int MostMoments = 240;

    private readonly GamePlayController match;
    private readonly List<ActorFigure> men;
    private readonly Moment[] moments;
    private readonly BodyPose[] shown;
    private int count;
    private double drawnAt;

    public MenOnFilm(GamePlayController match)
    {
        this.match = match;
        men = match.Object.GetComponentsBelow<ActorFigure>();
        moments = [.. Enumerable.Range(0, MostMoments).Select(_ => new Moment(PosesOfAll()))];
        shown = PosesOfAll();
    }

    /// <summary>The striker's pose as currently shown.</summary>
    public BodyPose Striker => shown[men.IndexOf(StrikersFigure)];

    public ActorFigure StrikersFigure => match.m_BatsmanController.OnStrikeBatsmanRig.RequireComponent<ActorFigure>();

    /// <summary>Records the poses drawn in the previous frame. Call once per frame, before anyone moves.</summary>
    public void Record()
    {
        var isReleased = match.m_BallController.mb_IsBallReleased;
        if (!isReleased && match.m_BowlerController.TimeToRelease > Action)
        {
            count = 0;
        }
        else if (count < MostMoments && !ReplayManager.Instance.isReplay && (count == 0 || drawnAt >= moments[count - 1].At + 1))
        {
            var moment = moments[count++];
            moment.At = drawnAt;
            for (var i = 0; i < men.Count; i++)
            {
                moment.Men[i].Copy(men[i].Pose);
            }
        }
    }

    /// <summary>Call once per frame, after everyone has moved.</summary>
    public void NoteTime() => drawnAt = match.World.Clock.PhysicsStepCount - 1 + match.World.Clock.StepFraction;

    /// <param name="step">The time to show, as a physics step number.</param>
    public void Show(double step)
    {
        if (count == 0)
        {
            return;
        }
        var next = 1;
        while (next < count - 1 && moments[next].At < step)
        {
            next++;
        }
        var (from, to) = (moments[Math.Max(0, next - 1)], moments[Math.Min(next, count - 1)]);
        var share = (float)Math.Clamp((step - from.At) / Math.Max(1e-3, to.At - from.At), 0, 1);
        for (var i = 0; i < men.Count; i++)
        {
            shown[i].Mix(from.Men[i], to.Men[i], share);
            men[i].Filmed = shown[i];
        }
    }

    /// <summary>Returns everyone to their live poses.</summary>
    public void End()
    {
        foreach (var man in men)
        {
            man.Filmed = null;
            man.Rub = man.Window = default;
        }
    }

    private BodyPose[] PosesOfAll() => [.. men.Select(static _ => new BodyPose())];

    private sealed record Moment(BodyPose[] Men)
    {
        public double At { get; set; }
    }
}

namespace Sulvaret.Game;

/// <summary>
/// How everybody was drawn while the last ball was bowled and played. A review shows it again from any side and at any pace,
/// whatever the men do meanwhile.
/// </summary>
internal sealed class MenOnFilm
{
    /// <summary>Game seconds of the bowler's action before the release.</summary>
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

    /// <summary>The striker as he is shown.</summary>
    public BodyPose Striker => shown[men.IndexOf(StrikersFigure)];

    public ActorFigure StrikersFigure => match.m_BatsmanController.OnStrikeBatsmanRig.RequireComponent<ActorFigure>();

    /// <summary>Once a frame, before anybody moves: what the last frame has shown.</summary>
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

    /// <summary>Once a frame, when all have moved.</summary>
    public void NoteTime() => drawnAt = match.World.Clock.PhysicsStepCount - 1 + match.World.Clock.StepFraction;

    /// <param name="step">By the count of physics steps.</param>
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

    /// <summary>Everybody is seen as he is again.</summary>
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

namespace Sulvaret.Game;

/// <summary>
/// Keeps the match's figures looking like the players they represent. It polls the records rather than being notified, since only
/// the visuals depend on it.
/// </summary>
public sealed class Dresser : Component, IFrameStep
{
    private const int FramesBetweenLooks = 15;

    private readonly Dictionary<Component, (int Id, int Number, Kit Kit)> dressed = [];
    private readonly Queue<Outfit> ahead = [];
    private List<ActorFigure> figures = [];
    private List<HandBall> hands = [];
    private List<ActorFigure> umpires = [];
    private MatchJerseyColors? colors;
    private bool hasNewGear;
    private bool isDressedForReplay;
    private int oversSeen;
    private (Kit Batting, Kit Fielding) kits;
    private Kit umpireKit = null!;
    private GamePlayController match = null!;
    private int frame;

    /// <summary>Gives an actor a visible figure, if there is a viewer.</summary>
    public static void AddFigure(SceneObject man, ActorMotions motions)
    {
        if (man.World.HasViewer)
        {
            man.AddComponent(new ActorFigure(motions));
        }
    }

    /// <summary>What the two sides wear in this innings.</summary>
    public static (Kit Batting, Kit Fielding) KitsOf(GamePlayController match)
    {
        var (batting, bowling) = (match.matchColors.battingColor, match.matchColors.bowlingColor);
        var session = GameManager.Instance;
        var (first, second) = (session.GetTeamInfo(session.userTeam), session.GetTeamInfo(session.opponentTeam));
        (first, second) = session.isUserBatting ? (first, second) : (second, first);
        var kits = session.IsTestMatch
            ? (Batting: Kit.Whites(batting.Jersey) with { Team = first }, Fielding: Kit.Whites(bowling.Jersey) with { Team = second })
            : (Batting: Kit.Of(batting.Jersey, batting.Strip) with { Team = first }, Fielding: Kit.Of(bowling.Jersey, bowling.Strip) with { Team = second });
        return session.isUserBatting ? (OwnGear.On(kits.Batting), kits.Fielding) : (kits.Batting, OwnGear.On(kits.Fielding));
    }

    protected override void OnStarted()
    {
        match = Object.RequireComponent<GamePlayController>();
        if (!World.HasViewer)
        {
            Enabled = false;
            return;
        }
        StoreTransactionHandler.Instance.Changed += TakeNewGear;
        // Who bats isn't known before the toss, but both sides' kits are.
        match.SetPlayerJerseyTexture();
        umpires = match.m_UmpireController.Object.GetComponentsBelow<ActorFigure>();
        hands = Object.GetComponentsBelow<HandBall>();
        Transform[] obstacles = [match.m_StumpAtBatsman.Transform, match.m_StumpAtBowler.Transform, .. umpires.Select(umpire => umpire.Transform)];
        figures = Object.GetComponentsBelow<ActorFigure>();
        foreach (var figure in figures)
        {
            figure.Obstacles = umpires.Contains(figure) ? [] : obstacles;
            figure.Gaze = figure.Object.GetComponentInParents<UmpireController>() is null ? LookAtBall : null;
        }
    }

    protected override void OnDestroyed()
    {
        if (StoreTransactionHandler.Existing is { } store)
        {
            store.Changed -= TakeNewGear;
        }
    }

    public void FrameStep()
    {
        // The sides change kit while other figures are walking to the middle.
        foreach (var figure in figures)
        {
            figure.ChangeUnseen();
        }
        if (ahead.Count > 0 && Tailor.Current.IsIdle)
        {
            Tailor.Current.Prepare(ahead.Dequeue());
        }
        // A saved match is loaded a few frames after its ground.
        if (match.m_MatchInfo is null)
        {
            return;
        }
        // Redress at once for a replay: it brings back the dismissed batsman and reaches the release within a few frames. The umpires change
        // ends while the scorecard hides them, however briefly.
        var (isReplay, overs) = (ReplayManager.Instance.isReplay, OversSeen());
        if (frame++ % FramesBetweenLooks != 0 && isDressedForReplay == isReplay && oversSeen == overs)
        {
            return;
        }
        (isDressedForReplay, oversSeen) = (isReplay, overs);
        if (colors != match.matchColors || hasNewGear)
        {
            hasNewGear = false;
            colors = match.matchColors;
            kits = KitsOf(match);
            umpireKit = Kit.Umpire(kits.Batting.Main, kits.Fielding.Main);
            PlanAhead();
        }
        var (battingKit, fieldingKit) = kits;
        var batsmen = match.m_BatsmanController;
        var atTheCrease = ReplayManager.Instance is { isReplay: true, replayData.batsmen: { Length: 2 } filmed } ? filmed : batsmen.m_BatsmenStats;
        for (var slot = 0; slot < 2; slot++)
        {
            if (atTheCrease[slot] is { } player)
            {
                Dress(batsmen.m_BatsmanObjects[slot], player.ID, Gear.Batsman, battingKit, player.name, player.jerseyNumber, player.facemapID, player.hairType, player.faceMesh);
            }
        }
        if (match.m_BowlerController.m_BowlerStats is { } bowler)
        {
            Dress(match.m_BowlerController.Object, bowler.ID, Gear.Fielder, fieldingKit, bowler.name, bowler.jerseyNumber, bowler.facemapID, bowler.hairType, bowler.faceMesh);
        }
        foreach (var fielder in match.m_FieldingManager.m_Fielders)
        {
            if (fielder.m_FielderStats is { } player)
            {
                Dress(fielder.Object, player.ID, Gear.Fielder, fieldingKit, player.name, player.jerseyNumber, player.facemapID, player.hairType, player.faceMesh, wearsCap: player.ID % 3 != 0);
            }
        }
        if (match.m_KeeperController.m_KeeperStats is { } keeper)
        {
            Dress(match.m_KeeperController.Object, keeper.ID, Gear.Keeper, fieldingKit, keeper.name, keeper.jerseyNumber, keeper.facemapID, keeper.hairType, keeper.faceMesh, wearsCap: true);
        }
        // Different fixtures get different umpires, but they stay the same throughout a match.
        var fixture = match.m_MatchInfo.userPlayerDetails.FirstOrDefault().ID + match.m_MatchInfo.opponentPlayerDetails.FirstOrDefault().ID;
        for (var i = 0; i < umpires.Count; i++)
        {
            var man = (i + oversSeen) % umpires.Count;
            Dress(umpires[i].Object, man, Gear.Umpire, umpireKit, "", -1, 1 + (((fixture * 7) + 8 + (man * 31)) % 60), fixture + man, (fixture / 3) + man + 2);
        }
    }

    /// <summary>Overs completed in this innings. The last one only counts once its final ball has been replayed.</summary>
    private int OversSeen()
    {
        var replay = ReplayManager.Instance;
        var isLegalBallShownAgain = !match.IsBallUnscored && (match.isReplayEnabled || replay.isReplay)
            && replay.replayData.extraRunEvent is not (BowlerController.BowlerExtraRunEvent.kNoBall or BowlerController.BowlerExtraRunEvent.kWideBall);
        return (match.m_MatchInfo.CurrentInnings.TeamBallsFaced - (isLegalBallShownAgain ? 1 : 0)) / 6;
    }

    /// <summary>Paints both sides' outfits in advance, because a scene can cut to any player.</summary>
    private void PlanAhead()
    {
        ahead.Clear();
        // Outside live play, the rendered image must not depend on how fast the background threads paint.
        if (!World.IsLive)
        {
            return;
        }
        var (own, other) = GameManager.Instance.isUserBatting ? kits : (kits.Fielding, kits.Batting);
        foreach (var (side, kit) in new[] { (match.m_MatchInfo.userPlayerDetails, own), (match.m_MatchInfo.opponentPlayerDetails, other) })
        {
            foreach (var player in side)
            {
                var shirt = ShirtPrint.Of(player.Name, player.JerseyNo);
                ahead.Enqueue(new Outfit(Gear.Fielder, kit, Face.Of(player.FaceMap, player.HairType, player.FaceMesh)) { Name = shirt.Name, Number = shirt.Number });
            }
        }
    }

    private void TakeNewGear() => hasNewGear = true;

    private void Dress(
        SceneObject man, int id, Gear gear, Kit kit, string name, int number, int face, int hair, int mesh, bool wearsCap = false)
    {
        if (man.GetComponentBelow<ActorFigure>() is not { } figure
            || (dressed.TryGetValue(figure, out var last) && last == (id, number, kit)))
        {
            return;
        }
        dressed[figure] = (id, number, kit);
        var shirt = ShirtPrint.Of(name, number);
        var hasToBeExact = gear == Gear.Batsman || man == match.m_BowlerController.Object;
        var physique = gear == Gear.Umpire ? Physique.Usual : Physique.Of(id, hasToBeExact);
        figure.Wear(new Outfit(gear, kit, Face.Of(face, hair, mesh)) { Name = shirt.Name, Number = shirt.Number, WearsCap = wearsCap, Physique = physique });
    }

    /// <summary>Everyone watches the ball or, before the release, the bowler.</summary>
    private Vector3? LookAtBall()
    {
        var ball = match.m_BallController;
        if (!ball.mb_IsBallReleased)
        {
            return match.m_BowlerController.Transform.Position + new Vector3(0, 1.5f, 0);
        }
        return ball.m_Renderer is { Enabled: true } ? ball.Transform.Position : hands.Find(hand => hand.IsShown)?.Transform.Position;
    }
}

using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>
/// The figures in a scene, as listed in its table row. They are separate from the match's own figures, exist only for the scene,
/// and aren't created without a viewer.
/// </summary>
public sealed class SceneCast : Component
{
    // Pre-rolls the animations by 0.4 s, so that no one is seen starting from a standstill at the cut.
    private const int StepsBeforeSeen = 50;

    /// <summary>Physics steps in one full walk cycle.</summary>
    private const int StepsOfTwoPaces = 110;

    private static readonly string[] HoldingStates = ["Embrace", "SlapBack"];
    private static readonly string[] HandInHandStates = ["ShakeHands", "HighFive"];

    private TossCoin? coin;
    private bool isMirrored;

    private static GamePlayController Match => GamePlayController.Instance;

    /// <param name="menLayer">A <see cref="ViewLayer"/>; 0 for the layer that all figures use.</param>
    public static SceneCast Build(SceneObject director, int menLayer) => new SceneObject("Cast", director) { Layer = menLayer }.AddComponent<SceneCast>();

    public void Enter(CutSceneID scene, GameDataReader.CutSceneData row)
    {
        Leave();
        Transform.Place(row.cutScenePos, row.cutSceneRot);
        if (!World.HasViewer || row.cutScenePlayers.Count == 0)
        {
            return;
        }
        Match.SetPlayerJerseyTexture();
        var model = GameDataReader.Instance.SceneModels.First(model => model.Name == row.cutSceneFbxName);
        var roles = new SceneRoles(Match, scene);
        var men = new List<(SceneModel.Figure Part, ActorFigure Drawn, float Size)>();
        for (var i = 0; i < row.cutScenePlayers.Count; i++)
        {
            if (row.cutScenePlayersToDisable[i])
            {
                var figure = model.Figures.First(figure => figure.Name == row.cutScenePlayers[i]);
                var man = roles.Next((PlayerCutSceneType)row.cutScenePlayersTypes[i]);
                isMirrored |= i == 0 && model.IsHanded && man.IsLeftHanded;
                men.Add((figure, Stand(figure, man, row.cutScenePlayersHasBall[i]), man.Outfit.Physique.Size));
            }
        }
        SuitHeights(men);
        AddProps(scene, men[0].Drawn);
    }

    /// <summary>Converts a point in the scene to world space.</summary>
    public Vector3 Point(Vector3 place) => Transform.Point(isMirrored ? place with { X = -place.X } : place);

    private void AddProps(CutSceneID scene, ActorFigure lead)
    {
        if (scene == CutSceneID.kToss)
        {
            coin = TossCoin.Build(Object);
        }
        if (scene == CutSceneID.KUmpireBailsOff)
        {
            LiftedBails.Build(Object, lead);
        }
        if (isBusEntry(scene) && World.Painter is { } painter)
        {
            var session = GameManager.Instance;
            PlayersEntrance.Build(Object, painter, VenueLooks.For(Venue.Current.DayScene), Venue.Current.City);
            TeamBus.Build(Object, new BusLivery(session.GetTeamInfo(session.userTeam)!).Paint(painter, Lettering.Of(World.Resources)));
        }
        if (scene == CutSceneID.KTournamentWinner && Match.m_CutScenesController.Honour is { } honour)
        {
            Trophy.Build(Object, new Vector3(0, 0, -0.5f), honour.Cup);
        }
    }

    /// <summary>The focus distance closest to the requested one that keeps at least one figure sharp.</summary>
    public float FocusOnMen(Vector3 eye, float wished)
    {
        var (nearest, farthest) = (float.MaxValue, 0f);
        foreach (var man in Transform.Children)
        {
            var away = Vector3.Distance(eye, man.Position + Vector3.UnitY);
            (nearest, farthest) = (MathF.Min(nearest, away), MathF.Max(farthest, away));
        }
        return farthest == 0 ? wished : Math.Clamp(wished, nearest, farthest);
    }

    /// <summary>True once every figure's outfit has been painted. A figure is invisible until then.</summary>
    public bool IsComplete => Object.GetComponentsBelow<ActorFigure>().TrueForAll(static man => man.IsDressed);

    public void ThrowCoin(bool isHeads) => coin?.Throw(isHeads);

    public void Leave()
    {
        (coin, isMirrored) = (null, false);
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
        {
            Transform.Children[i].Object.Destroy();
        }
    }

    /// <summary>Adjusts hand heights so that handshakes and embraces meet, whatever the two players' heights.</summary>
    private static void SuitHeights(List<(SceneModel.Figure Part, ActorFigure Drawn, float Size)> men)
    {
        foreach (var (part, drawn, size) in men)
        {
            var (holds, meets) = (Does(part, HoldingStates), Does(part, HandInHandStates));
            if ((holds || meets) && men.Count > 1)
            {
                var other = men.Where(man => man.Part != part).MinBy(man => Vector2.Distance(EndOf(man.Part), EndOf(part))).Size;
                drawn.HandsHigher = (holds ? other : (size + other) / 2) / size;
            }
        }
    }

    private static bool Does(SceneModel.Figure part, string[] states) => states.Contains(part.State) || part.Acts.Any(act => states.Contains(act.State));

    private static Vector2 EndOf(SceneModel.Figure part) => part.Pace > 0 ? new(part.GoalX, part.GoalZ) : new(part.X, part.Z);

    private ActorFigure Stand(SceneModel.Figure figure, CastMember man, bool hasBall)
    {
        var body = new SceneObject(figure.Name, Object) { Layer = Object.Layer };
        body.Transform.Place(
            Point(new Vector3(figure.X, 0, figure.Z)), Turn.FromAngles(0, Turn.Heading(Transform.Forward) + (isMirrored ? -figure.Heading : figure.Heading)));
        var motions = man.Outfit.Gear switch
        {
            Gear.Batsman => ActorMotions.Batsman(World.Resources),
            Gear.Umpire => ActorMotions.Umpire(World.Resources),
            _ => ActorMotions.Fielder(World.Resources),
        };
        var animator = body.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        var meets = Does(figure, HoldingStates) || Does(figure, HandInHandStates);
        // The batsman's flags are defined for a right-hander. He keeps his right hand free when he is about to greet someone.
        animator.SetBool("IsMirror", !man.IsLeftHanded);
        animator.SetBool("IsMirrorRunner", !man.IsLeftHanded && !meets);
        animator.SetBool("MirrorAnimation", man.IsLeftHanded);
        if (hasBall)
        {
            new SceneObject(man.IsLeftHanded ? "LeftBallObject" : "RightBallObject", body).AddComponent(new HandBall { IsShown = true });
        }
        var drawn = body.AddComponent(new ActorFigure(motions));
        // No individual habits for scripted or paired actions, which have to stay in sync.
        var habit = figure.Acts.Count > 0 || meets ? null : new Habit(AnimationState.HashOf(man.Name) ^ man.Number);
        drawn.Habit = habit;
        var shirt = ShirtPrint.Of(man.Name, man.Number);
        drawn.Wear(man.Outfit with { Name = shirt.Name, Number = shirt.Number });
        if (figure.HasBottle)
        {
            WaterBottle.Build(drawn);
        }
        animator.AppliesRootMotion = true;
        animator.Play(figure.State);
        if (figure.Pace > 0 || figure.Acts.Count > 0)
        {
            var goal = figure.Pace > 0 ? new Vector3(figure.GoalX, 0, figure.GoalZ) : new Vector3(figure.X, 0, figure.Z);
            body.AddComponent(new SceneMan(animator) { Goal = Point(goal), Pace = MathF.Max(figure.Pace, 1), Delay = figure.Delay, Acts = figure.Acts });
        }
        var steps = StepsBeforeSeen;
        if (figure is { Pace: > 0, Delay: 0 } && habit is not null)
        {
            // Start this figure further back, so that no one walks in step with his neighbour.
            var more = (int)(habit.Phase * StepsOfTwoPaces);
            var way = Vector3.Normalize(new Vector3(figure.GoalX - figure.X, 0, figure.GoalZ - figure.Z));
            body.Transform.Position = Point(new Vector3(figure.X, 0, figure.Z) - (way * (figure.Pace * more * World.Clock.PhysicsStepLength)));
            steps += more;
        }
        for (var step = 0; step < steps; step++)
        {
            foreach (var moving in body.Components.OfType<IPhysicsStep>())
            {
                moving.PhysicsStep();
            }
        }
        return drawn;
    }
}

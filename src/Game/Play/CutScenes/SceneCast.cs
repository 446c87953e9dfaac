using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>
/// The men seen in a scene, as its row of the table names them. They come and go with it; the match's own men stay out of
/// it, and without a viewer nobody comes.
/// </summary>
public sealed class SceneCast : Component
{
    // Nobody stands still and only then begins when a camera cuts to him: he has been at it for 0.4 s.
    private const int StepsBeforeSeen = 50;

    private TossCoin? coin;

    private static GamePlayController Match => GamePlayController.Instance;

    /// <param name="menLayer">A <see cref="ViewLayer"/>; 0 for that of all men.</param>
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
        for (var i = 0; i < row.cutScenePlayers.Count; i++)
        {
            if (row.cutScenePlayersToDisable[i])
            {
                var figure = model.Figures.First(figure => figure.Name == row.cutScenePlayers[i]);
                Stand(figure, roles.Next((PlayerCutSceneType)row.cutScenePlayersTypes[i]), row.cutScenePlayersHasBall[i]);
            }
        }
        if (scene == CutSceneID.kToss)
        {
            coin = TossCoin.Build(Object);
        }
    }

    public void ThrowCoin(bool isHeads) => coin?.Throw(isHeads);

    public void Leave()
    {
        coin = null;
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
        {
            Transform.Children[i].Object.Destroy();
        }
    }

    private void Stand(SceneModel.Figure figure, (Outfit Outfit, string Name, int Number) man, bool hasBall)
    {
        var body = new SceneObject(figure.Name, Object) { Layer = Object.Layer };
        body.Transform.Place(
            Transform.Point(new Vector3(figure.X, 0, figure.Z)), Turn.FromAngles(0, Turn.Heading(Transform.Forward) + figure.Heading));
        var motions = man.Outfit.Gear switch
        {
            Gear.Batsman => ActorMotions.Batsman(World.Resources),
            Gear.Umpire => ActorMotions.Umpire(World.Resources),
            _ => ActorMotions.Fielder(World.Resources),
        };
        var animator = body.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        if (hasBall)
        {
            new SceneObject("RightBallObject", body).AddComponent(new HandBall { IsShown = true });
        }
        var drawn = body.AddComponent(new ActorFigure(motions));
        var shirt = ShirtPrint.Of(man.Name, man.Number);
        drawn.Wear(man.Outfit with { Name = shirt.Name, Number = shirt.Number });
        animator.AppliesRootMotion = true;
        animator.Play(figure.State);
        if (figure.Pace > 0 || figure.Acts.Count > 0)
        {
            var goal = figure.Pace > 0 ? new Vector3(figure.GoalX, 0, figure.GoalZ) : new Vector3(figure.X, 0, figure.Z);
            body.AddComponent(new SceneMan(animator) { Goal = Transform.Point(goal), Pace = MathF.Max(figure.Pace, 1), Acts = figure.Acts });
        }
        for (var step = 0; step < StepsBeforeSeen; step++)
        {
            foreach (var moving in body.Components.OfType<IPhysicsStep>())
            {
                moving.PhysicsStep();
            }
        }
    }
}

using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>
/// The camera of the scenes, moved by its animator's state as the table of shots says; its clips report their end upwards.
/// </summary>
public sealed class CutSceneCamera : Component, IAfterFrameStep
{
    private Dictionary<string, SceneShot> shots = null!;
    private Animator animator = null!;
    private Camera camera = null!;
    private SceneCast cast = null!;

    private static GameDataReader Tables => GameDataReader.Instance;

    /// <summary>What is on.</summary>
    public CutSceneID Scene { get; private set; } = CutSceneID.kNone;

    public static CutSceneCamera Build(SceneObject director) => Build(director, "Camera_CutScene", menLayer: 0);

    /// <summary>One for scenes that are seen while the men of the match get ready: these are left out, and nobody waits.</summary>
    public static CutSceneCamera BuildBeforeBall(SceneObject director, float seconds)
    {
        var scenes = Build(director, "Camera_BeforeBall", ViewLayer.MenOfScene);
        (scenes.camera.Order, scenes.camera.Layers) = (2, ViewLayer.AllBut(ViewLayer.Men, ViewLayer.BallInPlay));
        scenes.Object.AddComponent(new SideGlance(seconds));
        return scenes;
    }

    private static CutSceneCamera Build(SceneObject director, string name, int menLayer)
    {
        var eye = new SceneObject(name, director);
        var scenes = eye.AddComponent<CutSceneCamera>();
        scenes.shots = Tables.SceneShots.ToDictionary(static shot => shot.Trigger);
        // The last ball may still be on its way behind them, with its streak.
        scenes.camera = eye.AddComponent(new Camera { Layers = ViewLayer.AllBut(ViewLayer.BallInPlay) });
        scenes.animator = eye.AddComponent(new Animator { Controller = ControllerOf(Tables.SceneShots) });
        scenes.cast = SceneCast.Build(director, menLayer);
        eye.SetActive(false);
        return scenes;
    }

    public void Play(CutSceneID id)
    {
        var row = Tables.getCusceneDataOf((int)id);
        World.Graphics.ShadowDistance = row.shadowDistance;
        Object.SetActive(true);
        Scene = id;
        cast.Enter(id, row);
        // At once: a trigger is heard a step later, and until then the last scene's place would be seen without its men.
        animator.Play(row.cutSceneCamAnimTrigger);
    }

    /// <inheritdoc cref="SceneCast.IsComplete"/>
    public bool IsCastComplete => cast.IsComplete;

    public void ThrowCoin(bool isHeads) => cast.ThrowCoin(isHeads);

    public void Stop() => Object.SetActive(false);

    protected override void OnDisabled()
    {
        Scene = CutSceneID.kNone;
        cast?.Leave();
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        if (shots.TryGetValue(animator.State.Name, out var shot))
        {
            var share = Math.Clamp(animator.NormalisedTime, 0, 1);
            share = share * share * (3 - (2 * share));
            Transform.Position = cast.Point(Vector3.Lerp(shot.From.value, shot.To.value, share));
            var aim = cast.Point(Vector3.Lerp(shot.Aim.value, shot.LastAim.value, share));
            Transform.LookAt(aim);
            // A blurred background would swallow the rain.
            camera.Focus = Scene == CutSceneID.KRain ? 0 : cast.FocusOnMen(Transform.Position, Vector3.Distance(Transform.Position, aim));
            camera.FieldOfView = shot.FieldOfView;
        }
    }

    private static AnimatorController ControllerOf(IReadOnlyList<SceneShot> shots) => new(
        "CutSceneCamera",
        [new AnimationState("Idle", new AnimationClip("Idle", 1) { Loops = true }),
            .. shots.Select(static shot => new AnimationState(
                shot.Trigger, new AnimationClip(shot.Trigger, shot.Seconds) { Events = [new AnimationEvent(shot.Seconds)] })
            { Next = "Idle" })],
        shots.ToDictionary(static shot => shot.Trigger, static shot => shot.Trigger));
}

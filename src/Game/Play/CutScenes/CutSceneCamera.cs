using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>The camera of the scenes that the match waits for, moved by its animator's state; its clips report their end.</summary>
public sealed class CutSceneCamera : Component, IAfterFrameStep
{
    // Seconds: long before that the toss has its last answer.
    private const float Endless = 60;

    // Where each scene's camera starts and ends, and what it looks at meanwhile.
    private static readonly Dictionary<string, Shot> Shots = new()
    {
        ["Toss"] = new(Endless, new(-0.12f, 1.45f, -4.8f), new(0.12f, 1.45f, -4.4f), new(0, 1.1f, 0.2f), new(0, 1.1f, 0.2f), 22),
        ["Anthem"] = new(7, new(-9, 1.6f, -5), new(8, 1.7f, -4), new(-6, 1.15f, 4), new(6, 1.15f, 4), 24),
        ["OpenersWalkIn"] = new(4.5f, new(2.2f, 1.3f, 24), new(1, 1.5f, 21), new(0, 1.15f, 37), new(0, 1.15f, 32), 20),
        ["FieldingSideWins"] = new(5, new(8, 2.6f, -8), new(4, 1.9f, -9), new(0, 1.1f, 0), new(0, 1.2f, 0), 25),
        ["BattingSideWins"] = new(5, new(3.4f, 1.5f, -8), new(1.4f, 1.8f, -9), new(0.6f, 1.2f, 1), new(0.6f, 1.25f, 0.4f), 27),
    };

    private static readonly AnimatorController Scenes = new(
        "CutSceneCamera",
        [new AnimationState("Idle", new AnimationClip("Idle", 1) { Loops = true }),
            .. Shots.Select(shot => new AnimationState(shot.Key, new AnimationClip(shot.Key, shot.Value.Length)
            {
                Events = [new AnimationEvent(shot.Value.Length)],
            })
            { Next = "Idle" })],
        new Dictionary<string, string>
        {
            ["TriggerToss"] = "Toss",
            ["TriggerNationalAnthem"] = "Anthem",
            ["TriggerTwoBatsmanEntry1"] = "OpenersWalkIn",
            ["TriggerDuckA_new"] = "FieldingSideWins",
            ["TriggerPartnerShip1"] = "BattingSideWins",
        });

    private Animator animator = null!;
    private Camera camera = null!;
    private SceneCast cast = null!;

    /// <summary>A scene that ends by itself is on.</summary>
    public bool IsPlaying { get; private set; }

    public static CutSceneCamera Build(SceneObject director)
    {
        var eye = new SceneObject("Camera_CutScene", director);
        var scenes = eye.AddComponent<CutSceneCamera>();
        scenes.camera = eye.AddComponent<Camera>();
        scenes.animator = eye.AddComponent(new Animator { Controller = Scenes });
        scenes.cast = SceneCast.Build(director);
        eye.SetActive(false);
        return scenes;
    }

    /// <summary>Starts the scene of an id, if it has one.</summary>
    public bool Play(CutSceneID id)
    {
        var trigger = id switch
        {
            CutSceneID.kToss => "TriggerToss",
            CutSceneID.KNationalAnthem => "TriggerNationalAnthem",
            CutSceneID.kBattingTeamWalkIn1 => "TriggerTwoBatsmanEntry1",
            CutSceneID.KFieldingTeamWin => "TriggerDuckA_new",
            CutSceneID.KBattingTeamWinA => "TriggerPartnerShip1",
            _ => null,
        };
        if (trigger is null)
        {
            return false;
        }
        Object.SetActive(true);
        cast.Enter(id);
        animator.SetTrigger(trigger);
        IsPlaying = true;
        return true;
    }

    public void ThrowCoin(bool isHeads) => cast.ThrowCoin(isHeads);

    public void Stop()
    {
        IsPlaying = false;
        cast.Leave();
        Object.SetActive(false);
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        if (Shots.TryGetValue(animator.State.Name, out var shot))
        {
            var share = Math.Clamp(animator.NormalisedTime, 0, 1);
            share = share * share * (3 - (2 * share));
            Transform.Position = Vector3.Lerp(shot.From, shot.To, share);
            Transform.LookAt(Vector3.Lerp(shot.Aim, shot.LastAim, share));
            camera.FieldOfView = shot.FieldOfView;
        }
    }

    private sealed record Shot(float Length, Vector3 From, Vector3 To, Vector3 Aim, Vector3 LastAim, float FieldOfView);
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// A separate camera over the ground, tinted dark green so that coloured lines stand out. It flies between poses in real time while the match is
/// paused.
/// </summary>
public sealed class StatisticsCamera : Component, IFrameStep, IImageEffect
{
    /// <summary>Half the shorter side of the view, in metres at a distance of one metre.</summary>
    private const float HalfView = 0.364f;

    private (Vector3 Place, Quaternion Turn)[] poses = [];
    private float secondsAPose;
    private double start;
    private SceneObject? matchCamera;

    public Camera Camera { get; private set; } = null!;

    Material IImageEffect.EffectMaterial { get; } = new Material("chart-ground");

    /// <summary>Creates a camera that replaces the match camera for as long as its object is active.</summary>
    public static StatisticsCamera Make(string name)
    {
        var match = GamePlayController.Instance;
        var camera = new SceneObject(name, match.Object);
        camera.SetActive(false);
        return camera.AddComponent<StatisticsCamera>();
    }

    public void Fly(float secondsAPose, params (Vector3 Place, Quaternion Turn)[] poses)
    {
        (this.poses, this.secondsAPose, start) = (poses, secondsAPose, World.Clock.RealTime);
        Object.SetActive(true);
        FrameStep();
    }

    public void FrameStep()
    {
        Camera.FieldOfView = 2 * MathF.Atan(HalfView / MathF.Min(1, Camera.Aspect)) * 180 / MathF.PI;
        var way = World.Interface.Motion.IsReduced ? poses.Length - 1 : (float)(World.Clock.RealTime - start) / secondsAPose;
        var from = Math.Clamp((int)way, 0, poses.Length - 2);
        var share = Math.Clamp(way - from, 0, 1);
        share *= share * (3 - (2 * share));
        Transform.Place(
            Vector3.Lerp(poses[from].Place, poses[from + 1].Place, share), Quaternion.Slerp(poses[from].Turn, poses[from + 1].Turn, share));
    }

    void IImageEffect.OnShaderFailed() => Enabled = false;

    protected override void OnCreated() => Camera = Object.AddComponent(new Camera { Order = 1 });

    protected override void OnEnabled()
    {
        matchCamera = GamePlayController.Instance.m_ReplayCameraController.currentCamera is { IsActiveSelf: true } shown ? shown : null;
        matchCamera?.SetActive(false);
        GamePlayController.Instance.Display.IsAside = true;
    }

    protected override void OnDisabled()
    {
        matchCamera?.SetActive(true);
        if (GamePlayController.Existing is { } match)
        {
            match.Display.IsAside = false;
        }
    }
}

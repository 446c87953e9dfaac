using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

// The ball's visuals and sounds.
public partial class Ball
{
    private const int TrailLength = 24;

    public MeshRenderer? m_Renderer;
    public LineRenderer? m_TrailRenderer;

    /// <summary>Not just for display: the contact code reads the clamped timing from its value.</summary>
    public Slider m_TimingMeter = null!;

    public LineRenderer? Trail => m_TrailRenderer;

    private static CommentaryManager Commentary => CommentaryManager.Instance;

    private static SoundManager Sounds => SoundManager.Instance;

    private ReplayCameraController Cameras => Match.m_ReplayCameraController;

    private bool IsVisible
    {
        get;
        set
        {
            field = value;
            if (m_Renderer is { } renderer)
            {
                renderer.Enabled = value;
            }
        }
    }

    /// <summary>Sets the meter's final reading once the ball has been hit or has passed the bat.</summary>
    private void ShowTiming() => SetTiming(mf_TimingMeterMinValue, mf_TimingMeterMaxValue, -mf_ShotTriggerTime);

    private void SetTiming(float minimum, float maximum, float value)
    {
        m_TimingMeter.Minimum = minimum;
        m_TimingMeter.Maximum = maximum;
        m_TimingMeter.Value = value;
    }

    public void SetTimingMeterActive(bool isActive) =>
        m_TimingMeter.Object.SetActive(isActive && Session.isUserBatting && Setting.TimingMeter.IsOn);

    public void ShowTrailRenderer(bool bActive)
    {
        if (m_TrailRenderer is { } trail)
        {
            trail.Enabled = bActive && Setting.BallTrail.IsOn;
            if (!trail.Enabled)
            {
                trail.Points.Clear();
            }
        }
    }

    private void ExtendTrail()
    {
        if (m_TrailRenderer is { Enabled: true, Points: var points })
        {
            if (points.Count == TrailLength)
            {
                points.RemoveAt(0);
            }
            points.Add(Transform.Position);
            m_TrailRenderer.Width = BallModel.Radius * 2 * Enlargement;
        }
    }

    /// <summary>A distant ball is drawn larger than life, and so is its trail.</summary>
    private float Enlargement =>
        Cameras.currentCamera?.GetComponent<Engine.Graphics.Camera>() is { } camera ? m_Renderer?.Enlargement(camera) ?? 1 : 1;

    private void TurnBattingCameraQuickly()
    {
        if (Cameras.currentCamType == Defines.ReplayCameraType.BattingCamera
            && Cameras.currentCamera?.GetComponentBelow<CameraLookat>() is { } camera)
        {
            camera.m_Speed = 10;
        }
    }

    private void FollowThrowWithCamera(ThrowType type)
    {
        if (!Cameras.IsFieldView || Cameras.currentCamera?.GetComponent<CameraZoomInAndLookAt>() is not { } camera)
        {
            return;
        }
        if (!Batsmen.IsBatsmanRunning())
        {
            World.Sequences.Start(camera.setFielderThrowsBall(0.5f));
            return;
        }
        var isToBowler = type is ThrowType.kDirectThrowAtBowlerStump or ThrowType.kDirectThrowAtBowlerHands;
        camera.WatchWicket((isToBowler ? Match.m_StumpAtBowler : Match.m_StumpAtBatsman).Transform.Position);
    }
}

using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>Turns its camera towards a target.</summary>
public sealed class CameraLookat : Component, ILateTickable
{
    // Degrees. Until he hits the ball, the striker faces the bowler and can see the pitch down to a good length.
    private const float StrikerLooksDown = 13;
    private const float StrikerLooksAside = 3;

    /// <summary>Turn speed of the batting camera until the ball is hit.</summary>
    public const float WaitingSpeed = 1;

    public Transform? currentTarget
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                hand.Pan();
            }
        }
    }

    /// <summary>How fast the batting camera turns.</summary>
    public float m_Speed = WaitingSpeed;

    private ReplayCamType camera = null!;
    private Camera eye = null!;
    private SteadyHand hand = new(0.18f);

    public bool isEnabled => IsActiveAndEnabled;

    protected override void OnCreated()
    {
        camera = Object.RequireComponent<ReplayCamType>();
        eye = Object.RequireComponent<Camera>();
    }

    /// <summary>Starts a shot with the target centred in the first frame.</summary>
    public void Begin(Transform target)
    {
        currentTarget = target;
        hand.Aim(Transform, target.Position);
    }

    public void LateTick()
    {
        if (currentTarget is not { } target)
        {
            return;
        }
        if (camera.type == Defines.ReplayCameraType.BattingCamera)
        {
            TurnStrikersHead(target);
            HideStrikerBehind();
        }
        else
        {
            hand.Follow(Transform, target.Position, eye.FieldOfView, World.Clock.FrameTime);
        }
    }

    private void TurnStrikersHead(Transform target)
    {
        var look = Turn.ToAngles(Turn.Looking(target.Position - Transform.Position));
        look.X = Math.Min(Turn.Between(0, look.X), StrikerLooksDown);
        if (m_Speed <= WaitingSpeed)
        {
            look.X = StrikerLooksDown;
            look.Y = 180 + Math.Clamp(Turn.Between(180, look.Y), -StrikerLooksAside, StrikerLooksAside);
        }
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Turn.FromAngles(look), 1 - MathF.Exp(-World.Clock.FrameTime * m_Speed));
    }

    /// <summary>Hides the striker's body when he looks behind him, or his shoulders would fill the view.</summary>
    private void HideStrikerBehind() =>
        GamePlayController.Instance.m_BatsmanController.ShowStriker(hasHead: false, hasBody: Transform.Angles.Y is >= 90 and <= 270);
}

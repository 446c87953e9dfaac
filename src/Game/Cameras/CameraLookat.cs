namespace Sulvaret.Game;

/// <summary>Turns its camera towards a target, and hands over to the view above the ground when the ball runs away.</summary>
public sealed class CameraLookat : Component
{
    public Transform? currentTarget;
    public float m_Speed;
}

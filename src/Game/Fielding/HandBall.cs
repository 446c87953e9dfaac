using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>The ball as an actor holds it, one in each hand. Whoever draws him asks whether it shows.</summary>
public sealed class HandBall : Component
{
    public bool IsShown { get; set; }

    /// <summary>Feels the ball and the stumps; off unless a take needs it.</summary>
    public SphereCollider Touch => Object.RequireComponent<SphereCollider>();
}

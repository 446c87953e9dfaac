namespace Sulvaret.Game;

/// <summary>Over the thrower's shoulder, towards the wicket he is aiming at.</summary>
internal sealed class ThrowShot : IReplayShot
{
    // Metres from the throwing hand.
    private const float Behind = 9;
    private const float Aside = 2.2f;
    private const float Height = 2.4f;

    private const float Room = 4.6f;

    private readonly Framing framing;

    public ThrowShot(Vector3 hand, Vector3 wicket)
    {
        var way = Vector3.Normalize((wicket - hand) with { Y = 0 });
        var place = hand - (way * Behind) + (new Vector3(way.Z, 0, -way.X) * Aside);
        // Stay in front of the boards.
        Place = (place * MathF.Min(1, (GroundPlan.Boards - 1) / GroundPlan.FromMiddle(place))) with { Y = Height };
        framing = Framing.Both(Place, hand with { Y = 0.3f }, wicket, Room);
    }

    public Vector3 Place { get; }

    public Framing Frame(Vector3 ball) => framing;
}

/*
 * Builds one figure of a crowd as a list of tapered capsules, with no randomness: the same number
 * gives the same figure. OnSeat, OnGrass and OnFeet each fix the hips, add legs, then a trunk
 * (which places the head) and lastly arms with anything held. Body parts are placed from the hips,
 * while legs and chair poles are given in absolute positions. Every capsule goes through Add,
 * which applies the figure's size, so the code above it works in unscaled lengths. Remainders of
 * the number by 3, 4, 5 and 9 choose clothes, face and pose.
 */
using System.Runtime.InteropServices;

namespace Sulvaret.Game;

/// <summary>A spectator modelled from capsules, as seen from the field: x is right, y is up from the feet and z is towards the field.</summary>
internal sealed class Spectator
{
    /// <summary>The source of a part's colour, in the order of the texture's channels.</summary>
    public enum Ink
    {
        Shirt,
        Skin,
        Grey,
    }

    /// <summary>A tapered capsule.</summary>
    public readonly record struct Piece(Vector3 From, Vector3 To, float RadiusFrom, float RadiusTo, Ink Ink, float Shade);

    /// <summary>The number of seated poses. There are as many again for grass.</summary>
    public const int Seated = 9;

    /// <summary>
    /// The number of standing poses. AddCheeringArms tells 0 to 6 apart, so a new pose needs an
    /// entry there as well.
    /// </summary>
    public const int Standing = 7;

    private const float SeatHeight = 0.48f;
    private const float StandingHeight = 0.90f;

    private readonly List<Piece> pieces = [];
    /// <summary>
    /// Chooses clothes, head and resting arms. OnGrass adds 3 and OnFeet adds 5 to their argument
    /// before it is stored here, so figures with the same index differ between the groups.
    /// </summary>
    private readonly int number;
    private readonly float size;

    // The position that the rest of the body is built from.
    private readonly Vector3 hips;

    private Spectator(int number, Vector3 hips)
    {
        this.number = number;
        this.hips = hips;
        // Runs from 0.93 to just under 1.03. The operators apply left to right: number 4 gives
        // 1.48, whose fraction 0.48 adds 0.048, for a size of 0.978.
        size = 0.93f + (number * 0.37f % 1 * 0.10f);
    }

    /// <summary>
    /// A view of the list's own storage, without a copy. Such a span must not be held across an
    /// addition to the list; pieces are added only while a factory method runs.
    /// </summary>
    public ReadOnlySpan<Piece> Pieces => CollectionsMarshal.AsSpan(pieces);

    public static Spectator OnSeat(int number)
    {
        var man = new Spectator(number, new Vector3(0, SeatHeight, 0));
        foreach (var side in Sides)
        {
            // The knees are 0.10, 0.13 or 0.16 from the middle, depending on the number.
            var knee = new Vector3(side * (0.10f + (0.03f * (number % 3))), SeatHeight + 0.03f, 0.40f);
            man.AddLeg(new(side * 0.09f, SeatHeight, 0.02f), knee, new(side * 0.10f, 0.06f, 0.36f));
        }
        // Figure 5 bends forward. Its resting arms take the default pose, with both hands in the
        // lap.
        man.AddTrunk(leansAhead: number == 5 ? 0.24f : 0.03f);
        man.AddRestingArms();
        return man;
    }

    /// <summary>
    /// The argument's remainder by 4 picks the legs, while the arms follow the stored number: index
    /// 0 sits cross-legged with arm pose 3.
    /// </summary>
    public static Spectator OnGrass(int number)
    {
        // Some bring a chair.
        var seat = number % 4 == 3 ? 0.34f : 0.11f;
        var man = new Spectator(number + 3, new Vector3(0, seat, 0));
        foreach (var side in Sides)
        {
            // In order: feet crossed past the middle (hence the negated side), knees drawn up,
            // legs stretched out, and feet on the ground before a chair.
            var (knee, foot) = (number % 4) switch
            {
                0 => (new Vector3(side * 0.28f, 0.15f, 0.20f), new Vector3(side * -0.07f, 0.07f, 0.36f)),
                1 => (new Vector3(side * 0.11f, 0.42f, 0.32f), new Vector3(side * 0.09f, 0.05f, 0.50f)),
                2 => (new Vector3(side * 0.12f, 0.20f, 0.42f), new Vector3(side * 0.17f, 0.06f, 0.80f)),
                _ => (new Vector3(side * 0.13f, 0.38f, 0.38f), new Vector3(side * 0.12f, 0.06f, 0.40f)),
            };
            man.AddLeg(new(side * 0.09f, seat, 0.02f), knee, foot);
            if (number % 4 == 3)
            {
                // One slanting pole of the chair on each side, low in front and high behind.
                man.Add(new(side * 0.25f, 0.03f, 0.1f), new(side * 0.25f, 0.62f, -0.1f), 0.014f, 0.014f, Ink.Grey, 0.75f);
            }
        }
        // Those with stretched legs lean back.
        man.AddTrunk(leansAhead: number % 4 == 2 ? -0.10f : 0.05f);
        man.AddRestingArms();
        return man;
    }

    public static Spectator OnFeet(int number)
    {
        var man = new Spectator(number + 5, new Vector3(0, StandingHeight, 0));
        foreach (var side in Sides)
        {
            man.AddLeg(new(side * 0.08f, StandingHeight, 0), new(side * 0.10f, 0.48f, 0.04f), new(side * 0.11f, 0.07f, 0));
        }
        man.AddTrunk(leansAhead: 0);
        // The pose is the argument itself, since the stored number is shifted by 5.
        man.AddCheeringArms(number);
        return man;
    }

    /// <summary>
    /// Multiplied into x to mirror a part: -1 is the left, 1 the right.
    /// </summary>
    private static ReadOnlySpan<int> Sides => [-1, 1];

    private void AddLeg(Vector3 hip, Vector3 knee, Vector3 ankle)
    {
        // Bare calves are thinner than trousered ones and take the skin's colour.
        var isBare = number % 5 == 2;
        var cloth = 0.34f + (0.12f * (number % 4));
        Add(hip, knee, 0.085f, 0.066f, Ink.Grey, cloth);
        Add(knee, ankle, isBare ? 0.052f : 0.062f, isBare ? 0.036f : 0.050f, isBare ? Ink.Skin : Ink.Grey, isBare ? 0.9f : cloth);
        // The shoe. A seated ankle at 0.06, lowered by 0.02, with a radius of 0.04, puts the
        // heel's underside exactly at 0.
        Add(ankle - new Vector3(0, 0.02f, 0), ankle + new Vector3(0, -0.02f, 0.10f), 0.040f, 0.036f, Ink.Grey, number % 3 == 0 ? 0.92f : 0.25f);
    }

    private void AddTrunk(float leansAhead)
    {
        var chest = hips + new Vector3(0, 0.40f, leansAhead);
        foreach (var side in Sides)
        {
            // Two overlapping capsules side by side give a trunk that is wider than it is deep.
            Add(hips + new Vector3(side * 0.06f, 0.05f, 0), chest + new Vector3(side * 0.085f, 0, 0), 0.112f, 0.098f, Ink.Shirt, 1);
            Add(chest + new Vector3(side * 0.05f, 0.045f, 0), chest + new Vector3(side * 0.145f, 0.01f, 0), 0.070f, 0.062f, Ink.Shirt, 1);
        }
        // The chest's surface: 0.098 is the upper radius of the trunk's capsules.
        var front = chest + new Vector3(0, 0, 0.098f);
        switch (number % 5)
        {
            case 1:
                // An open jacket over a white shirt.
                Add(hips + new Vector3(0, 0.06f, 0.108f), front + new Vector3(0, 0.02f, -0.01f), 0.030f, 0.038f, Ink.Grey, 0.93f);
                break;
            case 3:
                // A pale band across the chest.
                Add(front + new Vector3(-0.10f, -0.06f, -0.020f), front + new Vector3(0.10f, -0.06f, -0.020f), 0.030f, 0.030f, Ink.Grey, 0.9f);
                break;
            default:
                // Skin showing at the collar, for remainders 0, 2 and 4.
                Add(front + new Vector3(0, 0.075f, -0.055f), front + new Vector3(0, 0.045f, -0.035f), 0.040f, 0.026f, Ink.Skin, 0.8f);
                break;
        }
        // The head moves a fifth further than the chest: a lean of 0.24 puts it at 0.24 + 0.02 +
        // 0.048 = 0.308 ahead of the hips. The sideways tilt is -0.012, 0 or 0.012.
        AddHead(chest + new Vector3(0.012f * ((number % 3) - 1), 0.245f, 0.02f + (leansAhead * 0.2f)));
    }

    private void AddHead(Vector3 head)
    {
        // The neck is darker than the face, as if shaded by the chin.
        Add(head - new Vector3(0, 0.17f, 0.02f), head - new Vector3(0, 0.08f, 0.01f), 0.052f, 0.048f, Ink.Skin, 0.62f);
        Add(head - new Vector3(0, 0.045f, -0.008f), head + new Vector3(0, 0.025f, 0), 0.066f, 0.082f, Ink.Skin, 1);
        Add(head + new Vector3(0, -0.022f, 0.082f), head + new Vector3(0, 0.005f, 0.075f), 0.013f, 0.009f, Ink.Skin, 1);
        Add(head + new Vector3(-0.018f, -0.062f, 0.068f), head + new Vector3(0.018f, -0.062f, 0.068f), 0.008f, 0.008f, Ink.Skin, 0.45f);
        if (number % 3 == 1)
        {
            // One dark bar across the face replaces both eyes.
            Add(head + new Vector3(-0.040f, 0.010f, 0.066f), head + new Vector3(0.040f, 0.010f, 0.066f), 0.017f, 0.017f, Ink.Grey, 0.16f);
        }
        else
        {
            foreach (var side in Sides)
            {
                var eye = head + new Vector3(side * 0.031f, 0.010f, 0.072f);
                // Equal ends make the capsule a sphere.
                Add(eye, eye, 0.010f, 0.010f, Ink.Grey, 0.12f);
            }
        }
        var crown = head + new Vector3(0, 0.042f, -0.018f);
        // Remainder 2 wears a cap in the shirt's colour with a peak, 3 a pale hat with a wide
        // brim, and 0 and 1 show hair. The radii exceed the skull's 0.082, so that it is covered.
        switch (number % 4)
        {
            case 2:
                Add(crown, crown + new Vector3(0, 0.012f, 0.012f), 0.095f, 0.088f, Ink.Shirt, 0.95f);
                Add(head + new Vector3(-0.05f, 0.050f, 0.10f), head + new Vector3(0.05f, 0.050f, 0.10f), 0.018f, 0.018f, Ink.Shirt, 0.7f);
                break;
            case 3:
                Add(crown, crown + new Vector3(0, 0.022f, 0), 0.093f, 0.086f, Ink.Grey, 0.9f);
                Add(head + new Vector3(-0.12f, 0.052f, 0.05f), head + new Vector3(0.12f, 0.052f, 0.05f), 0.019f, 0.019f, Ink.Grey, 0.82f);
                break;
            default:
                var hair = 0.14f + (0.10f * (number % 3));
                Add(crown, crown + new Vector3(0, 0.010f, 0), 0.100f, 0.092f, Ink.Grey, hair);
                // Runs only for remainder 1, whose hair hangs down on both sides; otherwise the
                // condition fails at once.
                for (var side = -1; number % 4 == 1 && side <= 1; side += 2)
                {
                    Add(head + new Vector3(side * 0.078f, 0.02f, -0.02f), head + new Vector3(side * 0.082f, -0.13f, 0.01f), 0.032f, 0.026f, Ink.Grey, hair);
                }
                break;
        }
    }

    private void AddRestingArms()
    {
        var lap = hips + new Vector3(0, 0.12f, 0.30f);
        var face = hips + new Vector3(0, 0.60f, 0.16f);
        foreach (var side in Sides)
        {
            // Matching on the side allows one-handed poses: in 2, 6 and 8 one hand goes to the
            // face and the other falls through to the lap, as both do in 0 and 5. In pose 1 the
            // hands cross the middle, one 0.05 higher than the other so that they don't coincide.
            var hand = (number % Seated, side) switch
            {
                (1, _) => hips + new Vector3(side * -0.07f, 0.27f + (side * 0.025f), 0.19f),
                (2, 1) => face + new Vector3(0.07f, -0.07f, 0),
                (3, _) => hips + new Vector3(side * 0.03f, 0.38f, 0.30f),
                (4, _) => face + new Vector3(side * 0.04f, -0.10f, 0.16f),
                (6, -1) => face + new Vector3(-0.03f, -0.06f, 0),
                (7, _) => lap + new Vector3(side * 0.10f, 0.07f, 0.05f),
                (8, 1) => face + new Vector3(0.09f, 0.09f, 0),
                _ => lap + new Vector3(side * 0.09f, 0, 0),
            };
            AddArm(side, hips + new Vector3(side * 0.215f, 0.20f, 0.09f), hand);
        }
        // Things held. Each is placed by the same lap or face point as the hands of its pose
        // above, so the two must be changed together.
        switch (number % Seated)
        {
            case 2:
                Add(face + new Vector3(0.06f, -0.08f, 0.05f), face + new Vector3(0.06f, 0, 0.05f), 0.028f, 0.034f, Ink.Grey, 0.95f);
                break;
            case 4:
                Add(face + new Vector3(-0.03f, -0.09f, 0.2f), face + new Vector3(0.03f, -0.09f, 0.2f), 0.030f, 0.030f, Ink.Grey, 0.14f);
                break;
            case 7:
                Add(lap + new Vector3(-0.06f, 0.10f, 0.08f), lap + new Vector3(0.06f, 0.10f, 0.08f), 0.060f, 0.060f, Ink.Grey, 0.95f);
                break;
        }
    }

    private void AddCheeringArms(int pose)
    {
        foreach (var side in Sides)
        {
            // Offsets are for the right side and mirrored below. Pose 1 raises only the right arm,
            // because its left side misses the first entry and takes the second. Pose 5 uses the
            // last.
            var (elbow, hand) = (pose, side) switch
            {
                (0, _) or (1, 1) or (4, _) => (new Vector3(0.235f, 0.62f, 0.04f), new Vector3(0.20f, 0.88f, 0.06f)),
                (1, _) => (new Vector3(0.23f, 0.18f, 0), new Vector3(0.20f, -0.02f, 0.10f)),
                (2, _) => (new Vector3(0.225f, 0.55f, 0.08f), new Vector3(0.03f, 0.82f, 0.14f)),
                (3, _) or (6, _) => (new Vector3(0.22f, 0.24f, 0.08f), new Vector3(0.03f, 0.42f, 0.26f)),
                _ => (new Vector3(0.235f, 0.44f, 0.10f), new Vector3(0.20f, 0.68f, 0.16f)),
            };
            AddArm(side, hips + (elbow with { X = elbow.X * side }), hips + (hand with { X = hand.X * side }));
        }
        if (pose == 4)
        {
            // A scarf held up in both hands.
            Add(hips + new Vector3(-0.2f, 0.87f, 0.08f), hips + new Vector3(0.2f, 0.87f, 0.08f), 0.036f, 0.036f, Ink.Shirt, 1);
        }
        for (var line = 0; pose == 5 && line < 5; line++)
        {
            // A placard, made of capsules side by side, which look flat from a distance.
            var at = hips + new Vector3(0, 0.70f + (line * 0.045f), 0.2f);
            // Rows 0.045 apart with a radius of 0.03 overlap, leaving no gaps. Rows 1 and 2 form a
            // grey stripe.
            Add(at - new Vector3(0.2f, 0, 0), at + new Vector3(0.2f, 0, 0), 0.03f, 0.03f, line is 1 or 2 ? Ink.Grey : Ink.Shirt, 0.9f);
        }
    }

    private void AddArm(int side, Vector3 elbow, Vector3 hand)
    {
        var shoulder = hips + new Vector3(side * 0.175f, 0.405f, 0);
        var isLong = number % 3 == 2;
        Add(shoulder, elbow, 0.062f, 0.050f, Ink.Shirt, 0.95f);
        Add(elbow, hand, isLong ? 0.050f : 0.041f, isLong ? 0.042f : 0.030f, isLong ? Ink.Shirt : Ink.Skin, 0.95f);
        // The hand continues the forearm by 15 per cent of its length, so it points the right way
        // in any pose.
        Add(hand, hand + ((hand - elbow) * 0.15f), 0.036f, 0.032f, Ink.Skin, 1);
    }

    /// <summary>
    /// Ends and radii scale alike from the origin, which keeps the proportions and leaves the
    /// ground at 0.
    /// </summary>
    private void Add(Vector3 from, Vector3 to, float radiusFrom, float radiusTo, Ink ink, float shade) =>
        pieces.Add(new Piece(from * size, to * size, radiusFrom * size, radiusTo * size, ink, shade));
}

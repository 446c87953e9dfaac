using Sulvaret.Engine.Graphics;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>A cup's trophy on its stand: a metal version of the drawing on the cup's page. Every part is a surface of revolution.</summary>
internal static class Trophy
{
    private const float StandHeight = 0.78f;
    private const int Sides = 40;

    private static readonly Rgba Gold = Rgba.Hex(0xc98a1c).WithAlpha(0.85f);
    private static readonly Rgba Silver = Rgba.Hex(0x9fabaa).WithAlpha(0.9f);
    private static readonly Rgba Copper = Rgba.Hex(0xc4703c).WithAlpha(0.8f);
    private static readonly Rgba Wood = Rgba.Hex(0xdcbb80).WithAlpha(0.35f);
    private static readonly Rgba Green = Rgba.Hex(0x0f2a24).WithAlpha(0.3f);
    private static readonly Rgba Flame = Rgba.Hex(0xff9a1e).WithAlpha(0.4f);

    private static readonly Vector2[] Stand =
        [new(0, 0), new(0.2f, 0), new(0.2f, 0), new(0.2f, -0.05f), new(0.18f, -0.07f), new(0.18f, -0.07f), new(0.18f, -StandHeight)];

    private static readonly Vector2[] Base = [new(0, 0.08f), new(0.125f, 0.08f), new(0.125f, 0.08f), new(0.125f, 0)];

    public static void Build(SceneObject cast, Vector3 place, TournamentType cup)
    {
        var stand = new SceneObject("Trophy", cast) { Layer = cast.Layer };
        stand.Transform.LocalPosition = place with { Y = StandHeight };
        var material = new Material("lit");
        foreach (var part in (Part[])[new(Green, Stand), new(Green, Base), .. PartsOf(cup)])
        {
            var piece = new SceneObject("Part", stand) { Layer = cast.Layer };
            (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = (part.Place, Turn.FromAngles(part.Angles));
            var renderer = piece.AddComponent<MeshRenderer>();
            (renderer.Mesh, renderer.Material, renderer.CastsShadow) = (Lathe.Turn("trophy", part.Profile, Sides, _ => part.Color), material, true);
        }
    }

    private static IEnumerable<Part> PartsOf(TournamentType cup) => cup switch
    {
        TournamentType.CHAMPIONS_CUP =>
        [
            new(Silver, [new(0, 0.61f), new(0.03f, 0.59f), new(0.09f, 0.54f), new(0.13f, 0.51f)]),
            new(Gold, [new(0.13f, 0.515f), new(0.14f, 0.51f), new(0.14f, 0.48f), new(0.12f, 0.475f)]),
            new(Silver, [new(0.13f, 0.48f), new(0.125f, 0.42f), new(0.10f, 0.33f), new(0.05f, 0.25f), new(0.026f, 0.22f), new(0.028f, 0.17f), new(0.06f, 0.11f), new(0.10f, 0.08f)]),
            new(Gold, Ball(0.032f), new(0, 0.64f, 0)),
            new(Silver, Ring(0.085f, 0.011f), new(-0.155f, 0.40f, 0), new(90, 0, 0)),
            new(Silver, Ring(0.085f, 0.011f), new(0.155f, 0.40f, 0), new(90, 0, 0)),
        ],
        TournamentType.ASIA_CUP =>
        [
            new(Flame, [new(0, 0.64f), new(0.02f, 0.58f), new(0.055f, 0.50f), new(0.06f, 0.45f), new(0.03f, 0.40f)]),
            new(Gold, [new(0, 0.41f), new(0.19f, 0.43f), new(0.205f, 0.43f), new(0.19f, 0.38f), new(0.13f, 0.31f), new(0.05f, 0.27f), new(0.035f, 0.24f), new(0.07f, 0.20f), new(0.035f, 0.16f), new(0.05f, 0.12f), new(0.11f, 0.08f)]),
        ],
        TournamentType.ASSOSCIATES =>
        [
            new(Copper, [new(0, 0.42f), new(0.15f, 0.46f), new(0.165f, 0.46f), new(0.165f, 0.42f), new(0.15f, 0.41f), new(0.15f, 0.36f), new(0.12f, 0.28f), new(0.05f, 0.22f), new(0.026f, 0.19f), new(0.05f, 0.12f), new(0.11f, 0.08f)]),
            new(Copper, Ring(0.05f, 0.012f), new(-0.18f, 0.37f, 0), new(90, 0, 0)),
            new(Copper, Ring(0.05f, 0.012f), new(0.18f, 0.37f, 0), new(90, 0, 0)),
        ],
        TournamentType.PREMIER_LEAGUE =>
        [
            new(Silver, [new(0, 0.02f), new(0.13f, 0.02f), new(0.13f, 0.02f), new(0.14f, 0.035f), new(0.22f, 0.03f), new(0.23f, 0), new(0.22f, -0.03f), new(0, -0.02f)], new(0, 0.31f, 0), new(-90, 0, 0)),
            new(Gold, Ball(0.035f), new(0, 0.31f, -0.02f)),
            // One gem for each club.
            .. TournamentFactory.Instance.getAllTeams().Select(static (team, i) => new Part(
                ((Rgba)GameManager.Instance.GetTeamInfo(team)!.JerseyColorRGB).WithAlpha(0.9f), Ball(0.024f),
                new Vector3(0.18f * MathF.Sin(MathF.Tau * (i + 0.5f) / 8), 0.31f + (0.18f * MathF.Cos(MathF.Tau * (i + 0.5f) / 8)), -0.03f))),
        ],
        TournamentType.AUCTION_PREMIER_LEAGUE =>
        [
            new(Gold, [new(0, 0.17f), new(0.085f, 0.17f), new(0.085f, 0.17f), new(0.085f, 0.11f), new(0.07f, 0.10f), new(0.07f, -0.10f), new(0.085f, -0.11f), new(0.085f, -0.17f), new(0.085f, -0.17f), new(0, -0.17f)], new(-0.05f, 0.42f, 0), new(0, 0, -65)),
            new(Wood, [new(0.018f, 0.20f), new(0.018f, -0.17f)], new(0.02f, 0.25f, 0), new(0, 0, 25)),
            new(Gold, [new(0, 0.12f), new(0.14f, 0.12f), new(0.14f, 0.12f), new(0.14f, 0.08f)]),
        ],
        TournamentType.TRI_SERIES =>
        [
            new(Gold, Ball(0.075f), new(0, 0.56f, 0)),
            new(Gold, [new(0.06f, 0.50f), new(0.075f, 0.49f), new(0.07f, 0.45f), new(0, 0.44f)]),
            .. from side in (int[])[-1, 0, 1]
               select new Part(Wood, [new(0, 0.19f), new(0.025f, 0.18f), new(0.032f, 0.15f), new(0.032f, -0.16f), new(0.02f, -0.18f)], new Vector3(side * 0.07f, 0.27f, 0), new(0, 0, side * 14)),
        ],
        TournamentType.CRUSADE =>
        [
            new(Gold, Ring(0.13f, 0.012f), new(0, 0.42f, 0), new(90, 0, 0)),
            .. from point in Enumerable.Range(0, 4)
               select new Part(Gold, [new(0, 0.23f), new(0.035f, 0.03f), new(0, 0)], new Vector3(0, 0.42f, 0), new(0, 0, point * 90)),
            new(Green, [new(0.02f, 0.27f), new(0.05f, 0.08f)]),
        ],
        _ =>
        [
            new(Gold, Ball(0.13f), new(0, 0.50f, 0)),
            new(Gold, [new(0.11f, 0.43f), new(0.07f, 0.34f), new(0.035f, 0.25f), new(0.032f, 0.19f), new(0.06f, 0.12f), new(0.11f, 0.08f)]),
            new(Silver, Ring(0.18f, 0.009f), new(0, 0.50f, 0), new(14, 0, 22)),
        ],
    };

    private static Vector2[] Ball(float radius) => Circle(Vector2.Zero, radius, MathF.PI);

    private static Vector2[] Ring(float radius, float thickness) => Circle(new Vector2(radius, 0), thickness, MathF.Tau);

    private static Vector2[] Circle(Vector2 middle, float radius, float angle)
    {
        const int points = 16;
        return [.. Enumerable.Range(0, points + 1).Select(i => middle + (radius * new Vector2(MathF.Sin(i * angle / points), MathF.Cos(i * angle / points))))];
    }

    /// <param name="Profile">Radius and height, from the top down.</param>
    private sealed record Part(Rgba Color, Vector2[] Profile, Vector3 Place = default, Vector3 Angles = default);
}

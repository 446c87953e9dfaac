using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>
/// The men seen in the scenes that the match waits for. They come and go with their scene; the match's own men stay out
/// of it, and without a viewer nobody comes.
/// </summary>
public sealed class SceneCast : Component, IFrameStep
{
    private const float WalkingPace = 1.45f;
    private const float JoggingPace = 3.2f;

    private static readonly string[] Cheers =
        ["WicketCelebration_v3", "WicketCelebration_v2", "WicketCelebration_v4", "WicketCelebration_v2", "WicketCelebration_v3"];

    private static readonly string[] Postures = ["AtEase", "HandOnHeart", "AtEase", "IdleMove", "AtEase"];

    // Metres a second of those who walk or run on.
    private readonly List<(Transform Man, Vector3 Velocity)> walkers = [];

    private static GamePlayController Match => GamePlayController.Instance;

    public static SceneCast Build(SceneObject director) => new SceneObject("Cast", director).AddComponent<SceneCast>();

    public void Enter(CutSceneID scene)
    {
        Leave();
        if (!World.HasViewer)
        {
            return;
        }
        Match.SetPlayerJerseyTexture();
        switch (scene)
        {
            case CutSceneID.KNationalAnthem:
                LineUp();
                break;
            case CutSceneID.kBattingTeamWalkIn1:
                WalkIn();
                break;
            case CutSceneID.KFieldingTeamWin:
                CloseRanks();
                break;
            case CutSceneID.KBattingTeamWinA:
                RunOntoTheField();
                break;
        }
    }

    public void Leave()
    {
        walkers.Clear();
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
        {
            Transform.Children[i].Object.Destroy();
        }
    }

    void IFrameStep.FrameStep()
    {
        foreach (var (man, velocity) in walkers)
        {
            man.Position += velocity * World.Clock.FrameTime;
        }
    }

    private static List<PlayerDataBase.PlayerDetails> BattingSide => Match.m_MatchInfo.BattingSidePlayers;

    private static List<PlayerDataBase.PlayerDetails> BowlingSide => Match.m_MatchInfo.BowlingSidePlayers;

    /// <summary>The two who are at the wicket.</summary>
    private static IEnumerable<PlayerDataBase.PlayerDetails> Pair =>
        from player in BattingSide
        where Match.m_BatsmanController.m_BatsmenStats.Any(batsman => batsman?.ID == player.ID)
        select player;

    /// <summary>Both sides in one row across the ground, the umpires' place between them.</summary>
    private void LineUp()
    {
        const float spacing = 0.78f;
        const float gap = 1.1f;
        var (batting, fielding) = Dresser.KitsOf(Match);
        for (var i = 0; i < BattingSide.Count; i++)
        {
            Stand(BattingSide[i], Gear.Fielder, batting, new Vector3(-gap - (i * spacing), 0, 4), heading: 180).Play(Postures[i % Postures.Length]);
        }
        for (var i = 0; i < BowlingSide.Count; i++)
        {
            Stand(BowlingSide[i], Gear.Fielder, fielding, new Vector3(gap + (i * spacing), 0, 4), heading: 180).Play(Postures[(i + 1) % Postures.Length]);
        }
    }

    private void WalkIn()
    {
        var side = -1;
        foreach (var batsman in Pair)
        {
            var man = Stand(batsman, Gear.Batsman, Dresser.KitsOf(Match).Batting, new Vector3(side * 0.65f, 0, 38 + (side * 0.3f)), heading: 180);
            man.Play("RBW_Run");
            walkers.Add((man.Transform, new Vector3(0, 0, -WalkingPace)));
            side = 1;
        }
    }

    /// <summary>The side closes round its captain.</summary>
    private void CloseRanks()
    {
        var (side, kit) = (BowlingSide, Dresser.KitsOf(Match).Fielding);
        for (var i = 0; i < side.Count; i++)
        {
            var angle = i * 360f / side.Count;
            var place = Vector3.Transform(new Vector3(0, 0, i % 2 == 0 ? 1.7f : 2.7f), Frame.About(Vector3.UnitY, angle));
            Stand(side[i], Gear.Fielder, kit, place, angle + 180).Play(Cheers[i % Cheers.Length]);
        }
    }

    /// <summary>The winning pair waits in the middle for the others.</summary>
    private void RunOntoTheField()
    {
        var kit = Dresser.KitsOf(Match).Batting;
        var pair = Pair.ToList();
        for (var i = 0; i < pair.Count; i++)
        {
            Stand(pair[i], Gear.Batsman, kit, new Vector3(i * 1.3f, 0, 0), heading: 165 + (i * 25)).Play("Runner_Idle");
        }
        var others = BattingSide.Except(pair).ToList();
        for (var i = 0; i < others.Count; i++)
        {
            var place = new Vector3(((i % 3) * 1.5f) - 0.8f, 0, 15 + (i / 3 * 1.8f) + (i % 3 * 0.7f));
            var man = Stand(others[i], Gear.Fielder, kit, place, heading: 180);
            man.Play("WicketCelebration_v1");
            man.AppliesRootMotion = false;
            walkers.Add((man.Transform, new Vector3(0, 0, -JoggingPace)));
        }
    }

    private Animator Stand(PlayerDataBase.PlayerDetails player, Gear gear, Kit kit, Vector3 place, float heading)
    {
        var motions = gear == Gear.Batsman ? ActorMotions.Batsman(World.Resources) : ActorMotions.Fielder(World.Resources);
        var man = new SceneObject(player.Name, Object);
        man.Transform.Place(place, Turn.FromAngles(0, heading));
        var animator = man.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        var shirt = man.AddComponent<JerseyTextUpdater>();
        shirt.UpdateJerSeyText(player.Name, player.JerseyNo);
        man.AddComponent(new ActorFigure(motions)).Wear(new Outfit(gear, kit, Face.Of(player.FaceMap, player.HairType, player.FaceMesh))
        {
            Name = shirt.Text, Number = shirt.Number, WearsCap = gear == Gear.Fielder && player.ID % 3 != 0, Physique = Physique.Of(player.ID, isExact: false),
        });
        return animator;
    }
}

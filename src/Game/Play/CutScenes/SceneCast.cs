using Sulvaret.Engine.Animation;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.Game;

/// <summary>
/// The men seen in the scenes that the match waits for. They come and go with their scene; the match's own men stay out
/// of it, and without a viewer nobody comes.
/// </summary>
public sealed class SceneCast : Component
{
    private const float WalkingPace = 1.45f;
    private const float JoggingPace = 4.2f;

    // Between two men breast to breast, and from one to whoever slaps his back.
    private const float Embrace = 0.46f;
    private const float BehindBack = 0.62f;

    private static readonly string[] Postures = ["AtEase", "HandOnHeart", "AtEase", "ArmsBehind", "AtEase"];

    // After the embrace: everybody does something else than his neighbour, none comes to an end before the scene does.
    private static readonly string[] Cheers = ["WicketCelebration_v3", "WicketCelebration_v2", "Applause", "WicketCelebration_v2", "WicketCelebration_v3"];

    private TossCoin? coin;

    private static GamePlayController Match => GamePlayController.Instance;

    private static List<PlayerDataBase.PlayerDetails> BattingSide => Match.m_MatchInfo.BattingSidePlayers;

    private static List<PlayerDataBase.PlayerDetails> BowlingSide => Match.m_MatchInfo.BowlingSidePlayers;

    /// <summary>The two who are at the wicket.</summary>
    private static IEnumerable<PlayerDataBase.PlayerDetails> Pair =>
        from player in BattingSide
        where Match.m_BatsmanController.m_BatsmenStats.Any(batsman => batsman?.ID == player.ID)
        select player;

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
            case CutSceneID.kToss:
                MeetForToss();
                break;
            case CutSceneID.KNationalAnthem:
                LineUp();
                break;
            case CutSceneID.kBattingTeamWalkIn1:
                WalkIn();
                break;
            case CutSceneID.KFieldingTeamWin:
                EmbraceAll();
                break;
            case CutSceneID.KBattingTeamWinA:
                RunOntoTheField();
                break;
        }
    }

    public void ThrowCoin(bool isHeads) => coin?.Throw(isHeads);

    public void Leave()
    {
        coin = null;
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
        {
            Transform.Children[i].Object.Destroy();
        }
    }

    /// <summary>Both captains, and between them the referee with the coin.</summary>
    private void MeetForToss()
    {
        var info = Match.m_MatchInfo;
        var kits = Dresser.KitsOf(Match);
        var (own, other) = GameManager.Instance.isUserBatting ? kits : (kits.Fielding, kits.Batting);
        Stand(CaptainOf(info.userPlayerDetails), Gear.Fielder, own, new Vector3(-0.72f, 0, 0.1f), heading: 152).Play("Idle_v1");
        Stand(CaptainOf(info.opponentPlayerDetails), Gear.Fielder, other, new Vector3(0.72f, 0, 0.1f), heading: 208).Play("AtEase");
        StandUmpire(new Vector3(0, 0, 0.55f), heading: 180, number: 2);
        coin = TossCoin.Build(Object);
    }

    private static PlayerDataBase.PlayerDetails CaptainOf(List<PlayerDataBase.PlayerDetails> side) => side.MinBy(player => player.CaptainPriority);

    /// <summary>Both sides in one row across the ground, the umpires between them.</summary>
    private void LineUp()
    {
        const float spacing = 0.78f;
        const float gap = 1.25f;
        var (batting, fielding) = Dresser.KitsOf(Match);
        for (var i = 0; i < BattingSide.Count; i++)
        {
            Stand(BattingSide[i], Gear.Fielder, batting, new Vector3(-gap - (i * spacing), 0, 4), heading: 180).Play(Postures[i % Postures.Length]);
        }
        for (var i = 0; i < BowlingSide.Count; i++)
        {
            Stand(BowlingSide[i], Gear.Fielder, fielding, new Vector3(gap + (i * spacing), 0, 4), heading: 180).Play(Postures[(i + 1) % Postures.Length]);
        }
        StandUmpire(new Vector3(-0.38f, 0, 4), heading: 180, number: 0);
        StandUmpire(new Vector3(0.38f, 0, 4), heading: 180, number: 1);
    }

    private void WalkIn()
    {
        var side = -1;
        foreach (var batsman in Pair)
        {
            var place = new Vector3(side * 0.65f, 0, 38 + (side * 0.3f));
            Send(Stand(batsman, Gear.Batsman, Dresser.KitsOf(Match).Batting, place, heading: 180), "RBW_Run", place with { Z = 0 }, WalkingPace);
            side = 1;
        }
    }

    /// <summary>They come from all over the field, fall round each other's necks two by two, and the last slap backs.</summary>
    private void EmbraceAll()
    {
        Vector3[] meetings = [new(0.2f, 0, -1.6f), new(-2.1f, 0, 0.2f), new(2.3f, 0, 0.5f), new(-0.8f, 0, 2.4f), new(1.5f, 0, 3.1f)];
        var (side, kit) = (BowlingSide, Dresser.KitsOf(Match).Fielding);
        for (var i = 0; i < side.Count; i++)
        {
            var pair = i / 2 % meetings.Length;
            var isLast = i >= meetings.Length * 2;
            var heading = 70 + (pair * 23) + (i % 2 * 180);
            var way = Vector3.Transform(Vector3.UnitZ, Frame.About(Vector3.UnitY, heading));
            var goal = meetings[pair] - (way * (isLast ? (Embrace / 2) + BehindBack : Embrace / 2));
            var start = goal - (way * (3.6f + (0.5f * pair) + (isLast ? 1.6f : 0)));
            Send(
                Stand(side[i], Gear.Fielder, kit, start, heading), "RunCheering", goal, JoggingPace,
                (isLast ? "SlapBack" : "Embrace", 1.7f + (0.15f * pair)), ("StepBack", 0.9f), (Cheers[i % Cheers.Length], 0));
        }
    }

    /// <summary>The winning pair meets in the middle, and the others run up to it.</summary>
    private void RunOntoTheField()
    {
        var kit = Dresser.KitsOf(Match).Batting;
        var pair = Pair.ToList();
        for (var i = 0; i < pair.Count; i++)
        {
            var way = new Vector3(i == 0 ? 1 : -1, 0, 0);
            var goal = new Vector3(0.6f, 0, 0) - (way * Embrace / 2);
            Send(Stand(pair[i], Gear.Batsman, kit, goal - (way * 3.2f), heading: i == 0 ? 90 : -90), "RunCheering", goal, JoggingPace, ("Embrace", 0));
        }
        var others = BattingSide.Except(pair).ToList();
        for (var i = 0; i < others.Count; i++)
        {
            // Round the far side of the pair, so that the camera sees all faces.
            var heading = -80 + (i * 160f / Math.Max(1, others.Count - 1));
            var outward = Vector3.Transform(Vector3.UnitZ, Frame.About(Vector3.UnitY, heading));
            var isNear = i % 3 == 1;
            var goal = new Vector3(0.6f, 0, 0) + (outward * (isNear ? 1.0f : 1.7f));
            Send(
                Stand(others[i], Gear.Fielder, kit, goal + (outward * (7 + (i % 3 * 0.8f))), heading + 180), "RunCheering", goal, JoggingPace + 1,
                (isNear ? "SlapBack" : Cheers[i % Cheers.Length], 0));
        }
    }

    private static void Send(Animator man, string gait, Vector3 goal, float pace, params (string State, float Seconds)[] acts)
    {
        man.Play(gait);
        man.AppliesRootMotion = true;
        man.Object.AddComponent(new SceneMan(man) { Goal = goal, Pace = pace, Acts = acts });
    }

    private Animator Stand(PlayerDataBase.PlayerDetails player, Gear gear, Kit kit, Vector3 place, float heading)
    {
        var motions = gear == Gear.Batsman ? ActorMotions.Batsman(World.Resources) : ActorMotions.Fielder(World.Resources);
        var (animator, figure) = Place(player.Name, motions, place, heading);
        var shirt = animator.Object.AddComponent<JerseyTextUpdater>();
        shirt.UpdateJerSeyText(player.Name, player.JerseyNo);
        figure.Wear(new Outfit(gear, kit, Face.Of(player.FaceMap, player.HairType, player.FaceMesh))
        {
            Name = shirt.Text, Number = shirt.Number, WearsCap = gear == Gear.Fielder && player.ID % 3 != 0, Physique = Physique.Of(player.ID, isExact: false),
        });
        return animator;
    }

    private void StandUmpire(Vector3 place, float heading, int number)
    {
        var (batting, fielding) = Dresser.KitsOf(Match);
        var (_, figure) = Place("Umpire", ActorMotions.Umpire(World.Resources), place, heading);
        figure.Wear(new Outfit(Gear.Umpire, Kit.Umpire(batting.Main, fielding.Main), Face.Of(8 + (number * 31), number, number + 2)));
    }

    private (Animator Animator, ActorFigure Figure) Place(string name, ActorMotions motions, Vector3 place, float heading)
    {
        var man = new SceneObject(name, Object);
        man.Transform.Place(place, Turn.FromAngles(0, heading));
        var animator = man.AddComponent<Animator>();
        animator.Controller = motions.Controller;
        return (animator, man.AddComponent(new ActorFigure(motions)));
    }
}

using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>All scoring shots of the innings over the real ground, or those of one batsman.</summary>
public sealed class UIWagonwheel : StatisticsScreen
{
    private const float SecondsAPose = 0.9f;
    private const float GrowingTime = 1.2f;

    // Camera poses: low behind the bowler, halfway up, and directly overhead with the whole boundary in view.
    private static readonly (Vector3, Quaternion)[] Flight =
    [
        (new(0, 14, -78), Turn.FromAngles(14, 0)), (new(0, 120, -110), Turn.FromAngles(48, 0)), (new(0, 266, 0), Turn.FromAngles(89.9f, 0)),
    ];

    private static readonly Vector3[][] Marks =
    [
        Ring(GroundPlan.Rope), Ring(GroundPlan.InnerCircle),
        [new(-1.5f, 0, -10), new(-1.5f, 0, 10), new(1.5f, 0, 10), new(1.5f, 0, -10), new(-1.5f, 0, -10)],
    ];

    private readonly List<Button> players = [];

    [Child("SidePanel")]
    private readonly SceneObject side = null!;

    [Child("SidePanel/Rows")]
    private readonly SceneObject rows = null!;

    [Child("Shots")]
    private readonly FlightLines lines = null!;

    [Child("Legend/Rows")]
    private readonly SceneObject legend = null!;

    private StatisticsCamera? view;

    private static InningsSheet Sheet => new(Match, Match.currentInningsIndex);

    protected override void OnCreated()
    {
        base.OnCreated();
        players.AddRange(rows.GetComponentsBelow<Button>());
        for (var i = 0; i < players.Count; i++)
        {
            var place = i;
            players[i].Clicked += () => LoadPlayerWagonwheel(place);
        }
    }

    protected override void OnDisabled() => view?.Object.SetActive(false);

    protected override void Load()
    {
        if (World.HasViewer)
        {
            view = view is { IsDestroyed: false } ? view : StatisticsCamera.Make("_CamWagon");
            view.Fly(SecondsAPose, Flight);
            (lines.Camera, lines.Marks) = (view.Camera, Marks);
        }
        var sheet = Sheet;
        side.RequireComponent<Image>("Head").Color = Badge.ColorInMatch(sheet.BattingTeam);
        side.RequireComponent<TeamBadge>("Head/TeamFlag").Show(sheet.BattingTeam);
        side.RequireComponent<Text>("Head/TextName").Value = sheet.BattingTeam.m_DisplayName.ToUpperInvariant();
        side.RequireComponent<Text>("Head/TextScore").Value = sheet.Data.Score;
        Write(players[0], "ALL SHOTS", sheet.Batsmen.Sum(static batsman => batsman.runScored).ToString());
        for (var place = 1; place < players.Count; place++)
        {
            var player = sheet.PlayerAt(place - 1);
            var batsman = sheet.Batsmen[player];
            var hasBatted = batsman.batStatus != BattingStatus.kYetToBat;
            Write(players[place], sheet.BattingPlayers[player].Name.ToUpperInvariant(), !hasBatted ? "" : batsman.runScored + (batsman.IsAtTheCrease ? "*" : ""));
            players[place].Interactable = batsman.runScored > 0;
        }
        LoadPlayerWagonwheel(0);
    }

    /// <param name="playerPosition">0 for the whole side; otherwise a batting position, from 1.</param>
    public void LoadPlayerWagonwheel(int playerPosition)
    {
        for (var i = 0; i < players.Count; i++)
        {
            players[i].IsChosen = i == playerPosition;
        }
        var sheet = Sheet;
        var batsman = playerPosition == 0 ? -1 : sheet.BattingPlayers[sheet.PlayerAt(playerPosition - 1)].ID;
        StatsManager.WagonWheelData[] shots = [.. Statistics.ShotsOf(sheet.Index)
            .Where(shot => shot.runsScored != 0 && shot.ballFilderInteractionPoint != Vector3.Zero && (playerPosition == 0 || shot.battingPlayerID == batsman))];
        lines.Show([.. shots.Select(shot => new Flight(ShotPath.Of(shot), ColorOf(shot.runsScored), HasEdge: shot.runsScored >= 4, IsDashed: shot.runsScored == 3))], GrowingTime);
        foreach (var kind in legend.Transform.Children)
        {
            var runs = int.Parse(kind.Object.Name, System.Globalization.CultureInfo.InvariantCulture);
            kind.Object.RequireComponent<Text>("Count").Value = shots.Count(shot => Math.Min(shot.runsScored == 5 ? 6 : shot.runsScored, 6) == runs).ToString();
        }
    }

    private static Vector3[] Ring(float radius) => [.. Enumerable.Range(0, 91).Select(step => GroundPlan.Outward(step * 4) * radius)];

    private Color ColorOf(int runs) => World.Interface.Styles.Color(runs switch
    {
        <= 1 => "Chalk",
        2 => "ShotTwo",
        3 => "ShotThree",
        4 => "ShotFour",
        _ => "ShotSix",
    });

    private static void Write(Button row, string name, string runs)
    {
        row.Object.RequireComponent<Text>("TextName").Value = name;
        row.Object.RequireComponent<Text>("TextRuns").Value = runs;
    }
}

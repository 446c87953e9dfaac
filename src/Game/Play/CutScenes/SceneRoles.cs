using static Sulvaret.Game.CutScenesController;
using static Sulvaret.Game.PlayerDataBase;

namespace Sulvaret.Game;

/// <summary>Casts the match's players in a scene's roles. No one appears twice.</summary>
internal sealed class SceneRoles
{
    private readonly GamePlayController match;
    private readonly CutSceneID scene;
    private readonly List<PlayerDetails> batting;
    private readonly List<PlayerDetails> fielding;
    private readonly (Kit Batting, Kit Fielding) kits;
    private int others;
    private int? best;

    public SceneRoles(GamePlayController match, CutSceneID scene)
    {
        (this.match, this.scene) = (match, scene);
        var info = match.m_MatchInfo;
        (batting, fielding) = ([.. info.BattingSidePlayers], [.. info.BowlingSidePlayers]);
        kits = Dresser.KitsOf(match);
    }

    public CastMember Next(PlayerCutSceneType role)
    {
        switch (role)
        {
            case PlayerCutSceneType.BATSMAN_ON_STRIKE:
                return Dress(Take(batting, StrikerID), Gear.Batsman, kits.Batting);
            case PlayerCutSceneType.BATSMAN_NON_STRIKER:
                return Dress(Take(batting, match.m_BatsmanController.GetNonStrikeBatsmanStats().ID), Gear.Batsman, kits.Batting);
            case PlayerCutSceneType.BOWLER:
                var bowler = Take(fielding, match.m_BowlerController.m_BowlerStats?.ID);
                return Dress(bowler, Gear.Fielder, kits.Fielding, mayWearCap: false) with { IsLeftHanded = bowler.BowlingHand != 1 };
            case PlayerCutSceneType.KEEPER:
                return Dress(Take(fielding, match.m_KeeperController.m_KeeperStats?.ID), Gear.Keeper, kits.Fielding);
            case PlayerCutSceneType.FIELDER when scene == CutSceneID.kToss:
                return Captain(isUsers: false);
            case PlayerCutSceneType.FIELDER:
                return Dress(TakeFielder(), Gear.Fielder, kits.Fielding);
            case PlayerCutSceneType.BATIING_TEAM_MEMBER when scene == CutSceneID.kToss:
                return Captain(isUsers: true);
            case PlayerCutSceneType.BATIING_TEAM_MEMBER when scene == CutSceneID.KPresentation:
                // The player of the match, then those applauding him.
                best ??= match.m_CutScenesController.Honour?.PlayerID ?? PlayerOfTheMatch.Of(match.m_MatchInfo).Player.ID;
                var isBatting = match.m_MatchInfo.BattingSidePlayers.Exists(player => player.ID == best);
                return Dress(Take(isBatting ? batting : fielding, best), Gear.Fielder, isBatting ? kits.Batting : kits.Fielding);
            case PlayerCutSceneType.BATIING_TEAM_MEMBER when scene == CutSceneID.KTournamentWinner:
                return Winner();
            case PlayerCutSceneType.BATIING_TEAM_MEMBER when isBusEntry(scene):
                return GameManager.Instance.isUserBatting
                    ? Dress(Take(batting, null), Gear.Fielder, kits.Batting)
                    : Dress(Take(fielding, null), Gear.Fielder, kits.Fielding);
            case PlayerCutSceneType.BATIING_TEAM_MEMBER:
                return Dress(TakeMember(), Gear.Fielder, kits.Batting);
            default:
                // Umpires and guests, who belong to neither side.
                var number = others++;
                return new(new Outfit(Gear.Umpire, Kit.Umpire(kits.Batting.Main, kits.Fielding.Main), Face.Of(8 + (number * 31), number, number + 2)), "", -1);
        }
    }

    private int StrikerID => scene switch
    {
        CutSceneID.KBatsmanWalkout1 or CutSceneID.KBatsmanWalkout2 when match.m_BatsmanController.mb_IsOut => match.m_BatsmanController.GetBatsmanOutStats().ID,
        CutSceneID.KBatsmanWalkIn1 or CutSceneID.KBatsmanWalkIn2 or CutSceneID.KBatsmanWalkIn3 => match.m_BatsmanController.Newcomer.ID,
        _ => match.m_BatsmanController.GetOnStrikeBatsmanStats().ID,
    };

    private CastMember Captain(bool isUsers)
    {
        var info = match.m_MatchInfo;
        var side = isUsers ? info.userPlayerDetails : info.opponentPlayerDetails;
        return Dress(PlayerDataBase.PlayerDetails.CaptainOf(side), Gear.Fielder, isUsers == GameManager.Instance.isUserBatting ? kits.Batting : kits.Fielding);
    }

    /// <summary>The bowler and keeper have their own roles, except when all eleven line up.</summary>
    private PlayerDetails TakeFielder()
    {
        var isBusy = (PlayerDetails player) => player.ID == match.m_BowlerController.m_BowlerStats?.ID || player.ID == match.m_KeeperController.m_KeeperStats?.ID;
        return Take(fielding, scene == CutSceneID.KNationalAnthem ? null : fielding.Find(player => !isBusy(player)).ID);
    }

    /// <summary>A member of the cup-winning side, even if it bowled last.</summary>
    private CastMember Winner() =>
        match.m_CutScenesController.Honour is { } honour && honour.TeamID != match.m_MatchInfo.CurrentInnings.teamId_Batting
            ? Dress(Take(fielding, null), Gear.Fielder, kits.Fielding)
            : Dress(Take(batting, null), Gear.Fielder, kits.Batting);

    /// <summary>The two batsmen in the middle cannot be in the dugout as well; only the anthem lines up all eleven.</summary>
    private PlayerDetails TakeMember()
    {
        var pair = match.m_BatsmanController.m_BatsmenStats;
        return Take(batting, scene == CutSceneID.KNationalAnthem ? null : batting.Find(player => !Array.Exists(pair, batsman => batsman?.ID == player.ID)).ID);
    }

    /// <summary>Takes the player with that ID, or the next available one if he isn't in the list.</summary>
    private static PlayerDetails Take(List<PlayerDetails> side, int? id)
    {
        var place = Math.Max(0, side.FindIndex(player => player.ID == id));
        var player = side[place];
        side.RemoveAt(place);
        return player;
    }

    private static CastMember Dress(PlayerDetails player, Gear gear, Kit kit, bool mayWearCap = true) => new(
        new Outfit(gear, kit, Face.Of(player.FaceMap, player.HairType, player.FaceMesh))
        {
            WearsCap = gear == Gear.Keeper || (mayWearCap && gear == Gear.Fielder && player.ID % 3 != 0), Physique = Physique.Of(player.ID, isExact: false),
        },
        player.Name, player.JerseyNo, IsLeftHanded: gear == Gear.Batsman && player.BattingHand != 1);
}

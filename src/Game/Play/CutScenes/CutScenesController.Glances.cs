namespace Sulvaret.Game;

// Chooses a brief cutaway before a ball when the match has no scene due.
public sealed partial class CutScenesController
{
    private readonly Dictionary<Glance, (int Ball, int Turn)> glances = [];
    private int ballsSeen;
    private int lastGlance;
    private string fieldSeen = "";

    private CutSceneID ChooseGlance()
    {
        ballsSeen++;
        var (last, seen) = CommentaryManager.Instance.LastBall;
        var field = Match.fieldingArrangement.FieldName;
        var now = new Situation(Match, last, seen) { IsFieldNew = fieldSeen.Length > 0 && field != fieldSeen };
        fieldSeen = field;
        // A bowling player needs to aim, and a beginner has enough to look at.
        if (GameManager.Instance.IsPlayerBowling || FirstOvers.AreOn)
        {
            return CutSceneID.kNone;
        }
        var glance = Pick(Glance.OfOccasions)
            ?? (dueBeforeBall == CutSceneID.kNone && ballsSeen - lastGlance > Glance.Pause ? Pick(Glance.BetweenBalls) : null);
        if (glance is null)
        {
            return CutSceneID.kNone;
        }
        var turn = glances.TryGetValue(glance, out var before) ? before.Turn + 1 : Match.m_MatchInfo.userTeam;
        glances[glance] = (ballsSeen, turn);
        lastGlance = ballsSeen;
        return glance.Scenes[turn % glance.Scenes.Length];

        Glance? Pick(Glance[] all) =>
            Array.Find(all, glance => (!glances.TryGetValue(glance, out var shown) || ballsSeen - shown.Ball > glance.Rest) && glance.Fits(now));
    }
}

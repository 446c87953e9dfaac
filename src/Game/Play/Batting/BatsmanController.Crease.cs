namespace Sulvaret.Game;

// Who stands at the crease: newcomers, the match's record of the two, and taking up a saved match.
public partial class BatsmanController
{
    /// <summary>Sends in the computer's next man; it bats in squad order.</summary>
    public void SelectOpponentBatsMan(int wicketFallen)
    {
        if (wicketFallen + 1 >= MatchState.BattingSidePlayers.Count)
        {
            return;
        }
        var player = MatchState.BattingSidePlayers[wicketFallen + 1];
        var batsman = new BatsmanStats();
        MatchState.SetBattingAttributes(batsman, player);
        MatchState.isBatsmanSelected = true;
        InitializeAttributesAndStats(FreeSlot, batsman, wicketFallen + 1);
    }

    /// <summary>Sends in the man whom the player chose.</summary>
    public void SetUserBatsman(int selectedPlayerID)
    {
        var at = MatchState.userPlayerDetails.FindIndex(player => player.ID == selectedPlayerID);
        if (at < 0)
        {
            return;
        }
        var batsman = new BatsmanStats();
        MatchState.SetBattingAttributes(batsman, MatchState.userPlayerDetails[at]);
        InitializeAttributesAndStats(FreeSlot, batsman, MatchState.currentBattingOrderIndex);
        MatchState.UpdateUserTeamBattingOrder(at);
    }

    private int FreeSlot => m_BatsmenStats[0].IsAtTheCrease && !m_BatsmenStats[1].IsAtTheCrease ? 1 : 0;

    /// <summary>Puts a newcomer into a slot, at the end that his partner leaves free.</summary>
    public void InitializeAttributesAndStats(int onStrikePos, BatsmanStats attributes, int order)
    {
        var batsman = m_BatsmenStats[onStrikePos] = new BatsmanStats(attributes);
        batsman.SetStatus(m_BatsmenStats[1 - onStrikePos].batStatus switch
        {
            BattingStatus.kOnStrikerEnd => BattingStatus.kOnNonStrikerEnd,
            BattingStatus.kOnNonStrikerEnd => BattingStatus.kOnStrikerEnd,
            _ => onStrikePos == 0 ? BattingStatus.kOnStrikerEnd : BattingStatus.kOnNonStrikerEnd,
        });
        batsman.runScored = batsman.ballFaced = 0;
        batsman.battingOrder = order;
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
        LoggerUtil.Log("m_BatsmanOnStrikeHandType: " + m_BatsmanOnStrikeHandType);
        InitializeBatsmanObjects(onStrikePos);
        if (!IsNets)
        {
            SaveStatsToInGameDataPrefs();
        }
    }

    /// <summary>Copies both men into the batting list and writes the match's record.</summary>
    public void SaveStatsToInGameDataPrefs()
    {
        var records = MatchState.BattingSideBatsmenStats;
        foreach (var batsman in m_BatsmenStats)
        {
            var at = records.FindIndex(record => record.ID == batsman.ID);
            if (at >= 0)
            {
                records[at] = new BatsmanStats(batsman);
            }
        }
        if (Session.IsPlayerBatting && mb_IsOut)
        {
            MatchState.isBatsmanSelected = false;
        }
        var innings = MatchState.CurrentInnings;
        innings.isAIWicketFall = mb_IsAIWicketFall;
        innings.startingProgressForCaseI = mf_StartingProgressForCaseI;
        innings.endingProgressForCaseI = mf_EndingProgressForCaseI;
        innings.executeCaseIIITillRR9 = mb_ExecuteCaseIIITillRR9;
        MatchState.currentPlayingBatsmenStats = m_BatsmenStats;
        MatchState.SaveInGameDataPrefs(false);
    }

    /// <summary>Takes up the two men of a saved match.</summary>
    public void SetStatsFromPrefs(BatsmanStats[] batsmenStats)
    {
        m_BatsmenStats = batsmenStats;
        mi_OnStrikeIndex = batsmenStats[0].batStatus == BattingStatus.kOnNonStrikerEnd
            || batsmenStats[1].batStatus == BattingStatus.kOnStrikerEnd ? 1 : 0;
        InitializeBatsmanObjects(0);
        InitializeBatsmanObjects(1);
        m_BatsmanOnStrikeHandType = GetOnStrikeBatsmanStats().battingHand;
    }
}

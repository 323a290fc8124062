/*
 * Takes a challenge cell through its three requests: OpenChallenge learns what the cell asks for,
 * StartAttempt pays and hands the level to the shared scoring manager, and ReportAttempt sends in
 * the result. The cell and the challenge that OpenChallenge keeps serve both later requests, so it
 * must have succeeded first. The server adds up the scores, and Target carries its sum into a
 * start or a replay.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The scored levels behind the hunt's challenge cells. The scores of all attempts add up.</summary>
public sealed partial class TreasureHuntManager
{
    private readonly AccountLocal<TreasureHuntChallengeLevelData?> challenge = new();
    private int challengeCell;

    /// <summary>What the challenge asks for that was opened last.</summary>
    public TreasureHuntChallengeLevelData? Challenge => challenge.Value;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    /// <summary>
    /// Built anew at each use, so it holds the newest sum: with 600 of 1500 points it is (600,
    /// 1500), and without a challenge (0, 0).
    /// </summary>
    private SecondWorldActivityScoreData Target => new(Challenge?.totalScore ?? 0, Challenge?.goalScore ?? 0);

    public void OpenChallenge(int pos, Action<NetReply<TreasureHuntChallengeLevelData>> onReply) =>
        this.Ask<TreasureHuntChallengeLevelData>(
            NetMessageId.TREASURE_HUNT_START_CHALLENGE, new TreasureHuntGetChallengeLevelReqData(ActivityId, pos), reply =>
            {
                GoodsChanged.Raise();
                // Both change together and only on success, so a refusal leaves the earlier cell
                // paired with its own challenge.
                if (reply.IsOk) (challengeCell, challenge.Value) = (pos, reply.Data);
                onReply(reply);
            });

    /// <summary>Pays for the attempt, and starts the level.</summary>
    public void StartAttempt(Action<NetReply<TreasureHuntCostPowerData>> onReply) => this.Ask<TreasureHuntCostPowerData>(
        NetMessageId.TREASURE_HUNT_COST_POWER, new TreasureHuntCostPowerReqData(ActivityId, challengeCell), reply =>
        {
            GoodsChanged.Raise();
            if (reply.IsOk && Challenge is { } started)
            {
                // The daily task counts this start only when firstFight is above zero; the use is
                // reported either way.
                if (started.firstFight > 0) CountEnergy();
                TreasureHuntReports.Used(TreasureHuntUseType.None, Floor);
                Scoring.StartPuzzle((PuzzleName)started.levelId, TreasureHuntPlay.Instance, Target);
            }

            onReply(reply);
        });

    /// <summary>Reports the played level.</summary>
    /// <param name="isNew">Pays for another attempt instead, which is scored at once when its building is skipped.</param>
    public void ReportAttempt(bool isNew, Action<NetReply<TreasureHuntChallengeLevelFinishData>> onReply)
    {
        var report = new TreasureHuntReqChallengeLevel
        {
            id = ActivityId,
            pos = challengeCell,
            isNeedPower = isNew ? 1 : 0,
            fastSplicing = SecondWorldManager.Instance.IsAutoOperate ? 1 : 0,
            caseList = Board.Release(challengeCell),
        };
        SecondWorldManager.Instance.Fill(report, Scoring.GetNormalCombosCount(), Scoring.GetBurnCombosCount());
        this.Ask<TreasureHuntChallengeLevelFinishData>(NetMessageId.TREASURE_HUNT_LEVEL_CHALLENGE, report, reply =>
        {
            GoodsChanged.Raise();
            if (reply.IsOk) Adopt(reply.Data);
            if (reply.IsOk && isNew)
            {
                // The report itself has paid for this attempt, so the count and the use report
                // that belong to StartAttempt are made here.
                CountEnergy();
                TreasureHuntReports.Used(TreasureHuntUseType.None, Floor);
            }

            onReply(reply);
        });
    }

    /// <summary>Lets the next attempt go on from the score so far.</summary>
    public void PrepareReplay()
    {
        // Needs the reply to ReportAttempt to be adopted already, as only then does Target include
        // the attempt just played.
        Scoring.ResetCountData();
        Scoring.SetCurScoreData(Target);
    }

    private void Adopt(TreasureHuntChallengeLevelFinishData result)
    {
        Board.Apply(result.caseDataList);
        // The server's sum replaces the old one and is not added to it.
        Challenge?.totalScore = result.totalScore;
        TreasureHuntReports.CountResult((PuzzleName)result.levelId);
    }
}

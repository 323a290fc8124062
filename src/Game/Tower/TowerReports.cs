/*
 * Sends analytics events for finished floors and for tokens. ReportFloor splits by tower type: the
 * Sky Tower reports success, time and garden, the others report two numbers that pack the props
 * into decimal digits. The state of the props and combos is read from SecondWorldPuzzleManager at
 * the moment of the call, so reports must go out while it still describes the played floor.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>What analytics learns about played floors.</summary>
internal static class TowerReports
{
    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    public static void ReportFloor(TowerChallengeLevelFinishData result, TowerLevelconfig? floor)
    {
        // A missing floor is replaced by a blank one, so the report is still sent.
        if (result.towerTypeId == TowerAttributeValue.Activity) ReportSkyFloor(result, floor ?? new());
        else ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.tower_att_result, (int)result.towerTypeId, PropsTaken(), PropsAtWork(), result.towerId);
    }

    /// <param name="nextFloor">The floor that can be built now.</param>
    public static void ReportTokens(int nextFloor, int tokens) => ThinkingMgr.Instance.Dispatch(
        ThinkingEventKey.tower_level, TowerDataManager.ID, (int)TowerAttributeValue.Activity, nextFloor, tokens);

    private static void ReportSkyFloor(TowerChallengeLevelFinishData result, TowerLevelconfig floor)
    {
        // The cast drops the fraction of a second: 83.7 is reported as 83.
        var time = (int)UserDataManager.Instance.GetFloat(PuzzleManager.Instance.CurrentLevelFinishTimeKey, 0, KeyStore.Account);
        // Tag 0 means no garden and gives 0. Otherwise the floor's limit caps the level: garden 12
        // with a limit of 10 reports 10.
        var garden = floor.tags == 0 ? 0 : Math.Min(SecondWorldManager.Instance.GetGardenLevel(floor.tags), floor.gardenLevelLimit);
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.tower_result, result.success ? 1 : 0, result.towerId, Scoring.GetSecondWorldReportState(),
            Scoring.GetIsTriggerBurnFlag(), (float)time, garden);
    }

    /// <summary>One digit for each prop, after a leading 1.</summary>
    private static int PropsTaken() => 1000
        + (Has(GoodsType.AttributeTowerProps1) ? 100 : 0)
        + (Has(GoodsType.AttributeTowerProps2) ? 10 : 0)
        + (Has(GoodsType.AttributeTowerProps3) ? 1 : 0);

    private static bool Has(GoodsType prop) => Scoring.Buffs.Items.Contains(prop);

    /// <summary>
    /// After the leading 1 come a digit for burning, one for the delay and two for the changed
    /// combos. Burning with 3 changed combos gives 11003; the count must stay below 100 to keep the
    /// digits apart.
    /// </summary>
    private static int PropsAtWork() => 10000
        + (Scoring.TriggerBurnPiece ? 1000 : 0)
        + (Scoring.TriggerDelayTime ? 100 : 0)
        + Scoring.ChangeComboCount;
}

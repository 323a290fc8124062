namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Finds what earlier editions of the climb towers have left in the cloud save, one edition a call.</summary>
internal static class OldTowerKeys
{
    /// <summary>The rows before belong to the stair events.</summary>
    private const int FirstEdition = 5;
    private const int LastEdition = 76;

    private static readonly StoredInt handled = new("DeleteClimbTowerBattleSuccessId", fallback: FirstEdition - 1);

    private static readonly string[] names =
    [
        "LastRefreshTicketDateKey", "CurrentUpStairKeyDataKey", "FinishedStairIndexKey", "ParticiateCount", "IsFristAct",
        "DailyTicketBuyCountKey", "CurrentUpStairIndexKey", "CurrentActivityGiftDataKey", "CurrentNewbieGuideCountKey",
        "CurrentEndDateDateKey", "VipIsGetDateKeyDateKey", "QuitStairCountDataKey", "QuitStairOpenVipCountDataKey",
        "CharactorPieceDataKey", "TeamIDIndexDataKey", "CardVolumeBuyCountDataKey", "ClickButtonStateDataKey",
        "IsShowBuyCardVolumeKey", "IsShowRedPointKey", "WelfareRewardKey", "IsHadOpenRankListPanelDataKey",
        "IsHadOpenRankRewadAlertDataKey",
    ];

    /// <summary>
    /// The stored keys of the next edition; none once all have been handled. Those of the last one come again while their deletion
    /// has not succeeded.
    /// </summary>
    public static IReadOnlyList<string> TakeNext()
    {
        if (handled.Value >= FirstEdition && StoredKeys(handled.Value) is { Count: > 0 } left) return left;
        if (handled.Value >= LastEdition) return [];

        handled.Value = Math.Max(handled.Value + 1, FirstEdition);
        return StoredKeys(handled.Value);
    }

    private static List<string> StoredKeys(int edition)
    {
        ReleaseTower[] towers = [ClimbTowerDiversifiedActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance];
        return
        [
            .. towers.SelectMany(tower => names.Select(name => tower.KeyOf(name, edition))).Concat(LevelKeys(edition))
                .Where(key => UserDataManager.Instance.HasKey(key)),
        ];
    }

    private static IEnumerable<string> LevelKeys(int edition)
    {
        var tables = new UpStairTables();
        var stairs = tables.Activities().Find(row => row.Id == edition)?.Stairs ?? [];
        return stairs.Select(tables.Stair).OfType<StairRow>().SelectMany(stair => stair.Levels.SelectMany(level =>
            new[] { $"{tables.LevelKeys}FinishKey_{stair.Id}_{level}", $"{tables.LevelKeys}BattleCount_{stair.Id}_{level}" }));
    }
}

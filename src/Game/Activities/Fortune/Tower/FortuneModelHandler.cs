using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The models of the tower's kit, in the order in which they are won.</summary>
public sealed class FortuneModelHandler(FortuneTowerConfig_ActivityItem row)
{
    public FortuneTowerConfig_ActivityItem Row { get; } = row;

    public IReadOnlyList<FortuneModelData> Models { get; } =
    [
        .. IdList.Parse(row.RelateDatas).Select(LocalModelManager.Instance.FortuneTowerConfig_FortuneLevelExchange.GetBeanById)
            .OfType<FortuneTowerConfig_FortuneLevelExchange>()
            .Select(model => new FortuneModelData(
                model.Id,
                (PuzzleName)model.LevelID,
                [.. StoredCounts.Parse(model.FragmentArry).Select(entry => new FortuneItemData(entry.Key, entry.Value))])),
    ];

    /// <summary>The next model to win; null when the player has all.</summary>
    public FortuneModelData? Next => LockedModels.FirstOrDefault();

    public IEnumerable<FortuneModelData> LockedModels => Models.Where(model => !model.IsUnlocked);

    public int GetTotalModelCount() => Models.Count;

    public int GetUnlockedCount() => Models.Count(model => model.IsUnlocked);

    public bool IsExchangeAllKitLevel() => Next is null;

    /// <summary>The stored fragments pay for the next model.</summary>
    public bool CanUnlockNewModel() => Next is { IsAllFragsEnough: true };

    /// <summary>
    /// Trades the stored fragments for a model; false when it is owned already or a fragment is short. Unlike at the top, the last model
    /// counts for no daily task.
    /// </summary>
    public bool UnlockModel(PuzzleName level)
    {
        if (Find(level) is not { IsUnlocked: false } model) return false;

        var isPaid = false;
        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            isPaid = FortuneManager.Instance.RewardHandler.CostStorage(model.FragList);
            if (isPaid) PlayerDataManager.Instance.SetUnlockState(level, true);
        });
        if (!isPaid) return false;

        FortuneManager.Instance.LevelUnlocked.Raise();
        if (level == Models[^1].Level) ReportKit();
        return true;
    }

    /// <summary>Gives the model that waits at the top.</summary>
    internal void ForceUnlockModel(PuzzleName level)
    {
        if (Find(level) is not { IsUnlocked: false }) return;

        PlayerDataManager.Instance.SetUnlockState(level, true);
        if (level != Models[^1].Level) return;

        DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteActivity, DailyTaskActivityType.Fortune);
        ReportKit();
    }

    private FortuneModelData? Find(PuzzleName level) => Models.FirstOrDefault(model => model.Level == level);

    private void ReportKit() =>
        OstrelMgr.Instance.SendAfData($"theme_{((Kit)Row.KitId).ToString().ToLowerInvariant()}", "1");
}

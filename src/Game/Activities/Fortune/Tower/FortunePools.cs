using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The reward tables of the tower: one until the character's first form is in reach, and another one from then on.</summary>
internal sealed class FortunePools
{
    private static LocalModelManager Tables => LocalModelManager.Instance;

    private List<FortuneRewardPoolData> First => field ??= [.. Tables.FortuneTowerConfig_FortuneRewardPool.GetAllBeans()
        .Select(row => FortuneRewardPoolData.Parse(row.Type, row.Floor, row.RewardPool))];

    private List<FortuneRewardPoolData> Second => field ??= [.. Tables.FortuneTowerConfig_FortuneRewardPool_2.GetAllBeans()
        .Select(row => FortuneRewardPoolData.Parse(row.Type, row.Floor, row.RewardPool))];

    /// <summary>Whether every floor has its cards.</summary>
    public bool AreComplete => HasAllFloors(First) && HasAllFloors(Second);

    public List<FortuneRewardPoolData> Of(bool isSecondForm) => isSecondForm ? Second : First;

    /// <summary>The rewards of a floor, from 0; empty for a floor that no pool has.</summary>
    public IReadOnlyList<FortuneItemData> RewardsOf(int floorId, bool isSecondForm) =>
        Of(isSecondForm).Find(pool => pool.Floors.Contains(floorId))?.Groups[0] ?? [];

    private static bool HasAllFloors(List<FortuneRewardPoolData> pools) =>
        pools.SelectMany(pool => pool.Floors).Order().SequenceEqual(Enumerable.Range(0, FortuneTowerData.MAX_FLOOR))
        && pools.TrueForAll(HasCards);

    private static bool HasCards(FortuneRewardPoolData pool) => pool.Groups.Count > 0
        && (pool.Type != FortuneFloorType.Common || pool.Groups.TrueForAll(group => group.Count >= Math.Max(pool.Floors.Count, 3)));
}

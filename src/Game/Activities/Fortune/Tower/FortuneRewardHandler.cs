using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The rewards of the ride that is under way, and the storage of what earlier rides have brought.</summary>
public sealed class FortuneRewardHandler
{
    private static FragmentManager Fragments => FragmentManager.Instance;

    private static StoredCounts Storage => FortuneKeys.Storage;

    private static StoredCounts Cache => FortuneKeys.Rewards;

    /// <summary>A copy: fragment ids with their counts.</summary>
    public OrderedDictionary<int, int> GetRewardStorage() => Storage.Value;

    /// <summary>A copy of what this ride has won so far, in the order in which it came.</summary>
    public OrderedDictionary<int, int> GetRewardCache() => Cache.Value;

    /// <summary>Whether this ride has won a piece of the character.</summary>
    public bool HasCacheGotCharacterFrag() => Cache.Value.Keys.Any(Fragments.IsCharacterFrag);

    public void AddStorage(int id, int count) => Storage.Add(id, count);

    public bool CheckCost(int id, int count) => Storage.Value.TryGetValue(id, out var owned) && owned >= count;

    public bool CheckCost(IReadOnlyList<FortuneItemData> items) => items.All(item => CheckCost(item.ItemId, item.ItemCount));

    /// <summary>False, and nothing changes, when any of them is short.</summary>
    public bool CostStorage(IReadOnlyList<FortuneItemData> items)
    {
        if (!CheckCost(items)) return false;

        Storage.Add(items.Select(item => KeyValuePair.Create(item.ItemId, -item.ItemCount)));
        return true;
    }

    /// <summary>The rewards of the last ride are in the storage.</summary>
    internal bool IsCollected => FortuneKeys.CollectedRide.Value == FortuneKeys.Rides.Value;

    /// <summary>What the stored fragments are worth in coins.</summary>
    public int GetStorageCoins() =>
        (int)Math.Round((double)Storage.Value.Sum(entry => Fragments.GetFragSoldCoinRate(entry.Key) * entry.Value));

    public void EmptyStorage() => Storage.Value = new(Storage.Value.Select(entry => KeyValuePair.Create(entry.Key, 0)));

    internal void AddRewardCache(int id, int count) => Cache.Add(id, count);

    internal void ClearRewardCache() => Cache.Clear();

    /// <summary>
    /// Moves the ride's rewards into the storage, once for each ride whatever a kill does. Pieces of the character are noted as
    /// unpaid prizes. Without rewards nothing is noted: the last ride may wait on another device.
    /// </summary>
    internal void Collect()
    {
        if (!IsCollected && Cache.Value.Count > 0)
        {
            var pieces = Cache.Value.Where(entry => Fragments.IsCharacterFrag(entry.Key)).ToList();
            App.Current.Get<ServerSdk>().SaveTogether(() =>
            {
                Storage.Add(Cache.Value.Except(pieces));
                FortunePrizes.Add(pieces.Select(piece => KeyValuePair.Create(PrizeOf(piece.Key), piece.Value)));
                FortuneKeys.CollectedRide.Value = FortuneKeys.Rides.Value;
            });
        }

        Cache.Clear();
    }

    private static TurnTableItemType PrizeOf(int fragment) => Fragments.GetCharacterLevelByFragId(fragment) == (int)CharacterForm.Second
        ? TurnTableItemType.HerCharactor
        : TurnTableItemType.NormalCharactor;
}

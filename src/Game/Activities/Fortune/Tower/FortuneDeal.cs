/*
 * Turns the reward pools into one list of floors, where the card at index 0 of each floor is what
 * it gives. Each pool is dealt by its type, then the floors are sorted, and only then are rewards
 * changed across floors. Those changes swap cards within a floor and never add any. The plan of
 * the ride must be applied before the deal, because safe floors read it here.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Lays out the cards of all floors when a ride begins.</summary>
internal static class FortuneDeal
{
    private const int CardsWithoutBomb = 3;
    private const int FirstBombFloor = 2;

    /// <summary>This pool deals the same group as the one before it.</summary>
    private const int FollowingPool = 1;

    private static FortuneManager Tower => FortuneManager.Instance;

    private static FortuneHierarchyManager Plan => FortuneHierarchyManager.Instance;

    /// <summary>The floors from the lowest to the top.</summary>
    public static List<FortuneFloorData> Floors(IReadOnlyList<FortuneRewardPoolData> pools)
    {
        List<FortuneFloorData> floors = [];
        var group = 0;
        foreach (var (index, pool) in pools.Index())
        {
            // The group outlives the loop step so that the second pool can reuse it; the Math.Min
            // below covers a pool with fewer groups.
            if (pool.Type == FortuneFloorType.Common && index != FollowingPool) group = RandomGroup(pool);
            floors.AddRange(pool.Type switch
            {
                FortuneFloorType.SafeHouse => [Safe(pool)],
                FortuneFloorType.Top => [Top(pool)],
                _ => Common(pool, Math.Min(group, pool.Groups.Count - 1)),
            });
        }

        // Both steps below need this order: the first takes the lowest floor that holds a piece,
        // the second leaves out the last floor as the top.
        floors.Sort((one, other) => one.FloorId.CompareTo(other.FloorId));
        if (Tower.IsLuckyWinNoCharacterFragTakeEffect())
            floors.Find(floor => floor.ItemDatas.Exists(FortuneFloorData.IsCharacterFrag))?.Favour(FortuneFloorData.IsCharacterFrag);
        KeepOnePiece(floors);
        return floors;
    }

    private static int RandomGroup(FortuneRewardPoolData pool) =>
        Math.Min((int)App.Current.Rng.Range(0f, pool.Groups.Count), pool.Groups.Count - 1);

    /// <summary>The floors of a pool give the cards of a group in turn, from a random one on.</summary>
    private static IEnumerable<FortuneFloorData> Common(FortuneRewardPoolData pool, int group)
    {
        var start = App.Current.Rng.Range(0, pool.Floors.Count);
        foreach (var (index, floor) in pool.Floors.Index())
        {
            // A copy, since the pools are kept between rides and the swap would reorder them.
            var cards = pool.Groups[group].ToList();
            // With 3 floors and start 2 the floors give cards 2, 0 and 1, so none repeats a place.
            // The swap comes before the cut, as the chosen place may lie beyond the third card.
            cards.Swap(0, (start + index) % pool.Floors.Count);
            cards.ShortTo(CardsWithoutBomb);
            cards.Add(floor >= FirstBombFloor ? FortuneItemData.Bomb : FortuneItemData.NoBomb);
            yield return new() { FloorId = floor, ItemDatas = cards };
        }
    }

    private static FortuneFloorData Safe(FortuneRewardPoolData pool)
    {
        var floor = new FortuneFloorData { FloorId = pool.Floors[0], ItemDatas = [.. pool.Groups[0]] };
        floor.ItemDatas.Swap(0, RandomCard(floor.ItemDatas));
        FollowPlan(floor);
        return floor;
    }

    private static int RandomCard(List<FortuneItemData> cards)
    {
        var draw = App.Current.Rng.Range(0f, 1f);
        var sum = 0m;
        // Rates add up until they reach the draw: 0.5, 0.3, 0.2 with a draw of 0.6 gives the
        // second card. If the sum stays below the draw, FindIndex returns -1 and the first card is
        // taken.
        return Math.Max(cards.FindIndex(card => (float)(sum += card.ItemRate) >= draw), 0);
    }

    private static void FollowPlan(FortuneFloorData floor)
    {
        // Runs after the random draw and overrides it; a flag without a matching case, or a floor
        // without a fitting card, leaves the draw as it is.
        switch (Plan.GetTowerFloorFlag(floor.FloorId))
        {
            case TowerFloorFlag.GiveFragment when Plan.GetIsNeedFragment():
                floor.Favour(IsRarest);
                break;
            case TowerFloorFlag.NotGiveFragment when IsRarest(floor.Reward):
                floor.Favour(card => !IsRarest(card));
                break;
            case TowerFloorFlag.GiveCharactorFragment:
                floor.Favour(FortuneFloorData.IsCharacterFrag);
                break;
            case TowerFloorFlag.NotGiveCharactorFragment when FortuneFloorData.IsCharacterFrag(floor.Reward):
                floor.Favour(card => !FortuneFloorData.IsCharacterFrag(card));
                break;
        }
    }

    private static bool IsRarest(FortuneItemData card) => card.ItemId == (int)FragmentType.Fortune_Special_RareFrag;

    /// <summary>The next models of the kit, then the piece of the character.</summary>
    private static FortuneFloorData Top(FortuneRewardPoolData pool)
    {
        // The next locked model comes first and is the reward; with none left, the character's
        // piece moves to index 0.
        var models = Tower.ModelHandler.LockedModels.Take(CardsWithoutBomb)
            .Select(model => new FortuneItemData((int)model.Level, 1, 0, FortuneItemType.Puzzle));
        return new() { FloorId = pool.Floors[0], ItemDatas = [.. models, pool.Groups[0][^1]] };
    }

    /// <summary>Below the top a ride gives one piece of the character at the most, and none once the kit is complete.</summary>
    private static void KeepOnePiece(List<FortuneFloorData> floors)
    {
        // Pieces on floors 3, 5 and 8 leave only the one on 3, or none if the kit is complete,
        // even one favoured just before.
        var kept = Tower.IsExchangeAllKitLevel() ? 0 : 1;
        foreach (var floor in floors.SkipLast(1).Where(floor => FortuneFloorData.IsCharacterFrag(floor.Reward)).Skip(kept))
            floor.Favour(card => !FortuneFloorData.IsCharacterFrag(card));
    }
}

/*
 * Brings a player to a chosen stage by finishing the first cities of CityOrder, opening one city
 * more, and then either adding goods or, for a veteran, finishing kits. Cities and kits share one
 * routine that finishes levels by id.
 */
namespace Brenvale.Game.Player;

/// <summary>The levels, cities and common goods of the prepared players.</summary>
public sealed class ProgressPlayerSetup : IPlayerSetup
{
    /// <summary>A veteran keeps what the rich player had.</summary>
    private static readonly (GoodsType Type, int FirstCity, int Rich)[] goods =
    [
        (GoodsType.Coin, 2000, 500_000),
        (GoodsType.Diamond, 100, 50_000),
        (GoodsType.Tip, 5, 200),
        (GoodsType.Delay, 5, 200),
        (GoodsType.AutoFinishLevel, 0, 50),
        (GoodsType.Hammer, 0, 50),
        (GoodsType.Magic, 0, 50),
    ];

    public int Order => -100;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void Advance(PlayerStage stage)
    {
        // Every player has cities left to play.
        var finished = stage switch
        {
            PlayerStage.Veteran => Player.CityOrder.Count - 1,
            PlayerStage.Rich => Math.Max(Player.CityOrder.Count * 3 / 4, 1),
            _ => 1,
        };
        // With 12 cities, a veteran finishes 11, a rich player 12 * 3 / 4 = 9, and other stages 1.
        // Integer division gives 0 for a single city, which Math.Max raises to 1.
        foreach (var city in Player.CityOrder.Take(finished)) Finish(city);
        // The extra city is the one to play next, and being unlocked last it stays stored as the
        // last unlocked city.
        foreach (var city in Player.CityOrder.Take(finished + 1)) Unlock(city);
        // Amounts are added to what the player holds, so advancing twice adds them twice.
        if (stage == PlayerStage.Veteran) FinishKits();
        else foreach (var (type, firstCity, rich) in goods) Player.AddGoods(type, stage == PlayerStage.Rich ? rich : firstCity);
    }

    /// <summary>The models of events are left to win.</summary>
    private static void FinishKits()
    {
        foreach (var kit in Player.KitDataDic.Values.Where(kit => kit.KitType != KitType.Activity)) Finish(kit.LevelIdList);
    }

    private static void Finish(City city)
    {
        Finish(Player.GetCityLevelList(city)!);
        Player.AddCityCompleteCount(1, (int)city);
        Player.AddCityAllLevelCompleteCount(1, (int)city);
    }

    private static void Finish(IEnumerable<int> levels)
    {
        // The filter runs as the loop reaches each level, so levels finished at an earlier stage
        // are not counted again.
        foreach (var level in levels.Select(id => (PuzzleName)id).Where(level => !Player.GetFinishStatus(level)))
        {
            Player.SetUnlockState(level, true);
            Player.SetFinishStatus(level, true);
            Player.AddLevelCompleteCount(1);
        }
    }

    private static void Unlock(City city)
    {
        Player.MarkUnlockable(city);
        Player.MarkUnlocked(city);
        Player.SetLastUnlockCityId((int)city);
    }
}

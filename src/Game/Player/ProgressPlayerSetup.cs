using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Player;

/// <summary>The levels, cities and common goods of the prepared players.</summary>
public sealed class ProgressPlayerSetup : IPlayerSetup
{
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
        var isRich = stage == PlayerStage.Rich;

        // Even the rich player has cities left to play.
        var finished = isRich ? Math.Max(Player.cityOrder.Count * 3 / 4, 1) : 1;
        foreach (var city in Player.cityOrder.Take(finished)) Finish(city);
        foreach (var city in Player.cityOrder.Take(finished + 1)) Unlock(city);
        foreach (var (type, firstCity, rich) in goods) Player.AddGoods(type, isRich ? rich : firstCity);
    }

    private static void Finish(City city)
    {
        foreach (var level in Player.GetCityLevelList(city)!.Select(id => (PuzzleName)id))
        {
            Player.SetUnLockState(level, true);
            Player.SetFinishStatus(level, true);
            Player.AddLevelCompleteCount(1);
        }

        Player.AddCityCompleteCount(1, (int)city);
        Player.AddCityAllLevelCompleteCount(1, (int)city);
    }

    private static void Unlock(City city)
    {
        Player.MarkUnlockable(city);
        Player.MarkUnlocked(city);
        Player.SetLastUnLockCityId((int)city);
    }
}

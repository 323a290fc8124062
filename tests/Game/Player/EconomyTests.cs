using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Player;

public sealed class EconomyTests
{
    private const int PhotoRow = 1;

    [Fact]
    public void TheFreeLevelsOfEachCityOpenTheNextAndPayForItsPhotos()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var player = PlayerDataManager.Instance;
        var coins = player.GetGoods(GoodsType.Coin);
        SecretDataManager.Instance.RequestBuyShopData(PhotoRow, (int)GoodsType.Coin);
        game.App.RunUntilIdle();
        var price = coins - player.GetGoods(GoodsType.Coin);

        Assert.All(player.cityDataDic.Values, city =>
        {
            var free = city.levelIdList.Select(id => player.levelDataDic[(PuzzleName)id])
                .Where(level => level.playMode == PlayMode.PlayMode_Free).ToList();
            Assert.NotEmpty(city.unlockTheConditionsList!);
            Assert.Subset(free.Select(level => (int)level.puzzleEnumName).ToHashSet(), city.unlockTheConditionsList!.ToHashSet());
            Assert.InRange(free.Sum(level => LevelCoins.For(level.pieceNum)), price, 2 * price);
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FullAccessOpensEveryDiamondLevelOfTheCitiesAndPromisesNoOthers(bool isRestore)
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var player = PlayerDataManager.Instance;
        var sold = player.levelDataDic.Values
            .Where(level => level is { playMode: PlayMode.PlayMode_Diamond, Type: (int)LevelType.Default })
            .Select(level => level.puzzleEnumName).ToHashSet();

        player.UpdateFullAccessData(isRestore);

        Assert.All(sold, level => Assert.True(player.GetIsUnLock(level), $"{level} is still locked."));
        Assert.Subset(sold, player.GetUnlockDiamondLevelIds().Split('_').Select(Enum.Parse<PuzzleName>).ToHashSet());
    }
}

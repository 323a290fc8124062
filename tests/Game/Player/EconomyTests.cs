/*
 * Checks the shipped level, city and shop data against the rules of the economy, using a whole
 * game at the first city. Each test opens its own TestGame, takes the player from
 * PlayerDataManager.Instance while that game is alive, and compares sets of levels before and
 * after an unlock.
 */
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
        // The price of a photo is not read from a table but measured by buying one. The game must
        // run until idle first, since coins change with the server's reply.
        SecretDataManager.Instance.RequestBuyShopData(PhotoRow, (int)GoodsType.Coin);
        game.App.RunUntilIdle();
        var price = coins - player.GetGoods(GoodsType.Coin);

        Assert.All(player.CityDataDic.Values, city =>
        {
            var free = city.LevelIdList.Select(id => player.LevelDataDic[(PuzzleName)id])
                .Where(level => level.PlayMode == PlayMode.PlayMode_Free).ToList();
            // An empty list would pass the subset check below, so it is ruled out here.
            Assert.NotEmpty(city.UnlockTheConditionsList!);
            Assert.Subset(free.Select(level => (int)level.PuzzleEnumName).ToHashSet(), city.UnlockTheConditionsList!.ToHashSet());
            // The free levels of a city must pay for at least one such purchase and for no more
            // than two.
            Assert.InRange(free.Sum(level => LevelCoins.For(level.PieceNum)), price, 2 * price);
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FullAccessOpensEveryDiamondLevelOfTheCitiesAndPromisesNoOthers(bool isRestore)
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var player = PlayerDataManager.Instance;
        var sold = player.LevelDataDic.Values
            .Where(level => level is { PlayMode: PlayMode.PlayMode_Diamond, Type: (int)LevelType.Default })
            .Select(level => level.PuzzleEnumName).ToHashSet();

        player.UpdateFullAccessData(isRestore);

        Assert.All(sold, level => Assert.True(player.GetIsUnlocked(level), $"{level} is still locked."));
        // Every level on the stored list must be among those sold for diamonds, so the list cannot
        // name a level of another kind.
        Assert.Subset(sold, player.GetUnlockDiamondLevelIds().Split('_').Select(Enum.Parse<PuzzleName>).ToHashSet());
    }

    [Fact]
    public void AMemberGetsTheDiamondLevelsOnce()
    {
        using var game = new TestGame(PlayerStage.FirstCity);
        var player = PlayerDataManager.Instance;
        var levels = player.LevelDataDic.Values.Where(level => level is { PlayMode: PlayMode.PlayMode_Diamond, IsFinish: false })
            .Select(level => level.PuzzleEnumName).Where(level => !player.GetIsUnlocked(level)).ToList();
        // The mark is cleared so that the unlock is still to come. A reset without membership
        // opens nothing, nor does one right after buying; it takes both the membership and the
        // request set by SetIsResetLevelDataByVip.
        PlayerKeys.VipLevelsUnlocked.IsSet = false;
        player.ResetLevelDataByVip();
        Assert.DoesNotContain(levels, level => player.GetIsUnlocked(level));

        VipDataManager.Instance.BuyMonthCardSuccess();
        player.ResetLevelDataByVip();
        Assert.DoesNotContain(levels, level => player.GetIsUnlocked(level));
        player.SetIsResetLevelDataByVip(true);
        player.ResetLevelDataByVip();
        Assert.All(levels, level => Assert.True(player.GetIsUnlocked(level)));
        // Levels that are sold for money are not part of the membership, so at least one has to
        // stay locked.
        Assert.Contains(player.LevelDataDic.Values, level =>
            level.PlayMode == PlayMode.PlayMode_Pay && !player.GetIsUnlocked(level.PuzzleEnumName));
    }
}

/*
 * Grants, server counts and product ids are fed in directly, and the tests then read the player's
 * goods, the cheat flag or the events that managers raise. AntiCheatingManager is reset before a
 * test uses it, because its answer depends on what the server last said.
 */
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Player;

/// <summary>Where counts of goods come from, and which are possible.</summary>
public sealed class GoodsTests : SmallWorld
{
    [Fact]
    public void PiecesOfAGoodsTeamCountForTheirCharacter()
    {
        var characters = CharacterDataManager.Instance;
        // The character is picked by the subtype of its piece goods, so that the grant goes
        // through the branch for character pieces.
        var owner = characters.AllCharacterDatas.First(each => !each.IsLevelCharacter
            && GoodItemsManager.Instance.GetSubType(each.GetPieceGoodsType()) == GoodsSubType.Charactor_Piece);
        var told = 0;
        // Changes for this owner are added up, so a piece reported twice would give 10 instead of
        // 5.
        characters.PiecesChanged.Add((id, change) => told += id == owner.Id ? change : 0);
        GoodsTeams.Grant(owner.GetPieceGoodsType(), 5, 0);
        Assert.Equal((5, 5), (owner.GetHadPieceCount(), told));
    }

    /// <summary>
    /// Each limit is itself allowed and one more is not: 100,000,000 tips are possible, 100,000,001
    /// are cheating.
    /// </summary>
    [Theory]
    [InlineData(GoodsType.Coin, 1_000_000_000)]
    [InlineData(GoodsType.CoinMul, 1_000_000_000)]
    [InlineData(GoodsType.Tip, 100_000_000)]
    [InlineData(GoodsType.Delay, 100_000_000)]
    public void EachKindOfGoodsHasItsOwnLimitForHonestPlayers(GoodsType kind, int most)
    {
        var cheats = AntiCheatingManager.Instance;
        cheats.ResetDataFromServer();
        Assert.False(cheats.CheckIsCheating(kind, most));
        Assert.True(cheats.CheckIsCheating(kind, most + 1));
        // Forgetting the server's data must not clear a suspicion that the game raised itself.
        cheats.ResetDataFromServer();
        Assert.True(cheats.IsCheatingPlayer);
    }

    [Fact]
    public void AMailClearsAPlayerOfSuspicionAtOnce()
    {
        var cheats = AntiCheatingManager.Instance;
        cheats.ResetDataFromServer();
        Player.SetGoods(GoodsType.Diamond, 100_000_001);
        Assert.True(Player.TryShowCheatNotice());
        // The mail names a stored key and gives its new value as text. It has to work at once,
        // without a new login or a changed diamond count.
        MailGrants.Apply(new() { Type = MessageItemType.REPAIR_DATA, ItemRewards = [new(PlayerKeys.IsCheating.Name, "False")] });
        Assert.False(Player.TryShowCheatNotice());
    }

    [Fact]
    public void ACountThatTheServerDidNotSendStays()
    {
        Player.SetGoods(GoodsType.Coin, 70);
        // A count of -1 marks an item the server said nothing about, so the 70 coins stay while
        // the diamonds become 5.
        GoodsTotals.Adopt([new() { itemId = (int)GoodsType.Coin, itemNum = -1 }, new() { itemId = (int)GoodsType.Diamond, itemNum = 5 }]);
        Assert.Equal((70, 5), (Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void AProductIsKnownByItsIdInEveryStore()
    {
        var rows = LocalModelManager.Instance.PlayerHierarchy_Product.GetAllBeans();
        // Stores may lack a product, in which case the id is empty and must find nothing. Any
        // other id must find a product.
        Assert.All(rows, row => Assert.All(
            new[] { row.ProductIdentifier, row.ProductIdentifier_cn, row.ProductIdentifier_hwabroad, row.ProductIdentifier_sea },
            id => Assert.Equal(id == "", Player.GetPlayerHierarchyProductByProductId(id) is null)));
    }

    [Fact]
    public void TicketsForTheWorkshopAreToldToIt()
    {
        // The event tells that tickets came, not how many: two tickets in one grant raise it once,
        // and coins do not raise it.
        var told = 0;
        WorkShopManager.Instance.TicketsGained.Add(() => told++);
        GoodsTeams.Grant(GoodsType.WorkShopTicket, 2, 0);
        GoodsTeams.Grant(GoodsType.Coin, 2, 0);
        Assert.Equal((2, 1), (Player.GetGoods(GoodsType.WorkShopTicket), told));
    }
}

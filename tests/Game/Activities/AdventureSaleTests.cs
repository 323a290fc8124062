/*
 * Checks purchases on the adventure board, some made through panel buttons and some straight
 * through AdventureManager. The constructor unlocks the function and starts a round, so a test
 * begins with the activity running and opens the panel itself if it needs one. The tests about
 * prices set the player's goods with Own, buy or are refused, and compare what is left. Settle
 * follows a request so that its answer is in before the goods are read.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the adventure board sells.</summary>
public sealed class AdventureSaleTests : ActivityTest
{
    public AdventureSaleTests()
    {
        Unlock(FunctionIdType.Adventure);
        StartRound(ActivityOpenStateType.Adventure);
    }

    private static AdventureManager Board => AdventureManager.Instance;

    [Fact]
    public void AFullBoxHasMoreInItForCoinsUnlessTheServerRefuses()
    {
        Open(OverallActivityType.Adventure);
        UseFreeRolls();
        Own(GoodsType.Coin, 5000);
        var dice = Player.GetGoods(GoodsType.Adventure_Dice);
        Click("adventureGiftItem");
        // The refusal lasts for this one click, and its dialog is closed afterwards. The box must
        // stay open and its dot lit, because the same button is pressed again below.
        ClickRefused("BuyBtn");
        Assert.Equal((5000, dice), (Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.Adventure_Dice)));
        Assert.True(Board.IsShowRedPoint());

        Click("BuyBtn");
        Assert.True(Player.GetGoods(GoodsType.Coin) < 5000);
        // More than one dice must come out, so a gain of exactly one fails.
        Assert.True(Player.GetGoods(GoodsType.Adventure_Dice) > dice + 1);
        Assert.False(Board.IsShowRedPoint());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMemberPaysLessForADice(bool isMember)
    {
        if (isMember)
        {
            PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.None, false, true);
            Settle();
            Click("ConfirmBtn");
            Settle(3);
        }

        Own(GoodsType.Coin, 5000);
        // Board.Data holds the prices, so it is asked for anew after the membership may have
        // changed.
        Board.Query(_ => { });
        Settle();
        var (price, usual) = (isMember ? Board.Data!.generalDiceVipPrice : Board.Data!.generalDicePrice, Board.Data!.generalDicePrice);
        // For a member the price must be truly lower. For others both values are generalDicePrice,
        // so the comparison is false, as isMember is.
        Assert.Equal(isMember, price < usual);
        Board.BuyDice(_ => { });
        Settle();
        Assert.Equal(5000 - price, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void ARefusedPurchaseGivesNoDice()
    {
        Own(GoodsType.Coin, 5000);
        Own(GoodsType.Diamond, 500);
        Open(OverallActivityType.Adventure);
        UseFreeRolls();
        // Set to zero only after the free rolls, so that whatever they brought can't blur the
        // count at the end.
        Own(GoodsType.Adventure_Dice, 0);
        using (new BadLine(Game.App) { Fault = LineFault.Refusal })
        {
            var refusals = 0;
            Board.BuyDice(reply => refusals += reply.IsRefused ? 1 : 0);
            Settle();
            Board.BuyPack(reply => refusals += reply.IsRefused ? 1 : 0);
            Settle();
            Board.Spin(new(), reply => refusals += reply.IsRefused ? 1 : 0);
            Settle();
            Assert.Equal(3, refusals);
        }

        Assert.Equal((0, 5000, 500),
            (Player.GetGoods(GoodsType.Adventure_Dice), Player.GetGoods(GoodsType.Coin), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void TheLastDaysPackStaysOpenUntilItIsBought()
    {
        Open(OverallActivityType.Adventure);
        Ui.ShowUI(GameState.AdventureSprintBagPanel, UIGroup.SECOND);
        Settle();
        // The panel must compare product ids. Both checks follow Raise without a Settle, so it has
        // to close within the event itself.
        PayMgr.Instance.PurchaseSucceeded.Raise("another product");
        Assert.True(Ui.IsOpenPanel(GameState.AdventureSprintBagPanel));
        PayMgr.Instance.PurchaseSucceeded.Raise(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.AdventureSprintBag));
        Assert.False(Ui.IsOpenPanel(GameState.AdventureSprintBagPanel));
    }

    [Fact]
    public void AfterTheEndNoDiceAreSold()
    {
        Open(OverallActivityType.Adventure);
        var chip = App.Current.World.FindComponent<AdventureActivityTopInfo>()!.Owner.FindDeep("AddBtn")!;
        Board.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Game.Hand.Click(chip);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.AdventureComeOnBagPanel));
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
    }

    private void UseFreeRolls()
    {
        // Ends only because an answered roll lowers FreeRolls, so the server must be reachable
        // here.
        while (Board.FreeRolls > 0)
        {
            Board.Roll(_ => { });
            Settle();
        }
    }
}

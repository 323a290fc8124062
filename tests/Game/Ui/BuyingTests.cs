/*
 * Checks the panels in which something is bought: how they count, what they offer a player who
 * cannot pay, and which answers close them. PanelStage shows them without a whole TestGame. No
 * shop takes part in the outcome of a purchase, since the tests raise PurchaseSucceeded or
 * ItemBuyAnswered themselves and look at what the open panel does. Sell, Type, Shown and Find
 * serve the panel with a number field, and the last three need Sell to have opened it.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ui;

public sealed class BuyingTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AProductIsSoldUntilItsOwnPurchaseSucceeds()
    {
        var bought = 0;
        stage.Panels.ShowCommonBuy(
            new CommonBuyData { BuyItem = PayProductEnum.JigPuTicket, FirstItemCount = 8, Title = "Pack", FinishAction = () => bought++ });
        Assert.Equal(("×8", false), (stage.Read(GameState.CommonBuyPanel, "Count"), stage.Hand.Sight.CanTouch("Item_2")));

        // The success of another product must leave the panel open, and only the order that
        // belongs to BuyItem closes it and runs FinishAction.
        PayMgr.Instance.PurchaseSucceeded.Raise(ProductOrderID.RemoveAdId);
        Assert.True(stage.Panels.IsOpenPanel(GameState.CommonBuyPanel));
        PayMgr.Instance.PurchaseSucceeded.Raise(ProductOrderID.JigPuTicketPackageId);
        Assert.Equal((false, 1), (stage.Panels.IsOpenPanel(GameState.CommonBuyPanel), bought));

        // Closing with the Back key runs CloseAction alone, so bought stays at 1.
        var closed = 0;
        stage.Panels.ShowCommonBuy(
            new CommonBuyData { BuyItem = PayProductEnum.JigPuTicket, FinishAction = () => bought++, CloseAction = () => closed++ });
        stage.App.Run(0.5f);
        stage.Hand.Key(Key.Back);
        Assert.Equal((false, 1, 1), (stage.Panels.IsOpenPanel(GameState.CommonBuyPanel), bought, closed));
    }

    [Fact]
    public void ANumberStaysWithinWhatIsSoldAtOnce()
    {
        Sell(GoodsType.Diamond, 30);
        Type("5");
        Assert.Equal(("5", "150"), Shown());
        // One up from 5 and two down gives 4, at 30 each 120.
        stage.Hand.Click("plusBtn");
        stage.Hand.Click("reduceBtn");
        stage.Hand.Click("reduceBtn");
        Assert.Equal(("4", "120"), Shown());

        // Zero is raised to 1, the lowest number, where the button for less is locked.
        Type("0");
        Assert.Equal(("1", "30"), Shown());
        Assert.False(Find("reduceBtn").Get<Button>()!.IsUsable);

        // The limit itself passes without a toast, and only a number above it brings one.
        Type("9999");
        Assert.False(stage.Panels.IsOpenPanel(GameState.ToastPrefab));
        // This number is too large for an int, so it must be cut to 9999 and not fail as
        // unreadable: 9999 × 30 = 299,970.
        Type("99999999999");
        Assert.Equal(("9999", "299,970"), Shown());
        Assert.Equal(stage.Say(2104), stage.Read(GameState.ToastPrefab, "Label"));
        stage.Hand.Click("plusBtn");
        Assert.Equal(("9999", "299,970", false), (Shown().Number, Shown().Cost, Find("plusBtn").Get<Button>()!.IsUsable));

        stage.Hand.Click("ticketInputField");
        // A click selects the whole number, so one Backspace empties the field. It may stay empty
        // while it is edited, and Enter turns it into 1.
        stage.Hand.Key(Key.Backspace);
        Assert.Equal("", Find("ticketInputField").Get<InputField>()!.Text);
        stage.Hand.Key(Key.Enter);
        Assert.Equal(("1", "30"), Shown());
    }

    [Fact]
    public void WhoLacksCoinsIsOfferedThemAndThenDiamonds()
    {
        // The pack makes up for what is missing.
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, 10_000);
        Sell(GoodsType.Coin, 55_000);
        stage.Hand.Click("BuyBtn");
        Assert.Equal("×50,000", stage.Read(GameState.BuyCoinDialog, "Info"));
        stage.App.Run(0.5f);
        stage.Hand.Click("ExchangeBtn");
        Assert.Equal("×380", stage.Read(GameState.BuyDiamondDialog, "Info"));
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(30, true)]
    public void WhoOwnsExactlyThePriceCanPayIt(int owned, bool canPay)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Diamond, owned);
        Assert.Equal(canPay, PlayerDataManager.Instance.CanPay(GoodsType.Diamond, 30));
    }

    /// <summary>
    /// A diamond buys 200 coins in each pack, for example 6000 / 30. Exactly 6000 missing coins
    /// still get the pack of 6000, while exactly 20,000 or 50,000 get the next larger one.
    /// </summary>
    [Theory]
    [InlineData(6000, 6000, 30)]
    [InlineData(6001, 20000, 100)]
    [InlineData(20000, 50000, 250)]
    [InlineData(50000, 120000, 600)]
    public void CoinsAreSoldInPacks(int missing, int coins, int diamonds) =>
        Assert.Equal((coins, diamonds), (CoinPack.For(missing).Coins, CoinPack.For(missing).Diamonds));

    [Fact]
    public void WhatTheServerAnswersDecides()
    {
        Sell(GoodsType.Diamond, 30);
        stage.App.Frames();
        // A failed call brings no reply object, and the panel stays open for another try.
        Answer(RemoteCallBackState.FAILED, null);
        Assert.True(stage.Panels.IsOpenPanel(GameState.CommonPropsBuyPanel));
        // A code without a text of its own is shown as a number in a dialog, and the sale stays
        // open as well.
        Answer(RemoteCallBackState.SUCCESS, 12);
        Assert.Contains("(12)", stage.Read(GameState.CommonDialog, "bodyInfoText"), StringComparison.Ordinal);
        Assert.True(stage.Panels.IsOpenPanel(GameState.CommonPropsBuyPanel));
        Answer(RemoteCallBackState.SUCCESS, NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH);
        Assert.True(stage.Panels.IsOpenPanel(GameState.BuyDiamondDialog));
        var closed = 0;
        // Subscribed only now, before the one answer that closes the panel. Code 0 means sold.
        GoodItemsManager.Instance.SalePanelClosed.Add(() => closed++);
        Answer(RemoteCallBackState.SUCCESS, 0);
        Assert.Equal((false, 1), (stage.Panels.IsOpenPanel(GameState.CommonPropsBuyPanel), closed));

        static void Answer(RemoteCallBackState state, int? code) => StoreManager.Instance.ItemBuyAnswered.Raise(
            state, code is { } number ? new BuyItemRes { code = number } : null);
    }

    [Fact]
    public void APropForATowerIsSoldInAnyNumber()
    {
        var offer = new BuyGoodsPrice { goodsId = (int)GoodsType.AttributeTowerProps1, buyType = 1, buyPrice = 20 };
        // The panel takes its input as an array, the offer first and the kind of prop second.
        object[] data = [offer, BuyPropItemType.AttributeTower];
        stage.Panels.ShowUIWithInputData(GameState.TowerPropsBuyPanel, UIGroup.SECOND, data);
        stage.App.Run(0.5f);
        stage.Hand.Click("plusBtn");
        Assert.Equal("40", stage.Read(GameState.TowerPropsBuyPanel, "needDiamondNumTxt"));
        // A reply whose code was never set counts as sold.
        StoreManager.Instance.ItemBuyAnswered.Raise(RemoteCallBackState.SUCCESS, new BuyItemRes());
        Assert.False(stage.Panels.IsOpenPanel(GameState.TowerPropsBuyPanel));
    }

    private void Sell(GoodsType currency, int price)
    {
        stage.Panels.ShowUIWithInputData(GameState.CommonPropsBuyPanel, UIGroup.SECOND,
            new CommonBuyGoodsData((int)GoodsType.Adventure_Red_Dice, (int)currency, price));
        stage.App.Run(0.5f);
    }

    /// <summary>
    /// What is typed replaces the old number, as the click selects it: "0" typed over "4" is read
    /// as 0, not as 40. Enter makes the panel check it.
    /// </summary>
    private void Type(string number)
    {
        stage.Hand.Click("ticketInputField");
        stage.Hand.Type(number);
        stage.Hand.Key(Key.Enter);
    }

    private (string Number, string Cost) Shown() =>
        (Find("ticketInputField").Get<InputField>()!.Text, stage.Read(GameState.CommonPropsBuyPanel, "needDiamondNumTxt"));

    private SceneObject Find(string name) => stage.Panels.GetObjByGameState(GameState.CommonPropsBuyPanel)!.FindDeep(name)!;
}

using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>The timed gifts: their dialog, their entrance, and the page that shows all of them.</summary>
public sealed class SaleGiftTests : StoreTest
{
    private const int CoinGift = 4, NotesGift = 1, TicketGift = 11;

    private static SaleGiftManager Gifts => SaleGiftManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    [Fact]
    public void AGiftThatWasRefusedCanBeBoughtOrClosed()
    {
        Give(GoodsType.Coin, 2000);
        var coins = Owned(GoodsType.Coin);
        Show(CoinGift);
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) Click("SaleGiftDialog/BuyBtn");
        Click("CommonDialog/YesBtnObj");
        Assert.True(Game.Hand.Sight.CanTouch("SaleGiftDialog/CloseBtn"));
        Click("SaleGiftDialog/BuyBtn");
        Assert.Equal((coins - 2000, false), (Owned(GoodsType.Coin), Ui.IsOpenPanel(GameState.SaleGiftDialog)));
    }

    [Fact]
    public void WhatThePlayerHadAlreadyIsToldAndPaidInFlowers()
    {
        Give(GoodsType.Coin, 2000);
        Show(CoinGift);
        Game.App.Get<Lockstep>().Latency = 30;
        Game.Hand.Click("SaleGiftDialog/BuyBtn");
        var reward = new SaleGiftRewardItemData { goodId = 1, goodSum = 1, oldIdAndNewId = (int)GoodsType.Flow_Cultural, flowerSum = 5 };
        Gifts.RewardAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { id = CoinGift, rewardList = [reward] } });
        Game.App.Frames();
        Assert.Equal(Texts.Get(TextId.StoreConverted, 5), Ui.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
    }

    [Fact]
    public void TheEntranceCountsToTheSoonestEndAndShowsThatGiftFirst()
    {
        Skip(25); // until the festival's pack is gone
        Player.FinishLevelNum = 18;
        foreach (var (gift, minutes) in new[] { (NotesGift, 120), (CoinGift, 60) })
        {
            Gifts.SetSaleGiftExpireTime(gift, minutes);
            Gifts.AddShownSaleGiftId(gift);
        }

        HomeEntrances.Instance.GiftsChanged.Raise();
        Settle();
        var entrance = Game.App.World.FindComponents<SaleGiftAllEntrance>(withInactive: true).Single();
        Assert.StartsWith("59 m ", entrance.Label.Text, StringComparison.Ordinal);
        entrance.OnEnterClick();
        Settle();
        var panel = Ui.GetObjByGameState(GameState.SaleGiftAllPanel)!.Get<SaleGiftAllPanel>()!;
        Assert.Equal([CoinGift, NotesGift], Pages());
        Assert.True(panel.Controls.ActiveSelf);
        Gifts.DialogClosed.Raise(CoinGift);
        Settle();
        Assert.Equal([NotesGift], Pages());
        Assert.False(panel.Controls.ActiveSelf);

        List<int> Pages() => panel.Pager.Content.GetAllBelow<SaleGiftDialog>().ConvertAll(page => page.ConfigId);
    }

    [Theory]
    [InlineData(CharacterRarityLevel.SR, CoinGift)]
    [InlineData(CharacterRarityLevel.SSR, 3)]
    public void ANewCharacterBringsTheGiftOfItsRarityOnce(CharacterRarityLevel rarity, int gift)
    {
        Gifts.UnlockNormalRole(5, rarity);
        Assert.True(Gifts.TryShowPopUp());
        Assert.Equal(gift, Ui.GetObjByGameState(GameState.SaleGiftDialog)!.Get<SaleGiftDialog>()!.ConfigId);
        Ui.HideUI(GameState.SaleGiftDialog);
        Assert.False(Gifts.TryShowPopUp());
    }

    [Fact]
    public void PlaneTicketsAreOfferedOnlyToAPlayerWithoutAny()
    {
        PlayerKeys.Tickets.Value = 1;
        Gifts.WhenAirTicketBuyDialogClosed();
        Assert.False(Ui.IsOpenPanel(GameState.SaleGiftDialog));
        PlayerKeys.Tickets.Value = 0;
        Gifts.WhenAirTicketBuyDialogClosed();
        Assert.Equal(TicketGift, Ui.GetObjByGameState(GameState.SaleGiftDialog)!.Get<SaleGiftDialog>()!.ConfigId);
    }

    [Fact]
    public void ASkyDropOfferComesBackThreeDaysAfterItsEnd()
    {
        var offers = PushGiftManager.Instance;
        List<int> pushed = [];
        foreach (var pause in new[] { 0, 0.2, 1, 2.3 })
        {
            Skip(pause);
            pushed.Add(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift) ? offers.CurActiveSkyDropGiftId : 0);
            Ui.HideUI(GameState.SkyDropGiftDialog);
        }

        Assert.Equal([1001, 1002, 0, 1001], pushed);
    }

    [Fact]
    public void ABoughtSkyDropOfferEndsAtOnce()
    {
        var offers = PushGiftManager.Instance;
        Assert.True(offers.IsPushSkyDropGift(GiftType.SkyDropGoldGift));
        Buy(PayProductEnum.CoinPackage1);
        Assert.Equal((false, 0), (offers.IsHaveActiveSkyDropGift(), offers.CurActiveSkyDropGiftId));
        Assert.False(Ui.IsOpenPanel(GameState.SkyDropGiftDialog));
    }

    private void Show(int gift)
    {
        Gifts.ShowSaleGiftDialog(new() { FromConfigId = gift, ShowConfigId = gift });
        Settle();
    }
}

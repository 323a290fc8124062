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

    [Fact]
    public void AGiftThatWasRefusedCanBeBoughtOrClosed()
    {
        Give(GoodsType.Coin, 2000);
        var coins = Owned(GoodsType.Coin);
        Show(CoinGift);
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal }) Click("SaleGiftDialog/BuyBtn");
        Click(Yes);
        Assert.True(Game.Hand.Sight.CanTouch("SaleGiftDialog/CloseBtn"));
        Click("SaleGiftDialog/BuyBtn");
        Assert.Equal((coins - 2000, false), (Owned(GoodsType.Coin), Ui.IsOpenPanel(GameState.SaleGiftDialog)));
    }

    [Fact]
    public void WhatThePlayerHadAlreadyIsToldAndPaidInFlowers()
    {
        Give(GoodsType.Coin, 2000);
        Show(CoinGift);
        Game.App.Get<Lockstep>().Latency = 30; // The made-up answer comes before the server's.
        Game.Hand.Click("SaleGiftDialog/BuyBtn");
        var reward = new SaleGiftRewardItemData { goodId = 1, goodSum = 1, oldIdAndNewId = (int)GoodsType.Flow_Cultural, flowerSum = 5 };
        Gifts.RewardAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { id = CoinGift, rewardList = [reward] } });
        Game.App.Frames();
        Assert.Equal(Texts.Get(TextId.StoreConverted, 5), Toast);
    }

    [Fact]
    public void TheReplyForAnotherGiftLeavesTheDialogWaitingForItsOwn()
    {
        Give(GoodsType.Coin, 2000);
        Show(CoinGift);
        Game.App.Get<Lockstep>().Latency = 30;
        Game.Hand.Click("SaleGiftDialog/BuyBtn");
        Gifts.RewardAnswered.Raise(RemoteCallBackState.SUCCESS, new() { data = new() { id = NotesGift } });
        Game.App.Frames();
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.SaleGiftDialog), Game.Hand.Sight.CanTouch("SaleGiftDialog/CloseBtn")));
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.SaleGiftDialog));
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
        var panel = Panel<SaleGiftAllPanel>(GameState.SaleGiftAllPanel);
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
        Assert.Equal(gift, Panel<SaleGiftDialog>(GameState.SaleGiftDialog).ConfigId);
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
        Assert.Equal(TicketGift, Panel<SaleGiftDialog>(GameState.SaleGiftDialog).ConfigId);
    }

    [Fact]
    public void ASaleGiftOpensAgainAfterItsWindowUpToItsLimit()
    {
        Assert.Equal((true, false), (TryShow(1), TryShow(1)));
        Skip(0.1);
        Assert.True(TryShow(1));
        Skip(0.1);
        Assert.False(TryShow(1));
        Skip(3);
        Assert.True(TryShow(1));

        Assert.True(TryShow(3));
        Assert.Equal((true, 3), (Gifts.CanShowSaleGiftById(4, out var shown), shown));
        Gifts.BuySuccessWithConfigIdAddToBuyList(3, "-1");
        Assert.Equal([1], Gifts.GetAllActiveShownGiftIds());
        Assert.False(Gifts.CanShowSaleGiftById(5, out _));

        bool TryShow(int id)
        {
            if (!Gifts.CanShowSaleGiftById(id, out _)) return false;
            Gifts.SetSaleGiftExpireTime(id, 120);
            Gifts.AddSaleGiftShownCount(id);
            Gifts.AddShownSaleGiftId(id);
            return true;
        }
    }

    [Theory]
    [InlineData(4, 9)]
    [InlineData(5, 10)]
    [InlineData(-1, 0)]
    public void ALostTowerChallengeOpensTheGiftWhoseRangesHoldThePlayer(int dollarsPaid, int gift)
    {
        Gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1]);
        Assert.False(Gifts.IsHaveWanTowerGiftShown());

        Gifts.OfferWithinRanges(SaleGiftActiveType.WanTowerChanllengeFailed, [1, 1, 1, dollarsPaid]);
        Assert.Equal((gift, gift > 0), (Gifts.GetAllActiveShownGiftIds().SingleOrDefault(), Gifts.IsHaveWanTowerGiftShown()));
    }

    private void Show(int gift)
    {
        Gifts.ShowSaleGiftDialog(new() { FromConfigId = gift, ShowConfigId = gift });
        Settle();
    }
}

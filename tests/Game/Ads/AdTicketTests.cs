/*
 * Checks how ad tickets are bought with diamonds, charged to open a level priced in ads, and
 * refused when the server does not count them. The level tests set balances and a price through
 * helpers of HomeTest, tap the card so that AdPropsUsePanel opens, and then choose ticket or video
 * there. Results are read from the player's goods and unlocked levels after the replies have
 * settled. The tests of the count drive AdPropsBuyPanel directly through its input handlers.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ads;

public sealed class AdTicketTests : HomeTest
{
    private static int Tickets => Player.GetGoods(GoodsType.AdTicket);

    [Fact]
    public void BoughtTicketsOpenAnAdLevelAndAreKeptAfterARestart()
    {
        // A ticket costs 10 diamonds and one tap on plus raises the count from 1 to 2, so 20
        // diamonds pay for exactly two tickets and leave 0. The level then takes one, and one
        // ticket remains.
        Own(GoodsType.Diamond, 20);
        Own(GoodsType.AdTicket, 0);
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        TapCard(Unbuilt);
        Click("AdPropsBtn", "plusBtn", "ExchangeBtn");
        Settle(3);
        Assert.EndsWith(" 2", Panel<AdPropsUsePanel>(GameState.AdPropsUsePanel).OwnPropsText.Text, StringComparison.Ordinal);

        Game.Hand.Click("AdPropsBtn");
        Game.App.RunUntil(() => IsInLevel);
        Settle();
        // The balances are read after a restart, so a change held only in memory would fail the
        // test.
        Game.Restart();

        Assert.Equal((1, 0, true), (Tickets, Player.GetGoods(GoodsType.Diamond), Player.GetIsUnlocked(Unbuilt)));
    }

    [Fact]
    public void WhileATicketIsChargedTheOfferTakesNoOtherChoice()
    {
        Own(GoodsType.AdTicket, 2);
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        TapCard(Unbuilt);
        // The delay is set once the offer is open, so that it holds back the answer to the charge
        // while the taps below arrive.
        Game.App.Get<Lockstep>().Latency = 30;
        var offer = Panel<AdPropsUsePanel>(GameState.AdPropsUsePanel);
        // A second charge would take the last ticket, the video would start another way to pay,
        // and closing would remove the panel. Of 2 tickets exactly 1 must be left.
        Action[] taps = [offer.OnAdPropsBtnClick, offer.OnAdPropsBtnClick, offer.OnWatchAdBtnClick, offer.OnCloseBtnClick];
        foreach (var tap in taps)
        {
            tap();
            Game.App.Frames(2);
            Assert.True(Ui.IsOpenPanel(GameState.AdPropsUsePanel));
        }

        Game.App.RunUntil(() => IsInLevel);
        Settle();
        Assert.Equal((1, true), (Tickets, Player.GetIsUnlocked(Unbuilt)));
    }

    [Fact]
    public void AfterAChargeWithoutAnAnswerTheVideoCanStillBeChosen()
    {
        Own(GoodsType.AdTicket, 1);
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        TapCard(Unbuilt);
        // The line works again when this block ends, before the video is chosen. The failed charge
        // must leave the ticket in place, hence the count of 1 at the end.
        using (new BadLine(Game.App) { Fault = LineFault.NoServer })
        {
            Click("AdPropsBtn");
            Settle(3);
            Click("CancelBtnObj");
        }

        Click("WatchAdBtn");
        Game.Hand.WatchVideo();
        Settle();
        Assert.Equal((1, true), (Tickets, Player.GetIsUnlocked(Unbuilt)));
    }

    [Fact]
    public void ATicketThatTheServerDoesNotKnowGrantsNothing()
    {
        Own(GoodsType.AdTicket, 0);
        // The order matters: Own sets the balance to 0, then SetGoods lets the client alone show
        // one ticket, so the offer looks payable until the server refuses.
        Player.SetGoods(GoodsType.AdTicket, 1, 0);
        Price(Unbuilt, PlayMode.PlayMode_Ad);
        TapCard(Unbuilt);
        Assert.Equal(Texts.Get(TextId.AdUseTicket), Panel<AdPropsUsePanel>(GameState.AdPropsUsePanel).TicketLabel.Text);
        Click("AdPropsBtn");

        // The refusal lies over the offer, which stays open so that the video can be chosen from
        // it after Yes.
        Assert.Equal((true, true), (Ui.IsOpenPanel(GameState.CommonDialog), Ui.IsOpenPanel(GameState.AdPropsUsePanel)));
        Assert.Contains(GoodItemsManager.Instance.TooFew(GoodsType.AdTicket), DialogText, StringComparison.Ordinal);
        Assert.False(Player.GetIsUnlocked(Unbuilt));
        Click("YesBtnObj", "WatchAdBtn");
        Game.Hand.WatchVideo();
        Settle();
        Assert.True(Player.GetIsUnlocked(Unbuilt));
    }

    /// <summary>Otherwise the panel would stay open after the reward.</summary>
    [Fact]
    public void EveryRequestThatCanCostATicketSaysSo()
    {
        // Request types are found by the name of the member, not by the interface, so a new
        // request that has costAds but does not implement IAdTicketRequest fails here.
        var requests = typeof(IAdTicketRequest).Assembly.GetTypes()
            .Where(type => type.GetMember(nameof(IAdTicketRequest.costAds)).Length > 0);
        Assert.DoesNotContain(requests, type => !type.IsAssignableTo(typeof(IAdTicketRequest)));
    }

    [Fact]
    public void NothingIsBoughtWithoutACount()
    {
        Own(GoodsType.Diamond, 100);
        Game.Open(GameState.AdPropsBuyPanel);
        var panel = Panel<AdPropsBuyPanel>(GameState.AdPropsBuyPanel);
        panel.OnInputValueChanged("x");
        Assert.Equal("1", panel.TicketInputField.Text);
        // The exchange meets an empty field. Taking it for a count of 1 would leave 90 diamonds
        // instead of 100.
        panel.TicketInputField.Text = "";
        panel.OnClickExchangeTicket();
        Settle();
        Assert.Equal(100, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void TheCountStaysBetweenOneAndTheLimit()
    {
        Game.Open(GameState.AdPropsBuyPanel);
        var panel = Panel<AdPropsBuyPanel>(GameState.AdPropsBuyPanel);
        // The allowed maximum goes first, because a toast raised by 10000 could still be open and
        // hide a wrong one.
        panel.OnInputValueEnd("9999");
        Assert.False(Ui.IsOpenPanel(GameState.ToastPrefab));
        panel.OnInputValueEnd("10000");
        Assert.True(Ui.IsOpenPanel(GameState.ToastPrefab));
        // The price is ten times the corrected count, so 10000 becomes 9999 and costs 99,990. Zero
        // and empty input become 1. At either end of the range the button that would leave it is
        // disabled.
        foreach (var (typed, count, price, hasLess, hasMore) in new[]
        {
            ("10000", "9999", "99,990", true, false), ("0", "1", "10", false, true), ("2", "2", "20", true, true),
            ("", "1", "10", false, true),
        })
        {
            panel.OnInputValueEnd(typed);
            Assert.Equal((count, price), (panel.TicketInputField.Text, panel.NeedDiamondNumTxt.Text));
            Assert.Equal((hasLess, hasMore), (panel.ReduceBtn.Interactable, panel.PlusBtn.Interactable));
        }
    }
}

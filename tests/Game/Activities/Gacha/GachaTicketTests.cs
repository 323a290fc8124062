/*
 * Checks that tickets, diamonds and prizes add up when replies get lost, buttons are tapped twice
 * or dialogs overlap. A LossyProxy or the debug option drops replies that the server has already
 * acted on, so the client must recover the result without paying again. The tests end by comparing
 * the player's goods with State, or by drawing once more to prove that the buttons still work.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What draws cost, also when replies are lost.</summary>
public sealed class GachaTicketTests : GachaTest
{
    /// <summary>
    /// A reply is lost in two ways: as a failed status, or as a success whose content cannot be
    /// read. The second also logs an error that has to be announced beforehand.
    /// </summary>
    [Theory]
    [InlineData(HttpStatusCode.BadGateway)]
    [InlineData(HttpStatusCode.OK)]
    public void ALostReplyAndADoubleTapTakeTheTicketsOnce(HttpStatusCode status)
    {
        Own(Ticket, 30);
        Enter();
        using var proxy = new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.GACHA_HUNCH_ITEM), status: status);
        var ten = Game.Hand.Sight.Find("SceneTenBtn").Get<Button>()!;
        // The button is clicked directly, twice without a pause, so the second tap falls while the
        // first draw is still under way.
        ten.Click();
        ten.Click();
        Settle();
        if (status == HttpStatusCode.OK) Game.App.ExpectError("cannot be read");
        Click(Yes);
        var bars = CloseResults();

        // One draw of ten leaves 20 of 30 tickets. Each prize shows one progress screen, so their
        // number must equal what State counts as won.
        Assert.Equal((20, bars.Count), (Player.GetGoods(Ticket), State.getNum));
    }

    [Fact]
    public void NoTicketsAreBoughtWhileOthersArePaid()
    {
        Own(GoodsType.Diamond, 1000);
        Enter();
        var (tickets, bought) = (Player.GetGoods(Ticket), 0);

        // An order of none pays nothing, so the next one need not wait for it.
        foreach (var count in new[] { 0, 2, 3 }) Gacha.Tickets.Buy(count, price: 20, () => bought += count);
        // The order of 2 is still being paid when that of 3 arrives, so the latter is dropped and
        // both counts rise by 2, not 5.
        Settle(2);
        Assert.Equal((tickets + 2, 2), (Player.GetGoods(Ticket), bought));
    }

    [Fact]
    public void PrizesOfALostReplyArriveAlthoughTheRetryIsDeclined()
    {
        Own(Ticket, 20);
        Enter();
        // Both draws lose their reply, and each retry is declined below, so the prizes have to
        // come in another way.
        using var proxy = new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.GACHA_HUNCH_ITEM), count: 2);

        // The sure prizes of the first two ten draws are a level and a piece.
        foreach (var left in new[] { 10, 0 })
        {
            Click("SceneTenBtn", "CancelBtnObj");
            Game.App.RunUntil(() => State.itemNum == left);
            Settle();
        }

        var levels = Gacha.KitIds.Sum(kit => PrizeBooking.UnlockedCount((Kit)kit));
        var pieces = Gacha.Chars.Select(id => CharacterDataManager.Instance.GetCharacterDataById(id)!)
            .Sum(character => character.GetHadPieceCount(CharacterForm.First) + character.GetHadPieceCount(CharacterForm.Second));
        Assert.True(levels > 0 && pieces > 0);
        // What the player holds in levels and pieces must equal the server's own count, so no
        // prize is missing or booked twice.
        Assert.Equal((0, State.getNum), (Player.GetGoods(Ticket), levels + pieces));
    }

    [Fact]
    public void BoughtTicketsArriveAtOnceAlthoughTheirReplyWasLost()
    {
        Own(GoodsType.Diamond, 200);
        Enter();
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.GACHA_BUY_TICKET;
        Click("SceneTenBtn", "CachaBuyCouponPanel/BuyBtn", "CancelBtnObj");

        // Ten tickets at 20 diamonds each take all 200, although the player cancelled the retry.
        Assert.Equal((10, 0), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ADoubleTapBuysTheMissingTicketsOnce()
    {
        // The diamonds would pay for two packs of 200, so a second purchase would show in the
        // rest.
        Own(GoodsType.Diamond, 400);
        Enter();
        Click("SceneTenBtn");
        ClickTwice("CachaBuyCouponPanel/BuyBtn");
        Assert.Equal((10, 200), (Player.GetGoods(Ticket), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ADialogOverThatOfAFailedDrawLeavesTheButtonsAlive()
    {
        Own(Ticket, 20);
        Enter();
        new NetworkDebugOptions().LoseReplyTo = NetMessageId.GACHA_HUNCH_ITEM;
        Click("SceneTenBtn");
        // Another dialog now covers that of the failed draw. Yes closes the upper one,
        // CancelBtnObj the lower, and the last click must be able to draw.
        Ui.ShowDialog(new("News"));

        Click(Yes, "CancelBtnObj", "SceneTenBtn");
        CloseResults();
    }

    [Fact]
    public void TicketsThatTheServerDoesNotKnowAreCorrectedAndTheButtonsStayAlive()
    {
        Enter();
        // The tickets are set on the client alone, so the server refuses the draw and the count
        // falls back to 0.
        Player.SetGoods(Ticket, 10);
        Click("SceneTenBtn");
        Assert.Contains(GoodItemsManager.Instance.TooFew(Ticket), DialogText);
        Assert.Equal(0, Player.GetGoods(Ticket));

        Click(Yes, "HardcoreButton");
        CloseResults();
    }

    [Fact]
    public void WhereFreeDrawsNeedAVideoAnAdTicketOrATicketCanReplaceIt()
    {
        // This channel is one where free draws are paid for with a video or an ad ticket.
        KitSettings.Channel = "cnArm";
        Enter();
        // Ticking the box puts the ordinary ticket button in place of the video. It is unticked
        // again below to get the video back.
        Click("PriorityTicketBtn/Check");
        Assert.True(Sees("SceneOneBtn"));

        Click("PriorityTicketBtn/Check", "AdButton");
        Game.Hand.WatchVideo();
        Settle();
        CloseResults();
        Own(GoodsType.AdTicket, 1);
        Click("AdButton", "AdPropsBtn");
        CloseResults();

        // The video took one free draw and the ad ticket the other. With none left there is
        // nothing to replace, so the box goes too.
        Assert.Equal((0, 0), (State.freeTimes, Player.GetGoods(GoodsType.AdTicket)));
        Assert.False(Sees("PriorityTicketBtn/Check"));
    }

    [Fact]
    public void TheChoiceBetweenVideoAndTicketClosesWithTheGacha()
    {
        KitSettings.Channel = "cnArm";
        Enter();
        Click("AdButton");
        Assert.True(Ui.IsOpenPanel(GameState.AdPropsUsePanel));

        Ui.HideUI(GameState.GachaPanel);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.AdPropsUsePanel));
    }
}

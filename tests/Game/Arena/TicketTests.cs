/*
 * Sets ticket counts on the loaded season, touches the buy button, and checks the offers, refusals
 * and counts that the screen shows. The constructor enters the arena, so Arena.Season is there
 * when a test needs it. Show writes the counts and redraws them without asking the server, and
 * Confirm accepts the offer with a canned reply.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What the arena's screen tells and sells of the day's tickets.</summary>
public sealed class TicketTests : ArenaTest
{
    public TicketTests() => Enter();

    [Fact]
    public void WhoCanBuyNoMoreTicketsIsToldWhyAndMayUseTheLastOne()
    {
        // The first number is what this player may buy, the second the most that can be bought at
        // all. Their difference is named in the text about more tickets for members.
        var (open, all) = (Arena.CanBuyTicketCount(), Arena.BuyTicketMaxCount());
        (int Left, int Bought, string Reason)[] cases =
        [
            (1, all, Texts.Get(TextId.TowerNoTicketsForSale)), (0, all, Texts.Get(TextId.ArenaTicketsUsed)),
            (0, open, Texts.Get(TextId.ArenaVipTickets, all - open)),
        ];
        foreach (var (left, bought, reason) in cases)
        {
            Show(left, bought);
            Hand.Click("buyCountBtn");
            Assert.StartsWith(reason, DialogText);
            Hand.Key(Key.Back);
            Game.App.Run(1);
        }

        // Even when no more are for sale, a single ticket left must be enough to find an opponent.
        Arena.Season!.arenaResource!.challengeTimeLeft = 1;
        FindOpponent();
    }

    [Fact]
    public void TheOpenScreenGetsTheTicketsOfANewDay()
    {
        // Starting from 0 makes sure that the 15 shown afterwards come from the new day and not
        // from before.
        Arena.Season!.arenaResource!.challengeTimeLeft = 0;
        TimeManager.Skip(TimeSpan.FromDays(1));
        Game.App.Run(2);
        Game.App.RunUntilIdle();
        Assert.Equal("15/15", Screen.Tickets.RestPlayCountText.Text);
    }

    [Fact]
    public void AfterTheDaysLastTicketNoOtherIsOffered()
    {
        VipDataManager.Instance.BuyMonthCardSuccess(); // Members may buy them all.
        var all = Arena.BuyTicketMaxCount();
        // With all but one bought, the ticket on offer is the last, so its price is looked up
        // under the number of the last one.
        Show(left: 3, bought: all - 1);
        Click("buyCountBtn");
        var price = Arena.BuyTicketNeedGoodsNum(all)![GoodsType.Diamond];
        Assert.Contains($"{price} {Texts.Get(TextId.SaveDiamonds)}", DialogText, StringComparison.Ordinal);

        // The 77 diamonds and 4 tickets are taken from the reply, not worked out by the client. No
        // further dialog may open, as nothing is left to sell.
        Confirm(code: 0, $$$"""{"diamond":77,"arenaResource":{"buyChallengeTime":{{{all}}},"challengeTimeLeft":4} }""");
        Assert.Equal(
            (false, 4, 77), (Panels.IsOpenPanel(GameState.CommonDialog), Arena.GetLeftTicketCount(), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ATicketThatCannotBePaidCorrectsTheDiamonds()
    {
        Show(left: 3);
        Click("buyCountBtn");
        // A refusal can carry data too: its 7 diamonds replace the client's own count.
        Confirm(NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, """{"diamond":7}""");
        Assert.Equal((Texts.Get(TextId.RequestFailed), 7), (DialogText, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void TicketsThatWereBoughtOnAnotherDeviceAreShown()
    {
        Show(left: 3);
        Click("buyCountBtn");
        // The reply's counts are taken over despite the error code. With 9 tickets left and 5
        // bought, the dialog says that no more are for sale.
        Confirm(NetWorkErrorCode.USER_REQUEST_REPEAT, """{"arenaResource":{"challengeTimeLeft":9,"buyChallengeTime":5} }""");
        Assert.Equal((Texts.Get(TextId.TowerNoTicketsForSale), "9/15"), (DialogText, Screen.Tickets.RestPlayCountText.Text));
    }

    private static void Show(int left, int bought = 0)
    {
        var counts = Arena.Season!.arenaResource!;
        (counts.challengeTimeLeft, counts.buyChallengeTime) = (left, bought);
        Screen.Tickets.Refresh();
    }

    /// <summary>Buys the ticket on offer, which the server answers like this.</summary>
    private void Confirm(int code, string data)
    {
        using (Answer(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE, $$"""{"code":{{code}},"data":{{data}}}""")) Click("YesBtnObj");
    }
}

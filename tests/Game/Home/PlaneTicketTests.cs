/*
 * Checks how plane tickets are bought with diamonds, how the daily limit holds and what happens at
 * midnight. The tests set diamonds, tickets and the number already bought, open one of the ticket
 * dialogs and answer it. What counts is the text shown, the diamonds left and the window that
 * follows.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

public sealed class PlaneTicketTests : HomeTest
{
    [Fact]
    public void BuyingATicketClosesTheDialogAndRaisesTheCounter()
    {
        Own(GoodsType.Diamond, 50);
        Player.CurrentTheTicketCount = 0;
        OpenCityList();
        Game.Open(GameState.TicketsRunOuDialog);
        Settle();

        Click("YesBtn", "YesBtnObj");

        Assert.Equal("1/2", CityList.Get<CityCounters>()!.TheTicketNum.Text);
        // One ticket costs 20 of the 50 diamonds.
        Assert.Equal(30, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void ThePlayerIsToldWhenAllTicketsOfTheDayAreBought()
    {
        Player.CurrentBuyTickCount = Player.MaxCanBuyTheTicketCount;
        Game.Open(GameState.TicketsRunOuDialog);
        Click("YesBtn");
        Assert.Contains(Texts.Get(TextId.TicketsSoldOut), DialogText);
    }

    /// <param name="diamonds">Enough for a ticket, or too few.</param>
    /// <param name="answers">No to the ticket, or to the way to more diamonds.</param>
    [Theory]
    [InlineData(50, new[] { "CancelBtnObj" })]
    [InlineData(5, new[] { "YesBtnObj", "CancelBtnObj" })]
    public void WhoBuysNoTicketIsOfferedAGiftWithSome(int diamonds, string[] answers)
    {
        Own(GoodsType.Diamond, diamonds);
        PlayerKeys.Tickets.Value = 0;
        OpenCityList();
        Player.BuyTicketWindow();
        Settle();
        Click(answers);
        Assert.Equal(GameState.SaleGiftDialog, Ui.GetCurrentStateWithoutNotices());
    }

    [Fact]
    public void AQuestionThatStaysOpenSellsNoMoreThanTheDayAllows()
    {
        Own(GoodsType.Diamond, 50);
        Player.BuyTicketWindow();
        Settle();
        // The limit is reached while the question is already open, so it must be checked again at
        // the answer, before diamonds are taken.
        Player.CurrentBuyTickCount = Player.MaxCanBuyTheTicketCount;
        Click("YesBtnObj");
        Assert.Contains(Texts.Get(TextId.TicketsSoldOut), DialogText);
        Assert.Equal(50, Player.GetGoods(GoodsType.Diamond));
    }

    [Fact]
    public void NewTicketsAtMidnightLetTheCityListGreetThePlayerAgain()
    {
        OpenCityList();
        var greetings = 0;
        // The offered window only counts how often it is asked and returns false, so it reveals
        // each round of greetings.
        PopupWindowManager.Instance.Offer(GameState.UpdateVersionDlg, CountGreeting, isIndependent: false);
        Player.CurrentTheTicketCount = 0;
        // A minute on the same day must not start a round, even with no tickets left.
        TimeManager.OnMinutesChange.Raise(TimeManager.Now);
        Settle();
        Assert.Equal(0, greetings);
        // The first minute of the next day brings the tickets back to 2 and starts exactly one
        // round.
        TimeManager.OnMinutesChange.Raise(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal((2, 1), (Player.CurrentTheTicketCount, greetings));

        bool CountGreeting()
        {
            greetings++;
            return false;
        }
    }
}

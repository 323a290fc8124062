/*
 * Checks the character lottery's board on prices, free cards, rules and its end. The constructor
 * brings each test to the same point: a round is running, the player owns 20 diamonds, a character
 * is selected and the cards are shuffled. Turn taps a card and closes the reward that follows, and
 * Data shows how many cards are turned and how many free ones remain.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The character lottery's board on the next day, with the last diamonds, and with cheaper cards.</summary>
public sealed class LotteryBoardTests : ActivityTest
{
    public LotteryBoardTests()
    {
        StartRound(ActivityOpenStateType.CharLottery);
        Own(GoodsType.Diamond, 20);
        Open(OverallActivityType.CharacterLottery);
        Click("SelectCharBtn", "ShuffleBtnObj");
        Settle(4);
        Click("AdButton");
    }

    private static CharLotteryConfigData Data => CharacterLotteryManager.Instance.Data!;

    [Fact]
    public void WhoIsNoLongerAskedTurnsACardWithTheLastDiamonds()
    {
        // Switches off the question before a paid card, so that a tap on it turns it at once.
        LotteryKeys.SingleNoMoreTip.Value = true;
        Turn(5);
        // The first card is free and leaves the 20 diamonds. The second costs all of them, which
        // must still be enough.
        Assert.Equal(20, Player.GetGoods(GoodsType.Diamond));
        Turn(9);
        Assert.Equal((2, 0), (Data.Turned.Count, Player.GetGoods(GoodsType.Diamond)));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(50, true)]
    [InlineData(100, false)]
    public void ACheaperCardTellsByHowMuch(int discount, bool isTold)
    {
        var card = Ui.GetObjByGameState(GameState.OverallActivtyBar)!.GetBelow<CharacterLotteryRewardItem>()!;
        // Works on a copy of the card with only discount and price replaced. A discount of 0 or
        // 100 shows no badge, 50 shows "50%", and the price stays "10" in each case.
        card.Show(card.Card with { discount = discount, diamondPrice = 10 }, isFaceUp: false, isPreview: false);
        card.ShowPrice(isFree: false);
        Assert.Equal(("10", isTold), (card.DiamondNumText.Text, card.DiscountImage.ActiveSelf));
        if (isTold) Assert.Equal("50%", card.DiscountNumText.Text);
    }

    [Fact]
    public void TwoCardsThatAreTappedAtOnceTurnOne()
    {
        LotteryKeys.SingleNoMoreTip.Value = true;
        Game.Hand.Click("Slot5/Card/Body/BackImage");
        // Raises the second tap before any time has passed, while the first card is still turning.
        // Only the free card may count, so the diamonds stay at 20.
        Panel<CharacterLotteryTenPanel>(GameState.OverallActivtyBar).Table.Tapped.Raise(2);
        Settle(5);
        Assert.Equal((1, 20), (Data.Turned.Count, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void TheOpenBoardHasAFreeCardAgainOnTheNextDay()
    {
        Turn(5);
        Assert.Equal(0, Data.freeTimes);
        SkipTo(TimeManager.Now.AddDays(1));
        Settle();
        Assert.Equal(1, Data.freeTimes);
    }

    [Fact]
    public void ItsRulesTellOfVideosWhereThereAreSome()
    {
        Assert.Equal(Texts.Get(TextId.LotteryRulesWithoutVideo), CharacterLotteryManager.Instance.Rules);
        // The rules are read again after the change, so they have to be chosen on each access.
        KitSettings.Channel = "cnArm";
        Assert.Equal(Texts.Get(TextId.LotteryRules), CharacterLotteryManager.Instance.Rules);
    }

    [Fact]
    public void ItsEndConcernsOnlyItsCharacters()
    {
        var lottery = CharacterLotteryManager.Instance;
        // The number -1 belongs to none of the lottery's characters, so the end of the round must
        // not count for it.
        var (character, other) = ((CharacterEnum)lottery.Characters[0].Id, (CharacterEnum)(-1));
        Assert.Equal((true, false), (lottery.IsActivated(character), lottery.IsEnd(character)));
        lottery.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Assert.Equal((false, true, false), (lottery.IsActivated(character), lottery.IsEnd(character), lottery.IsEnd(other)));
    }

    private void Turn(int slot)
    {
        Click($"Slot{slot}/Card/Body/BackImage");
        // Waits for the card to turn, then taps until the reward panel is closed, with a pause
        // after each tap.
        for (Settle(5); Ui.IsOpenPanel(GameState.CharacterLotteryRewardPlayerPanel); Settle(2)) Click("m_cancelBt");
    }
}

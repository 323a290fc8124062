/*
 * Opens panels that are seldom reached in play and checks that they appear. The first test takes
 * its states from a list and tries them again week by week, because some depend on the game's
 * date. The second takes a fixed set of states, opens each in a fresh game and closes it with the
 * back key.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Panels to which nothing leads at present, or only on a few days.</summary>
public sealed class RarePanelTests
{
    [Fact]
    public void PanelsThatNoOtherTestOpensShowNoFault()
    {
        // Posters open only while their event runs.
        const int Weeks = 6;
        using var game = new TestGame(PlayerStage.Veteran);
        var left = SeenPanels.ListIn("RarePanels.txt").ToList();
        for (var week = 0; week < Weeks && left.Count > 0; week++)
        {
            // The predicate does the work: RemoveAll calls it once for each state still left, and
            // a panel that has opened is not tried again.
            left.RemoveAll(Opens);
            TimeManager.Skip(TimeSpan.FromDays(7));
        }

        // What remains are the states that did not open in any of the weeks, so a failure names
        // them.
        Assert.Empty(left);

        bool Opens(GameState state)
        {
            game.Open(state);
            game.App.Run(1);
            // This must be read before everything is hidden. Hiding and the extra second give the
            // next state an empty screen to start from.
            var isOpen = UIManager.Instance.IsShown(state);
            UIManager.Instance.HideAllUI();
            game.App.Run(1);
            return isOpen;
        }
    }

    [Theory]
    [InlineData(GameState.PayPanel)]
    [InlineData(GameState.ExchangePanel)]
    [InlineData(GameState.EntityModelResultPanel)]
    [InlineData(GameState.TamberloInfoPanel)]
    [InlineData(GameState.SubscriptionGetRewardPanel)]
    [InlineData(GameState.SubscriptionCrossAppPanel)]
    [InlineData(GameState.SubscriptionGuidePanel)]
    [InlineData(GameState.LimitedPurchaseDiversifiedPopPanel)]
    [InlineData(GameState.ReturnValueActivityGiftPackagePanel)]
    [InlineData(GameState.WelfareFortunePanel)]
    [InlineData(GameState.StoreBannerPopPanel)]
    [InlineData(GameState.AchievementCompensationPane)]
    [InlineData(GameState.PlayerAccountPanel)]
    [InlineData(GameState.EntityModelPopPanel)]
    [InlineData(GameState.BuyGoodsDialog)]
    [InlineData(GameState.BuyCoinByMoneyDialog)]
    [InlineData(GameState.ExchangeByCurrencyDialog)]
    [InlineData(GameState.ExchangePropsByDiamondDialog)]
    [InlineData(GameState.RewardGoodsDialog)]
    [InlineData(GameState.AnniversaryMainPanel)]
    [InlineData(GameState.Anniversary2ArenaInfoPanel)]
    [InlineData(GameState.AnniversaryAllRewardPanel)]
    [InlineData(GameState.AnniversaryLevelRewardPanel)]
    [InlineData(GameState.AnniversaryPopPanel)]
    public void ItShowsNoFaultAndTheBackKeyClosesIt(GameState state)
    {
        // A new game for each state keeps one panel's leftovers away from the next.
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(state);
        game.App.Run(2);
        // Without this check a panel that did not open at all would pass the last assertion.
        Assert.True(UIManager.Instance.IsShown(state));

        game.Hand.Key(Key.Back);
        game.App.Run(1);
        Assert.False(UIManager.Instance.IsShown(state));
    }
}

using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Panels that need a rare occasion, which neither another test nor the random player meets.</summary>
public sealed class RarePanelTests
{
    [Theory]
    [InlineData(GameState.CharacterLotteryPublicPanel)]
    [InlineData(GameState.StoreBannerPopPanel)]
    [InlineData(GameState.AchievementCompensationPane)]
    [InlineData(GameState.PlayerAccountPanel)]
    [InlineData(GameState.EntityModelPopPanel)]
    [InlineData(GameState.BuyGoodsDialog)]
    [InlineData(GameState.BuyCoinByMoneyDialog)]
    [InlineData(GameState.ExchangeByCurrencyDialog)]
    [InlineData(GameState.ExchangePropsByDiamondDialog)]
    [InlineData(GameState.RewardGoodsDialog)]
    public void ItShowsNoFaultAndTheBackKeyClosesIt(GameState state)
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(state);
        game.App.Run(2);
        Assert.True(UIManager.Instance.IsContainSomeUi(state));

        game.Hand.Key(Key.Back);
        game.App.Run(1);
        Assert.False(UIManager.Instance.IsContainSomeUi(state));
    }
}

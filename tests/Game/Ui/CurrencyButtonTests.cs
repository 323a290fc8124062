/*
 * Goes from a currency count to the store and back, for several screens. For both counts of a
 * screen it opens the screen, clicks the AddBtn below the count and compares the store's current
 * tab with the one expected for that currency.
 */
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Ui;

/// <summary>The pluses beside the counts of coins and diamonds.</summary>
public sealed class CurrencyButtonTests() : HomeTest(PlayerStage.Rich)
{
    [Theory]
    [InlineData(GameState.MainUI, "GoldParent", "DiamondParent")]
    [InlineData(GameState.GachaPanel, "Coins", "Diamonds")]
    [InlineData(GameState.PetHomeOperatorUI, "Coins", "Diamonds")]
    [InlineData(GameState.SmallHouseOperatorUI, "Coins", "Diamonds")]
    public void EachLeadsToTheTabThatSellsItsCurrency(GameState screen, string coins, string diamonds)
    {
        foreach (var (count, tab) in new[] { (coins, TabType.CoinAndProp), (diamonds, TabType.Diamond) })
        {
            Game.Open(screen);
            Settle(1);
            Click($"{count}/AddBtn");
            Assert.Equal(tab, Panel<StorePanel>(GameState.StorePanel).CurrentTab);
            // The store is closed before the next round, so that the second click has to open it
            // anew on the other tab.
            Ui.HideUI(GameState.StorePanel);
        }
    }
}

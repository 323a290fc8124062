/*
 * Switches the language while a store screen is open and compares its texts, joined into one
 * string, with those of the same screen closed and opened anew.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Store;

public sealed class LanguageChangeTests : StoreTest
{
    [Theory]
    [InlineData(GameState.VipBannerPopPanel)]
    [InlineData(GameState.MonthCardDetailPanel)]
    [InlineData(GameState.MonthCardCountDownPanel)]
    [InlineData(GameState.VipTipsInfo)]
    [InlineData(GameState.BuyKitDialog)]
    public void AnOpenScreenChangesItsLanguageAsAWhole(GameState screen)
    {
        Buy(PayProductEnum.MonthCard_Id);
        var english = OpenAnew();
        LanguageManager.Instance.ChooseLanguage(LanguageType.ChineseSimplified);
        Settle();
        var changed = Read();
        Assert.NotEqual(english, changed);
        // Equality with a fresh opening finds even a single text that kept the old language, which
        // the inequality above would let pass.
        Assert.Equal(OpenAnew(), changed);

        string OpenAnew()
        {
            Ui.HideUI(screen);
            Game.Open(screen);
            Settle();
            return Read();
        }

        string Read() => string.Join('\n', Ui.GetObjByGameState(screen)!.GetAllBelow<Text>().Select(text => text.Text));
    }
}

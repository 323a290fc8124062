/*
 * Fills one card from the daily gacha's banner, at the start and after each change of language,
 * since the card holds finished texts that do not translate themselves. The start button leads on
 * to the gacha.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily poster of the featured kit.</summary>
public sealed class DailyGachaPublicityPanel : Component
{
    public DailyGachaBodyInfoController Card = null!;

    protected override void OnStart()
    {
        this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);
        RefreshLanguage();
    }

    private void RefreshLanguage()
    {
        var banner = DailyGachaManager.Instance.Banner;
        Card.InitData(banner.KitId, banner.CharId);
        Card.ShowAsFeatured(banner.Period, banner.ExtensionSeconds);
    }

    /// <summary>
    /// Closing the home panels and the poster belongs to the action given to GoTo, and comes before
    /// the gacha opens.
    /// </summary>
    private void OnStartBtnCallBack() => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.DailyGachaPublicityPanel);
        UIManager.Instance.ShowUI(GameState.DailyGachaPanel);
    });

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.DailyGachaPublicityPanel);
}

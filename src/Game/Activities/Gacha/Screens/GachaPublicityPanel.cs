/*
 * Fills the poster from GachaManager when it starts and again whenever the language changes, and
 * leads on to the gacha through its start button.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha's poster, with its dates and kits.</summary>
public sealed class GachaPublicityPanel : Component
{
    public Text ActivityTimeText = null!;
    public SceneObject Kits = null!;

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);

    protected override void OnStart() => RefreshLanguage();

    private void RefreshLanguage()
    {
        var gacha = GachaManager.Instance;
        ActivityTimeText.Text = gacha.GetPosterTime();
        GachaKitView.ShowAll(Kits);
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.GachaPublicityPanel);

    private void OnStartBtnCallBack() => UIManager.Instance.GoTo(() =>
    {
        // Runs inside GoTo's callback and before the gacha is shown, so that the main screen, the
        // kit screens and the poster do not stay open beneath it.
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.GachaPublicityPanel);
        UIManager.Instance.ShowUI(GameState.GachaPanel);
    });
}

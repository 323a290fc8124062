/*
 * A poster that shows the time of the round, its kit and what the tower pays. The texts are filled
 * at the start and again when the language changes; the start button closes the home panels and
 * leads to the explore panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tower;

/// <summary>Announces a round of the Sky Tower.</summary>
public sealed class TowerPopPanel : Component
{
    public Text ActivityTimeText = null!;
    public Text KitNameText = null!;
    public Text PosterText = null!;

    protected override void OnStart()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var towers = TowerDataManager.Instance;
        ActivityTimeText.Text = towers.GetPosterTime();
        var (player, kit) = (PlayerDataManager.Instance, (Kit)towers.GetLevelKitId());
        // An unknown kit leaves the name empty.
        KitNameText.Text = player.GetKitDataById(kit) is { } known ? Texts.Get(known.KitNameID) : "";
        // With every level of the kit unlocked, the poster promises goods instead of models.
        PosterText.Text = Texts.Get(player.IsAllLevelUnlockedInKit(kit) ? TextId.TowerPaysGoods : TextId.TowerPaysModels);
    }

    private void OnStartBtnCallBack()
    {
        // The poster closes along with the screens that may lie beneath it, before the explore
        // panel opens.
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.TowerPopPanel, GameState.MyWorld);
        UIManager.Instance.ShowUI(GameState.ExplorePanel);
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TowerPopPanel);
}

/*
 * Fills in the dates, name and picture of the current kit once at the start, then leads on to the
 * challenge or to the kit's details. Both ways also close this announcement.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>Announces the combo challenge with its dates and its kit.</summary>
public sealed class CombosPopPublicPanel : Component
{
    public Text ActivityTimeText = null!;
    public Text KitNameText = null!;
    public RewardPicture KitImage = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        var kit = (Kit)Combos.GetLevelKitId();
        ActivityTimeText.Text = Texts.Labelled(TextId.EventTime, Combos.GetActivityDateStr());
        KitNameText.Text = LevelNames.Of(kit);
        KitImage.ShowKit(kit);
    }

    private void OnStartBtnClick()
    {
        // The player may have come from any of these screens, so all are closed before the
        // challenge opens; otherwise one could stay open beside it.
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.CombosPopPublicPanel, GameState.MyWorld);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.CombosPop);
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.CombosPopPublicPanel);

    /// <summary>
    /// Unlike the start button, this closes only the announcement and leaves the screens below as
    /// they are.
    /// </summary>
    private void OnSeeMoreDetailsCallBack()
    {
        Combos.OpenDetails();
        OnCloseBtnClick();
    }
}

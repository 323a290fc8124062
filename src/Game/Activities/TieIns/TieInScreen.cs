/*
 * Drives the screens of both tie-ins with one component. Line picks the manager that supplies the
 * texts, the picture and the shop, so it must be set before OnStart runs. OnStart fills only the
 * elements that are bound, and the button handlers lead on to the hub, the shop or other panels.
 * The time left is written in OnStart alone and does not tick while the screen is open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>A tab, info screen or pop-up of a tie-in. Its template names the line and binds the buttons that it has.</summary>
public sealed class TieInScreen : Component
{
    public OverallActivityType Line;

    /// <summary>The panel that this is; none for a tab.</summary>
    public GameState State = GameState.NONE;

    /// <summary>Showing it ends the day's red point.</summary>
    public bool EndsRedPoint;

    public Text? TimeText;
    public Text? ActivityTimeText;
    public SceneObject? TimeChip;
    public Text? PriceText;
    public Text? SourcePriceText;
    public RewardPicture? ModelPicture;
    public SceneObject? ExchangeBtn;

    private TieInManager Manager => Line == OverallActivityType.Tamberlo ? TamberloManager.Instance : EntityModelManager.Instance;

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(State);

    public void OnJoinBtnCallBack()
    {
        OverallActivityManager.Instance.OpenOverallActivityUI(Line);
        OnCloseBtnCallBack();
        TieInReports.Join(Line);
    }

    public void OnSeeMoreBtnCallBack()
    {
        UIManager.Instance.ShowUI(GameState.EntityModelInfoPanel);
        TieInReports.SeeMore();
    }

    public void OnBuyBtnCallBack() => Manager.OpenShop();

    /// <summary>Leads to the settings, where codes are redeemed.</summary>
    public void OnExchange()
    {
        OnCloseBtnCallBack();
        UIManager.Instance.ShowUI(GameState.Setting);
    }

    protected override void OnStart()
    {
        // Sets the stored value that IsShowRedPoint tests to 1; FreshTicketByDate puts it back to
        // 0 on a later day.
        if (EndsRedPoint) Manager.SetIsEnterModelInfoKey();
        if (TimeText != null) TimeText.Text = Manager.GetLeftTimeStr();
        if (ActivityTimeText != null) ShowTimeLeft(ActivityTimeText);
        if (PriceText != null) PriceText.Text = Manager.GetOffPrice();
        if (SourcePriceText != null) SourcePriceText.Text = Manager.GetSourcePrice();
        if (ExchangeBtn != null) ExchangeBtn.SetActive(Manager.ShowsHiddenButtons);

        var level = Manager.GetEntityModelPuzzleName();
        // There is no model data if the tables gave no row for it or if its NameId is another
        // level. The picture is then left as it was.
        if (ModelPicture != null && Manager.GetEntityModelData(level) is not null) ModelPicture.ShowLevel(level);
    }

    private void ShowTimeLeft(Text label)
    {
        // At 365 whole days left the label still shows; at 366 it is emptied and hidden together
        // with its chip, since the offer then counts as endless.
        label.Text = Manager.HasEndInSight ? Texts.Get(TextId.TimeLeft) + Manager.GetLeftTimeStr() : "";
        label.Owner.SetActive(Manager.HasEndInSight);
        TimeChip.OrNone()?.SetActive(Manager.HasEndInSight);
    }
}

/*
 * Serves the screens of both tie-ins with one component, set up by its public fields. Line picks
 * the manager that supplies times and prices, and it also decides which kind of report a button
 * sends. OnStart fills the texts once, and the button handlers then open, close or leave for the
 * shop.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A tab, info screen or pop-up of a tie-in. Its template names the line and binds the buttons that it has.</summary>
public sealed class TieInScreen : Component
{
    private const int ReportEvents = 5;

    public OverallActivityType Line;

    /// <summary>The panel that this is; none for a tab.</summary>
    public GameState State = GameState.NONE;

    /// <summary>Showing it ends the day's red point.</summary>
    public bool EndsRedPoint;
    /// <summary>
    /// Each of these texts is optional: OnStart skips those that the template leaves null.
    /// </summary>
    public Text? TimeText;
    public Text? ActivityTimeText;
    public Text? priceText;
    public Text? sourcePriceText;

    private bool IsTamberlo => Line == OverallActivityType.Tamberlo;

    /// <summary>
    /// Any line other than Tamberlo falls to the entity model's manager, so a third tie-in would
    /// need its own case here.
    /// </summary>
    private TieInManager Manager => IsTamberlo ? TamberloManager.Instance : EntityModelManager.Instance;

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(State);

    public void OnJoinBtnCallBack()
    {
        // Opens the event's page first and closes this panel after it.
        OverallActivityManager.Instance.OpenOverallActivityUI(Line);
        OnCloseBtnCallBack();
        if (IsTamberlo) Report("event_bilvet_event", ThinkingEventKey.event_crane_enter);
        else Report(ActivityAction.ActivityAction_EntityModel_Join, AfReportType.AfReport_Model_EnterPuzzle);
    }

    public void OnSeeMoreBtnCallBack()
    {
        UIManager.Instance.ShowUI(GameState.EntityModelInfoPanel);
        Report(ActivityAction.ActivityAction_EntityModel_SeeKitInfo, AfReportType.AfReport_Model_SwithInfo);
    }

    public void OnBuyBtnCallBack()
    {
        // The purchase tap is reported before the shop opens, so the report counts taps and not
        // completed purchases.
        if (IsTamberlo) Report("event_bilvet_item", ThinkingEventKey.event_crane_purchase);
        else Report(ActivityAction.ActivityAction_EntityModel_GetCouPon, AfReportType.AfReport_Model_GetTicket);
        PellixNativeUtil.Instance?.OpenTaobao(Manager.GetEntityModelUrl());
    }

    protected override void OnStart()
    {
        // Stores the entered flag, which hides the red point until the manager's daily reset sets
        // it back to 0.
        if (EndsRedPoint) Manager.SetIsEnterModelInfoKey();
        if (TimeText != null) TimeText.Text = Manager.GetLeftTimeStr();
        if (ActivityTimeText != null) ActivityTimeText.Text = Texts.Get(TextId.TimeLeft) + Manager.GetLeftTimeStr();
        if (priceText != null) priceText.Text = Manager.GetOffPrice();
        if (sourcePriceText != null) sourcePriceText.Text = Manager.GetSourcePrice();
    }

    /// <summary>
    /// The argument types choose between the two overloads: this one takes an attribution name and
    /// an event key, the other an activity action and a report type.
    /// </summary>
    private static void Report(string attribution, ThinkingEventKey key)
    {
        OstrelMgr.Instance.SendAfData(attribution, "1");
        ThinkingMgr.Instance.Dispatch(key, 1);
    }

    private static void Report(ActivityAction action, AfReportType type)
    {
        OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_Main, "", action, ReportEvents);
        OstrelMgr.Instance.SendDataByType(type);
    }
}

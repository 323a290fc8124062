/*
 * Shows the achievements of one tab in a recycling list and keeps that list current. Init may
 * choose the tab and a target before OnStart subscribes to the manager, opens the tab and scrolls
 * to the target. Every switch of tab goes through OpenTab, which redraws and then starts the
 * server traffic of that tab.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Progress;

/// <summary>The tab screen with the pins of the cities and the medals.</summary>
public sealed class AchievementPanel : DataPanelBase
{
    private const float ReportPause = 0.2f;
    private const float GuideDelay = 0.1f;

    public RecyclingList List = null!;
    public BottomPanel BottomBtnLayout = null!;
    public SceneObject TabRow = null!;
    public SceneObject ProgressRow = null!;
    public SceneObject CardRow = null!;
    public SceneObject WideCardRow = null!;
    public SceneObject EmptyRow = null!;

    private AchievementType tab = AchievementType.City;
    private int targetId;

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public override void Init(object? data)
    {
        // Data of another kind leaves the city tab and target 0 in place.
        if (data is not AchievementPanelInfo info) return;
        tab = info.AchievementType == AchievementEnterType.Sys ? AchievementType.System : AchievementType.City;
        targetId = info.AchievementId;
    }

    public override void Reset()
    {
    }

    public void OpenTab(AchievementType type)
    {
        tab = type;
        UpdateListView();
        // The answer to this request comes back through SelectionAnswered, which builds the list
        // again; the city tab reports its unsent achievements instead.
        if (type == AchievementType.System) Manager.RequestSelectAchievement();
        else StartRoutine(SendUnsendAchieveData());
    }

    protected override void OnStart()
    {
        this.Listen(Manager.RewardClaimed, UpdateListView);
        this.Listen(Manager.Refreshed, List.Redraw);
        this.Listen(Manager.SelectionAnswered, _ => UpdateListView());
        this.Listen(LanguageManager.LanguageChanged, List.Redraw);
        OpenTab(tab);
        // OpenTab has to fill the list before it can move. A target that is not in this tab gives
        // row 0, the top.
        List.MoveTo(new AchievementRows(this, tab).RowOf(targetId));
        UIManager.Instance.ShowAntiAddictionAndPhoneLoginUI();
        CallLater(OfferGuide, GuideDelay);
    }

    private static IEnumerator SendUnsendAchieveData()
    {
        foreach (var id in Manager.GetUnSendAchieveDatas())
        {
            // Reports go out one after another: each send is waited for, then a pause of 0.2
            // seconds follows.
            yield return Manager.SendAchieveDataToServer(id);
            yield return Wait.Seconds(ReportPause);
        }
    }

    /// <summary>
    /// AchievementRows collects its ids once, when built, so a changed set needs a new object and
    /// not just a redraw.
    /// </summary>
    private void UpdateListView() => List.Show(new AchievementRows(this, tab));

    private void OfferGuide()
    {
        var due = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.AchievementUI);
        if (due is not (GuideIdType.PageBack1 or GuideIdType.PageBack2)) return;
        HomeGuide.Point(due, 0, BottomBtnLayout.WorldChoseGuideBtnObj,
            () => HomeGuide.ContinueOnWorldChoice(GameState.AchievementPanel, due), HomeGuide.Lowered);
    }
}

/*
 * Shows the day's tasks in two lists, one for level tasks and one for star tasks, and shownKind
 * decides which list is in use. OnStart opens in steps: one item first, then the whole list, then
 * a request whose reply draws everything again and starts the guide. Refresh is the common way to
 * redraw, after a reply, at the end of the countdown and when a battle screen closes. ShowKind
 * sets shownKind together with the visible list and the send-all button, so a change of tab must
 * go through it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The day's tasks, a tab for each kind.</summary>
public sealed class MysteryPanel : DataPanelBase, IReopens
{
    private const float GuideDelay = 0.3f;

    private int shownKind = MysteryLevelHandler.LevelType;
    private bool wasGuided;

    public Text TimeText = null!;
    public Button SendAllBtn = null!;
    public MysteryTab LevelTab = null!;
    public MysteryTab StarTab = null!;
    public MysteryScrollPanel LevelList = null!;
    public MysteryScrollPanel StarList = null!;

    private static MysteryManager Mystery => MysteryManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // The tab is read when the reopener is taken, not when it runs, so the panel comes
            // back on the tab that was shown at that moment.
            var tab = shownKind == MysteryLevelHandler.StarType ? MysteryPanelFromType.Star : MysteryPanelFromType.Level;
            return () => Ui.ShowUIWithInputData(GameState.MysteryPanel, UIGroup.SECOND, tab) != null;
        }
    }

    private MysteryScrollPanel ShownList => shownKind == MysteryLevelHandler.StarType ? StarList : LevelList;

    /// <summary>The tab on which it opens.</summary>
    public override void Init(object? data)
    {
        // Null and Level change nothing, as shownKind starts with the level tasks.
        if (data is MysteryPanelFromType.Star) shownKind = MysteryLevelHandler.StarType;
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        this.Listen(Mystery.BattleClosed, OnReturn);
        this.Listen(MysteryManager.Instance.RedPointChanged, RefreshTabs);

        // The first task takes longest to make.
        this.OpenInSteps(() => ShownList.Show(shownKind, most: 1), ShowTasks, Load);
    }

    private void ShowTasks()
    {
        (shownKind == MysteryLevelHandler.StarType ? StarTab : LevelTab).Toggle.IsOn = true;
        Refresh();
    }

    private static string TimeLeft(long seconds) => Texts.Get(TextId.MysteryNewTasks) + U2TimeUtils.CommonTimeFormat(seconds);

    private void Load() => Mystery.RequestOnMysteryGlobalResData(reply =>
    {
        // The reply can come after the panel is gone, and then nothing on it may be touched.
        if (this == null || !ActivityDialogs.Accept(reply, Close)) return;

        Refresh();
        CallLater(ShowGuide, GuideDelay);
    }, ActivityDialogs.Quiet);

    private void Refresh()
    {
        // The next day's tasks come with its first second.
        if (Mystery.NextTasks is { } end) Countdown.Show(TimeText, end, TimeLeft, onEnded: Load);
        RefreshTabs();
        ShowKind(shownKind);
    }

    private void RefreshTabs()
    {
        LevelTab.Show(MysteryLevelHandler.LevelType);
        StarTab.Show(MysteryLevelHandler.StarType);
    }

    private void ShowKind(int kind)
    {
        // This must come before ShownList is read below, which chooses by shownKind; otherwise
        // star tasks would be drawn into the level list.
        shownKind = kind;
        LevelList.Owner.SetActive(kind == MysteryLevelHandler.LevelType);
        StarList.Owner.SetActive(kind == MysteryLevelHandler.StarType);
        ShownList.Show(kind);
        // Only tasks of the shown kind count: with possible level tasks alone, the button is off
        // on the star tab.
        SendAllBtn.Interactable = Mystery.Tasks.All.Any(task => task.Type == kind && task.IsPossible);
    }

    private void OnLevelTab(bool isOn)
    {
        if (isOn) ShowKind(MysteryLevelHandler.LevelType);
    }

    private void OnStarTab(bool isOn)
    {
        if (isOn) ShowKind(MysteryLevelHandler.StarType);
    }

    private void OnSendAllClick() => Mystery.RequestOnAutoDispatchResData(shownKind, reply =>
    {
        if (this == null) return;

        // This code gets a message of its own, so it is tested before Accept handles the other
        // replies.
        if (reply.Code == NetWorkErrorCode.MYSTERY_NOBODY_FREE) ActivityDialogs.Tell(Texts.Get(TextId.MysteryNobody));
        else if (ActivityDialogs.Accept(reply, Load)) Ui.ShowUIWithInputData(GameState.DispatchAnimationDialog, UIGroup.SECOND, reply.Data);
    });

    /// <summary>After a choice of characters or a result.</summary>
    private void OnReturn()
    {
        Refresh();
        // Only the guide of type All goes on after a return; it moves to the star tab with step 8.
        if (!Mystery.IsMysteryGuideCanShowAndGetType(out var type) || type != MysteryGuideType.All) return;

        // Without somebody for the other kind of tasks, the guide would end where nothing can be done.
        if (Mystery.Tasks.All.Any(task => task is { Type: MysteryLevelHandler.StarType, IsPossible: true }))
            PointToTab(type, StarTab, step: 8);
        else GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.MysteryAll, true, onlyLoadLocal: false);
    }

    private void ShowGuide()
    {
        // Load runs again whenever the countdown ends, so the flag keeps the guide from starting
        // twice. It is set only when a guide can be shown, which leaves a later Load its chance.
        if (wasGuided || !Mystery.IsMysteryGuideCanShowAndGetType(out var type)) return;

        wasGuided = true;
        PointToTab(type, type == MysteryGuideType.Star ? StarTab : LevelTab, step: 3);
    }

    private void PointToTab(MysteryGuideType type, MysteryTab tab, int step) =>
        Mystery.ShowMysteryGuideDialog(type, step, default, false, tab.Owner, () =>
        {
            if (this == null) return;

            tab.Toggle.IsOn = true;
            // Step 3 goes on to 4 and step 8 to 9. PointToTask looks up ShownList only after the
            // delay, when the tab has been switched.
            CallLater(() => PointToTask(type, step == 8 ? 9 : 4), GuideDelay);
        });

    /// <summary>The first task for which somebody is free.</summary>
    private void PointToTask(MysteryGuideType type, int step)
    {
        var item = ShownList.Items.Find(item => item.Task is { IsPossible: true });
        if (item != null) Mystery.ShowMysteryGuideDialog(type, step, default, false, item.DispatchBtn, item.OnDispatchClick);
    }

    private void OnShopClick()
    {
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.MysteryToken);
        HomeUi.Close(GameState.DailyTaskPanel);
        Close();
    }

    private void OnHelpClick() => Ui.ShowUI(GameState.MysteryInfoPanel, UIGroup.SECOND);

    private void Close()
    {
        // While the forced guide is open the panel stays, and PanelClosed is not raised either.
        if (Ui.IsOpenPanel(GameState.GuideForcePanel)) return;

        HomeUi.Close(GameState.MysteryPanel);
        Mystery.PanelClosed.Raise();
    }
}

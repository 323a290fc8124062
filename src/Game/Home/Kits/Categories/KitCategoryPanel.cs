using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>The kits tab: a shelf of recommended kits above one card for each category.</summary>
public sealed class KitCategoryPanel : Component, IReopens
{
    private const int MostRecommended = 18;
    private const int CardsInSight = 3;
    private const float SecondsToRequest = 0.1f;

    public Text CollectText = null!;
    public SceneObject RecommendKitObj = null!;
    public SceneObject Recommended = null!;
    public ScrollView KitScrollView = null!;
    public BottomPanel BottomBtnLayout = null!;

    private readonly Dictionary<Kit, KitItem> recommendKitDic = [];
    private readonly Queue<Kit> kitsWithoutCard = [];
    private bool isStart;
    private bool isReturn;
    private bool isKitBackGuideDue;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    Func<bool> IReopens.Reopener => () => FindOrOpen() != null;

    private KitCategoryGuides Guides => Get<KitCategoryGuides>()!;

    private ScrollMemory Memory => new("brenValeCategoryPanelScrollPos", KitScrollView);

    /// <summary>The open screen, or else a new one that is scrolled to where the player has left it.</summary>
    public static KitCategoryPanel? FindOrOpen()
    {
        if (HomeUi.Find<KitCategoryPanel>(GameState.KitCategoryPanel).OrNone() is { } open) return open;
        var opened = HomeUi.Open<KitCategoryPanel>(GameState.KitCategoryPanel);
        opened.OrNone()?.isReturn = true;
        return opened;
    }

    /// <summary>Goes on with the guide that has led back from the kit list.</summary>
    public void ContinueKitBackGuide()
    {
        isKitBackGuideDue = true;
        if (isStart) Guides.ShowKitBackGuide();
    }

    /// <summary>The player has come back from the kit list or from a kit.</summary>
    public void CloseFromKitUi()
    {
        if (!isStart) return;
        Guides.TryShowGuide();
        foreach (var card in recommendKitDic.Values) card.Refresh();
    }

    public void OnSearchBtnClickBack() => OpenFinder(GameState.SearchKitPanel, KitFinder.Search);

    public void OnPlayBtnClickBack() => OpenFinder(GameState.RecentPlayPanel, KitFinder.RecentPlay);

    // The category cards count the themes when they start, which may be before this screen does.
    protected override void OnCreated()
    {
        Player.RefreshThemeData();
        this.Listen(LanguageManager.LanguageChanged, ShowCount);
        this.Listen(UIManager.PanelHidden, (_, closed) =>
        {
            if (closed is GameState.KitUI or GameState.KitInfoPanel) CloseFromKitUi();
        });
    }

    protected override void OnStart()
    {
        isStart = true;
        HomeUi.Close(GameState.MyWorld, GameState.MainUI, GameState.ArenaPanel, GameState.AchievementPanel);
        InitRecommendKitInfo();
        CallLater(RankListTop1DataManager.Instance.RequestActRankListTop1ReqData, SecondsToRequest);
        BottomBtnLayout.ControlMyWorldStateByUIState(GameState.KitCategoryPanel);
        ShowCount();
        if (isReturn) Memory.Restore();
        UIManager.Instance.ShowAntiAddictionAndPhoneLoginUI();
        if (isKitBackGuideDue) Guides.ShowKitBackGuide();
        else Guides.TryShowGuide();
    }

    // Making the whole shelf at once would cost more than a frame.
    protected override void OnFrame() => AddNextCard();

    protected override void OnDisabled()
    {
        if (isStart) Memory.Save();
    }

    private static void OpenFinder(GameState state, KitFinder finder)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.theme_click, (int)finder, 1);
        UIManager.Instance.ShowUI(state, UIGroup.SECOND);
    }

    private void ShowCount() => CollectText.Text = Texts.Labelled(TextId.KitsFinished, KitProgress.Of(Player.ThemeDataDic.Values));

    private void InitRecommendKitInfo()
    {
        var kits = Player.RecommendTheme.Take(MostRecommended).Select(theme => theme.KitId).Where(Player.KitDataDic.ContainsKey);
        foreach (var kit in kits.Distinct()) kitsWithoutCard.Enqueue(kit);
        Recommended.SetActive(kitsWithoutCard.Count > 0);
        Painter.Current.HideFrames(Math.Min(CardsInSight, kitsWithoutCard.Count) - 1);
    }

    private void AddNextCard()
    {
        if (!kitsWithoutCard.TryDequeue(out var kit)) return;

        var card = KitItem.TemplateOf(ActivityKits.IsRecommendedAsActivity(kit)).Copy(RecommendKitObj).Get<KitItem>()!;
        card.SetKitName(kit);
        recommendKitDic[kit] = card;
    }
}

/*
 * Switches between the tab screens and keeps the marked tab, the lock and the red dots up to date.
 * A click on an ordinary tab runs through SwitchTo, which closes the other tab screens, shows or
 * hides the player's world and then opens the screen; achievements open by a call of their own.
 * OnStart paints the bar first, then subscribes to the managers whose news changes the dots, and
 * adds the guides to the same object. The dots of four tabs refresh together, while Explore has
 * its own refresh because its dot also depends on the lock.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>The five tabs at the foot of a home screen. Each tab screen carries a bar of its own, which marks that screen's tab.</summary>
public sealed class BottomPanel : Component
{
    // When several tab screens are open, the first of these counts.
    private static readonly GameState[] bottomStatesList =
        [GameState.WorldChoicePanel, GameState.KitCategoryPanel, GameState.AchievementPanel, GameState.ExplorePanel, GameState.MyWorld];

    public BottomTab MainPageBtn = null!;
    public BottomTab KitBtn = null!;
    public BottomTab MyWorldBtn = null!;
    public BottomTab ExploreBtn = null!;
    public BottomTab AchievementBtn = null!;
    public SceneObject WorldChoseGuideBtnObj = null!;
    public SceneObject MyWorldGuideObj = null!;
    public SceneObject ExploreBtnGuideObj = null!;
    public Color OnSelectColor;

    /// <summary>
    /// Set at the start of OnStart, so that OnEnabled does nothing the first time.
    /// </summary>
    private bool hasStarted;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsExploreUnlocked => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Explore);

    /// <summary>The position of a tab screen's tab from the left; -1 for other screens.</summary>
    public static int GetIndexByUI(GameState state) => state switch
    {
        GameState.WorldChoicePanel => 0,
        GameState.KitCategoryPanel => 1,
        GameState.MyWorld => 2,
        GameState.ExplorePanel => 3,
        GameState.AchievementPanel => 4,
        _ => -1,
    };

    /// <summary>
    /// With no tab screen open, the result is the manager's current state, which can be a screen
    /// without a tab; GetIndexByUI then gives -1.
    /// </summary>
    public GameState GetCurrentState() => bottomStatesList.FirstOrDefault(Ui.IsShown, Ui.GetCurrentState());

    public void OnClickMainPage() => SwitchTo(GameState.WorldChoicePanel);

    public void OnClickKit() => SwitchTo(GameState.KitCategoryPanel);

    public void OnClickMyWorldBtn() => SwitchTo(GameState.MyWorld);

    /// <summary>
    /// The guide goes on only if the screen was opened and carries a MyWorldPanel; otherwise the
    /// call ends after the switch.
    /// </summary>
    public void OnClickMyWorldBtnWithGuideType(GuideIdType type) =>
        SwitchTo(GameState.MyWorld).OrNone()?.Get<MyWorldPanel>().OrNone()?.HandleFromGuideType(type);

    public void OnClickExplore()
    {
        if (IsExploreUnlocked) SwitchTo(GameState.ExplorePanel);
        else HomeUi.Tell(Texts.Get(TextId.ExploreLocked));
    }

    /// <summary>
    /// Repeats the closing steps of SwitchTo, because the manager's own method opens this screen
    /// instead of ShowUI.
    /// </summary>
    public void OnClickAchievementBtn()
    {
        HideOtherPage(GameState.AchievementPanel);
        HideMyWorld();
        Ui.ShowAchievementByEnterType();
    }

    /// <summary>Closes every tab screen but one, and the kit detail screen.</summary>
    public void HideOtherPage(GameState state)
    {
        if (state != GameState.AchievementPanel && U2Utils.CheckCurrDeviceIsPad()) Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        HomeUi.Close([.. bottomStatesList.Where(other => other != state), GameState.KitInfoPanel]);
    }

    /// <summary>
    /// The player's world is shown by PlayerWorldManager, apart from the tab's screen, so each
    /// switch has to set it as well.
    /// </summary>
    public void ControlMyWorldStateByUIState(GameState state)
    {
        if (state == GameState.MyWorld) ShowMyWorld();
        else HideMyWorld();
    }

    public void ShowMyWorld() => PlayerWorldManager.Instance.ShowPlayerWorld();

    public void HideMyWorld() => PlayerWorldManager.Instance.HidePlayerWorld();

    public void RefreshInfo()
    {
        // Only a current screen that has a tab closes the others. If something else is current,
        // such as the settings, the tab screens stay open and GetCurrentState picks the first of
        // them in its list.
        if (GetIndexByUI(Ui.GetCurrentState()) >= 0) HideOtherPage(Ui.GetCurrentState());
        var state = GetCurrentState();
        if (GetIndexByUI(state) is var index and >= 0)
        {
            // The order must match GetIndexByUI: MyWorld gives 2, which is MyWorldBtn here. It
            // differs from the order of bottomStatesList, so an index into that list would not
            // fit.
            BottomTab[] tabs = [MainPageBtn, KitBtn, MyWorldBtn, ExploreBtn, AchievementBtn];
            tabs[index].Select(OnSelectColor);
            ControlMyWorldStateByUIState(state);
        }

        // Comes after Select, since ShowRedDot leaves the dot off on the tab that is marked by
        // then.
        RefreshRedDotVisible();
    }

    public void RefreshRedDotVisible()
    {
        RefreshAchievementRedDotVisible();
        RefreshVersionUpdate();
        MyWorldBtn.ShowRedDot(DailyTaskManager.Instance.CanShowRedPoint());
        MainPageBtn.ShowRedDot(SecondWorldManager.Instance.IsHaveGiftReward(-1));
    }

    public void RefreshAchievementRedDotVisible() => AchievementBtn.ShowRedDot(
        AchievementDataManager.Instance.IsHaveCityAchieveReward() || AchievementDataManager.Instance.IsHaveSysAchieveReward());

    /// <summary>Refreshes the red dot of the kits.</summary>
    public void RefreshVersionUpdate() => KitBtn.ShowRedDot(
        TamberloManager.Instance.IsShowThemeRedDot() || CharacterSublimationManager.Instance.IsRedDotByAllKit(), isPrize: false);

    public void RefreshExploreLockStatus() => ExploreBtn.SetLocked(!IsExploreUnlocked);

    /// <summary>
    /// A waiting prize also counts as needed, so it shows the dot by itself. A red point of the
    /// mystery alone gives isPrize false and isNeeded true: the dot shows, but not as a prize.
    /// While Explore is locked, neither shows it.
    /// </summary>
    public void RefreshExploreRedPoint()
    {
        var isPrize = CivilizationTreeManager.Instance.IsPrizeWaiting || TowerDataManager.Instance.IsShowTowerRedPoint()
            || ArenaEntry.IsPrizeWaiting;
        var isNeeded = isPrize || CivilizationTreeManager.Instance.IsRedPoint() || MysteryManager.Instance.IsRedPoint()
            || ArenaEntry.HasRedPoint(needsOpenArena: false);
        ExploreBtn.ShowRedDot(IsExploreUnlocked && isNeeded, isPrize);
    }

    protected override void OnEnabled()
    {
        // A screen is enabled before it is listed as open, so this only concerns bars that were put aside.
        if (!hasStarted) return;
        // The world may have been left visible while this bar was disabled, so it is hidden unless
        // its screen is open.
        if (!Ui.IsShown(GameState.MyWorld)) HideMyWorld();
        RefreshAchievementRedDotVisible();
    }

    protected override void OnStart()
    {
        hasStarted = true;
        RefreshExploreLockStatus();
        RefreshExploreRedPoint();
        RefreshInfo();
        Subscribe();
        // BottomPanelGuides looks for the bar on its own object, so it must be added to this one.
        Owner.Add<BottomPanelGuides>();
        PlayerDataManager.Instance.TryRefreshGoodsDataFromServer();
    }

    protected override void OnPause(bool isPaused)
    {
        // Coming back from a pause asks the server for the goods again, as the start does.
        if (!isPaused) PlayerDataManager.Instance.TryRefreshGoodsDataFromServer();
    }

    /// <summary>
    /// Returns what ShowUI gives for the screen, which may be null, so callers that go on with it
    /// have to check.
    /// </summary>
    private SceneObject? SwitchTo(GameState state)
    {
        HideOtherPage(state);
        ControlMyWorldStateByUIState(state);
        return Ui.ShowUI(state);
    }

    private void Subscribe()
    {
        this.Listen(AchievementDataManager.Instance.RewardClaimed, RefreshRedDotVisible);
        this.Listen(TamberloManager.Instance.RedPointChanged, RefreshVersionUpdate);
        // There is no game manager when a panel runs alone, as after GameStart.PrepareAlone; the
        // other subscriptions work without it.
        if (GameManager.Instance != null)
        {
            var game = GameManager.Instance;
            this.Listen(game.VersionChecked, RefreshVersionUpdate);
            this.Listen(game.UpdateMainRedDot, RefreshRedDotVisible);
        }

        this.Listen(DailyTaskManager.Instance.RedPointChanged, RefreshRedDotVisible);
        this.Listen(MysteryManager.Instance.RedPointChanged, RefreshExploreRedPoint);
        this.Listen(CivilizationTreeManager.Instance.RedPointChanged, RefreshExploreRedPoint);
        // These events carry arguments that the refresh has no use for, so lambdas drop them.
        this.Listen(CharacterDataManager.Instance.UnlockChanged, _ => RefreshRedDotVisible());
        this.Listen(CharacterDataManager.Instance.PiecesChanged, (_, _) => RefreshRedDotVisible());
        this.Listen(CharacterDataManager.Instance.InfoRewardChanged, _ => RefreshRedDotVisible());
        this.Listen(CharacterStarLevelManager.Instance.CharactersAnswered, reply =>
        {
            // A failed reply leaves the dot as it was.
            if (reply.IsOk) RefreshAchievementRedDotVisible();
        });
        // A request from the tower takes the same way as a click, so the lock holds for it too.
        this.Listen(TowerDataManager.Instance.ExploreWanted, OnClickExplore);
        this.Listen(TowerDataManager.Instance.EntranceChanged, RefreshExploreRedPoint);
        this.Listen(ArenaManager.Instance.TicketsChanged, RefreshExploreRedPoint);
    }
}

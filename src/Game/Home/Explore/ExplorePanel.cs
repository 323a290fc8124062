/*
 * Drives the four entrances of the explore tab. OnStart subscribes to the managers' events and
 * then draws everything once, so later changes redraw only the entrance concerned, while a
 * language change redraws all four through RefreshPlaces. Each click handler asks its manager
 * afresh instead of relying on what was drawn, and either opens the feature or tells the
 * condition. ExploreGuides uses the same handlers for its guide steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>The explore tab: the ways into the tower, the mystery dispatch, the garden and the arena.</summary>
public sealed class ExplorePanel : Component
{
    public PlaceButton Tower = null!;
    public PlaceButton Mystery = null!;
    public PlaceButton Garden = null!;
    public PlaceButton Arena = null!;

    /// <summary>The guide that the opener hands over, set before the screen starts.</summary>
    public GuideIdType FromGuideIdType;

    private static UIManager Ui => UIManager.Instance;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static CivilizationTreeManager Tree => CivilizationTreeManager.Instance;

    /// <summary>
    /// Built anew on each read, so it follows the current language.
    /// </summary>
    private static string GardenCondition => Texts.Get(
        TextId.ExploreGardenLocked, Texts.Get(TextId.Garden), GuideHelper.Instance.GetUnlockNeedNum(FunctionIdType.CivilizationTree));

    public void HandleFromGuide(GuideIdType type) => FromGuideIdType = type;

    public void OnClickTowerBtn()
    {
        if (Towers.IsFunctionUnlock()) Towers.OpenSelectScreen();
        else HomeUi.Tell(Towers.EntranceCondition);
    }

    public void OnClickMysteryBtn() => JumpToMystery(MysteryPanelFromType.Level);

    public void JumpToMystery(MysteryPanelFromType from)
    {
        var state = MysteryManager.Instance.GetMysteryOpenState();
        // Only OPEN enters; any other state, a client that is too old included, gets a dialog with
        // its condition.
        if (state == MysteryOpenState.OPEN) Ui.ShowUIWithInputData(GameState.MysteryPanel, UIGroup.SECOND, from);
        else HomeUi.Tell(MysteryManager.Instance.GetOpenConditionDesc(state));
    }

    public void OnClickGardenBtn()
    {
        if (Tree.IsActivated(Kit.None)) Ui.ShowCivilizationTree();
        else HomeUi.Tell(GardenCondition);
    }

    public void OnClickArenaBtn() => ArenaEntry.EnterFromExplore();

    public void RefreshMysteryLockState()
    {
        var state = MysteryManager.Instance.GetMysteryOpenState();
        // A client that is too old still sees the place unlocked. ShowWay drops the condition for
        // an open place, so the player learns the reason on tapping, from JumpToMystery.
        var isOpen = state is MysteryOpenState.OPEN or MysteryOpenState.CLIENT_VERSION_ISTOOLOW;
        Mystery.ShowWay(isOpen, MysteryManager.Instance.GetOpenConditionDesc(state));
    }

    public void RefreshMysteryRedPoint() => Mystery.RedDot.Show(MysteryManager.Instance.IsRedPoint(), isPrize: false);

    public void RefreshCivilizationTreeLockState()
    {
        Garden.ShowWay(Tree.IsActivated(Kit.None), GardenCondition);
        Garden.RedDot.Show(Tree.IsRedPoint(), Tree.IsPrizeWaiting);
        Garden.Title.Text = Texts.Get(Tree.IsGreenhouse ? TextId.Greenhouse : TextId.Garden);
    }

    public void RefreshArenaLockState()
    {
        var state = ArenaManager.Instance.IsOpen();
        Arena.ShowWay(state is ArenaOpenState.OPEN or ArenaOpenState.CLIENT_VERSION_ISTOOLOW, ArenaEntry.Condition);
        // Runs on every refresh that finds the arena open, language changes included, so the
        // report can be made repeatedly.
        if (state == ArenaOpenState.OPEN) ArenaManager.Instance.ReportArenaOpen();
    }

    public void RefreshArenaRedPoint() => Arena.RedDot.Show(ArenaEntry.HasRedPoint(needsOpenArena: true), ArenaEntry.IsPrizeWaiting);

    public void RefreshTowerInfo()
    {
        Tower.ShowWay(Towers.IsFunctionUnlock(), Towers.EntranceCondition);
        Tower.New.SetActive(Towers.IsFunctionUnlock() && Towers.IsShowNewIcon());
        Tower.RedDot.Owner.SetActive(Towers.IsShowTowerRedPoint());
        // Must follow ShowWay, which writes the note itself: empty when unlocked, the condition
        // when locked. Called earlier, the poster time would be overwritten.
        if (Towers.IsActivated()) Tower.Note.Text = Towers.GetPosterTime();
    }

    protected override void OnStart()
    {
        this.Listen(MysteryManager.Instance.RedPointChanged, RefreshMysteryRedPoint);
        // Lock, dot and title of the garden are drawn by one method, so a red point change redraws
        // them together.
        this.Listen(CivilizationTreeManager.Instance.RedPointChanged, RefreshCivilizationTreeLockState);
        this.Listen(ArenaManager.Instance.DataRefreshed, RefreshArenaLockState);
        this.Listen(ArenaManager.Instance.TicketsChanged, RefreshArenaRedPoint);
        this.Listen(ArenaManager.Instance.Opened, RefreshArenaLockState);
        this.Listen(Towers.EntranceChanged, RefreshTowerInfo);
        this.Listen(LanguageManager.LanguageChanged, RefreshPlaces);
        RefreshPlaces();
        // RefreshPlaces covers the garden and tower dots but not those of the mystery and the
        // arena, hence these two calls.
        RefreshMysteryRedPoint();
        RefreshArenaRedPoint();
        Ui.ShowAntiAddictionAndPhoneLoginUI();
    }

    private void RefreshPlaces()
    {
        RefreshMysteryLockState();
        RefreshCivilizationTreeLockState();
        RefreshArenaLockState();
        RefreshTowerInfo();
    }
}

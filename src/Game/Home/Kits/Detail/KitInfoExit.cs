/*
 * Decides which screen follows when the kit detail screen is left. Leave tries the possible
 * openers one after another; each To method returns false if it does not apply, or else does the
 * move and returns true, which ends the search. Openers are known by flags and types in the
 * activity managers or by the source state given at construction. If none applies, GoToKitUI picks
 * the store, the characters or a kit list. ForgetOpeners clears the shared flags, so that an old
 * one cannot decide a later exit.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>Leads from the kit detail screen back to where it was opened.</summary>
internal readonly struct KitInfoExit(Kit kit, GameState source)
{
    private static UIManager Ui => UIManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// The category tab is found or opened first, so that the kit list comes up after it. A kit
    /// without data falls back to World_Interest.
    /// </summary>
    public static void ShowKitList(Kit kit)
    {
        Player.SetFromKitInfoToKitUi(true);
        KitCategoryPanel.FindOrOpen().OrNone()?.CloseFromKitUi();
        Ui.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST,
            Player.GetKitDataById(kit)?.classification ?? KitClassification.World_Interest);
    }

    /// <summary>
    /// Forgets the events that have opened a kit, and the screens that have opened a gacha, to which the player has not returned.
    /// An open kit or gacha keeps its own.
    /// </summary>
    public static void ForgetOpeners()
    {
        if (Ui.IsOpenPanel(GameState.KitInfoPanel)) return;
        var (daily, festival) = (DailyGachaManager.Instance, FestivalManager.Instance);
        if (!Ui.IsOpenPanel(GameState.GachaPanel)) GachaManager.Instance.Origin.Forget();
        if (!DailyGachaRoutes.IsOpen) daily.Origin.Forget();
        // These flags belong to the way into a kit, not into a gacha, so they are cleared even
        // while a gacha screen is open.
        GachaManager.Instance.IsOpenFromGacha = daily.IsOpenFromDailyGacha = daily.IsOpenFromTimeGacha = false;
        SevenSignManager.Instance.IsFromSevenSign = AnniversaryManager.Instance.IsOpenFromAnniversary = festival.IsOpenFestival = false;
        OverallActivityManager.Instance.SetKitInfoPanelType(OverallActivityType.None);
    }

    public void Leave()
    {
        // The order decides when several openers are marked: with both an activity tab and a gacha
        // flag set, the tab wins and the gacha flag stays set.
        if (!ToActivityTab() && !ToArena() && !ToGacha() && !ToSevenSign() && !ToScreenBelow() && !ToFestival() && !ToTower()
            && !ToSecondWorld()) GoToKitUI();
        // Cleared only now, because ToActivityTab reads it.
        OverallActivityManager.Instance.SetKitInfoPanelType(OverallActivityType.None);
    }

    public void GoToKitUI()
    {
        // Taken and cleared at once, so the parent counts for this exit only.
        var parent = Ui.KitInfoPanelParentUi;
        Ui.KitInfoPanelParentUi = GameState.NONE;
        HomeUi.Close(GameState.StorePanel, GameState.ArenaPanel, GameState.KitInfoPanel);
        // Leave does not get here with the store or the characters as source, since ToScreenBelow
        // takes those; the source tests for them below serve direct calls.
        if (source == GameState.KitCategoryPanel || parent == GameState.KitCategoryPanel)
        {
            Player.SetFromKitInfoToKitUi(true);
            KitCategoryPanel.FindOrOpen().OrNone()?.CloseFromKitUi();
        }
        else if (source == GameState.StorePanel || parent == GameState.StorePanel) Player.OnGoToShopStore(GoodsType.MysteryToken);
        else if (source == GameState.CharactorsPanel) Ui.ShowCharactorsPanelByEnterType();
        else ShowKitList(kit);
    }

    /// <summary>Reads and clears a flag that an opener has set, and closes the screen if it was set.</summary>
    private static bool CloseIf(ref bool flag)
    {
        if (!flag) return false;
        flag = false;
        Close();
        return true;
    }

    private static void Close() => HomeUi.Close(GameState.KitInfoPanel);

    private static void ShowUnlessOpen(GameState state, object? data = null)
    {
        if (!Ui.IsOpenPanel(state)) Ui.ShowUIWithInputData(state, UIGroup.FIRST, data);
    }

    private static bool ToArena()
    {
        var arena = ArenaManager.Instance;
        if (!arena.arenaPanelOpenToUI) return false;
        if (Ui.IsOpenPanel(GameState.StorePanel)) Close();
        else arena.RequestBattleAreaGloableData();
        arena.arenaPanelOpenToUI = false;
        return true;
    }

    private static bool ToGacha()
    {
        // CloseIf has already cleared the flag and closed the kit screen when a branch is entered,
        // and the first flag set wins. The negated test ends the search when no gacha flag is set;
        // the branches after it deal with the time gacha, running or not.
        var daily = DailyGachaManager.Instance;
        if (CloseIf(ref GachaManager.Instance.IsOpenFromGacha)) Ui.ShowUI(GameState.GachaPanel);
        else if (CloseIf(ref daily.IsOpenFromDailyGacha)) Ui.ShowUI(GameState.DailyGachaPanel);
        else if (!CloseIf(ref daily.IsOpenFromTimeGacha)) return false;
        else if (DailyTimeGachaManager.Instance.IsRunning)
            HomeUi.Open<DailyGachaPanel>(GameState.DailyGachaPanel).OrNone()?.WillJumpToTimeGachaUi();
        else Ui.ShowUI(GameState.DailyTimeGachaPickPanel);
        return true;
    }

    private static bool ToSevenSign()
    {
        if (!CloseIf(ref SevenSignManager.Instance.IsFromSevenSign)) return false;
        ShowUnlessOpen(GameState.SevenSignPanel);
        return true;
    }

    private bool ToActivityTab()
    {
        var hub = OverallActivityManager.Instance;
        var tab = hub.GetKitInfoPanelType();
        if (tab == OverallActivityType.None) return false;
        Close();
        var isOver = hub.GetKitActivityIsOverAllActived(tab);
        if (isOver)
        {
            ShowKitList(kit);
            return true;
        }

        hub.SetToggleChange(tab, false);
        Ui.ShowUI(GameState.OverallActivtyBar);
        return true;
    }

    private bool ToScreenBelow()
    {
        // Only closes the kit screen and opens nothing, so the source screen must still be open
        // beneath it.
        if (source is not (GameState.StorePanel or GameState.ArenaPanel or GameState.CharactorsPanel)) return false;
        if (source == GameState.StorePanel) ArenaManager.Instance.AreanShopShowAction.Raise();
        Close();
        return true;
    }

    private bool ToFestival()
    {
        // The two flags go before the source: a kit opened from the festival screen with the
        // anniversary flag set returns to the anniversary.
        var (anniversary, festival) = (AnniversaryManager.Instance, FestivalManager.Instance);
        if (CloseIf(ref anniversary.IsOpenFromAnniversary))
            anniversary.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary, AnniversaryUIScrollType.DiamondConsume);
        else if (CloseIf(ref festival.IsOpenFestival)) festival.ShowFestivalUIByType(festival.FromFestivalUiType);
        else return Reopen(GameState.FestivalMainPanel, GameState.MyWorld, GameState.FestivalMainPanel, FestivalUIType.Rebate);
        return true;
    }

    private bool ToTower() => Reopen(GameState.TowerMainPanel, GameState.ExplorePanel, GameState.TowerSelectPanel);

    private bool ToSecondWorld()
    {
        if (source != GameState.SecondWorldPanel) return false;
        Close();
        ShowUnlessOpen(GameState.SecondWorldPanel);
        return true;
    }

    /// <summary>
    /// Opens the tab before the panel; for the tower that is ExplorePanel, then TowerSelectPanel.
    /// </summary>
    private bool Reopen(GameState opener, GameState tab, GameState panel, object? data = null)
    {
        if (source != opener) return false;
        Close();
        ShowUnlessOpen(tab);
        ShowUnlessOpen(panel, data);
        return true;
    }
}

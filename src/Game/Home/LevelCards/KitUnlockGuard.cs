/*
 * Decides whether a tap on an unfinished level is taken over instead of going on to the level.
 * TakesOver picks a path by kit type: coin kits go through the limited-purchase check to
 * ShowUnlockKitDialog, while fortune and championships kits can end in UnlockActivityKit. These
 * two methods find the level that is next to unlock and, if another locked one was tapped, name
 * the one to finish first. True means that the player has been shown something and the tap is used
 * up; false lets the tap continue.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Home;

/// <summary>On the kit detail screen, makes the levels of coin, fortune and championships kits open in their order.</summary>
internal static class KitUnlockGuard
{
    private const float CityDelay = 0.2f;

    /// <summary>The limited-purchase feature that this version has, if any.</summary>
    public static ILimitedPurchase? ReleasedOffers => KitActivities.LimitedPurchase;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static FortuneManager Fortune => FortuneManager.Instance;

    public static bool TakesOver(LevelEntry entry)
    {
        if (!LevelEntry.IsOnKitDetail || entry.Data.IsFinish || Player.GetKitDataById(entry.Kit) is not { } kit) return false;
        if (kit.KitType == KitType.Coin) return UnlockCoinKit(entry, kit);
        if (kit.KitType != KitType.Activity) return false;
        // A kit of the current fortune is settled here, so it is never checked against the
        // championships, even when it is not activated.
        if (Fortune.IsKitBelongCurFortune(entry.Kit)) return Fortune.IsKitActivated(entry.Kit) && UnlockFortuneKit(entry);
        return (int)entry.Kit == ChampionshipsManager.Instance.GetLevelKitId() && ChampionshipsManager.Instance.IsActivated(entry.Kit)
            && UnlockActivityKit(entry, Texts.Get(kit.KitNameID), GameState.ChampionshipsExchangePanel);
    }

    private static string NameOf(PuzzleName level) => LanguageManager.Instance.GetInfoByLevelNameID(Player.GetPuzzleNameId(level));

    private static void TellFirst(string kitName, PuzzleName first) =>
        HomeUi.Tell(Texts.Get(TextId.KitFinishFirst, kitName, NameOf(first)), Texts.Get(TextId.KitGotIt));

    private static bool UnlockCoinKit(LevelEntry entry, LevelKitData kit)
    {
        if (ReleasedOffers is not { } offers) return false;
        var isRunning = !offers.GetEndActivityKitId().Contains(entry.Kit) && offers.IsActive();
        // An ordinary coin kit, or a limited one still on sale, follows the level order. Of an
        // ended limited kit, playable levels stay open and the others get the toast.
        if (isRunning || !offers.IsLimitedPurchaseKit(entry.Kit)) return ShowUnlockKitDialog(entry, kit);
        if (entry.IsPlayable) return false;
        HomeUi.Toast(TextId.ActivityEnded);
        return true;
    }

    private static bool ShowUnlockKitDialog(LevelEntry entry, LevelKitData kit)
    {
        var next = kit.LevelIdList.Select(id => (PuzzleName)id)
            .FirstOrDefault(level => !Player.GetFinishStatus(level) && Player.GetPuzzleCityByLevelName(level) != City.None);
        var city = Player.GetPuzzleCityByLevelName(next);
        // The question is about the kit's first unfinished level that has a city, which need not
        // be the one tapped.
        if (FirstWorldLocks.IsLocked(city) && Player.GetFirstUnlockLevelByKit(entry.Kit) != PuzzleName.None)
        {
            var question = Texts.Get(TextId.KitLevelInCity, CityLook.NameOf(city), NameOf(next));
            HomeUi.Ask(question, () => GoToCity(city), yesText: Texts.Get(TextId.CitySetOff), height: 160);
            return true;
        }

        var first = Player.GetFirstUnlockLevelByKitBesidesVip(entry.Kit);
        // With levels A, B and C and only A unlocked, first is B: a tap on B passes, a tap on C
        // names B as the one to finish.
        if (first == PuzzleName.None || first == entry.Level || Player.GetIsUnlockIncludeVip(entry.Level)) return false;
        TellFirst(Texts.Get(kit.KitNameID), first);
        return true;
    }

    private static void GoToCity(City city)
    {
        var page = HomeUi.Open<MainPanel>(GameState.MainUI);
        page.OrNone()?.OpenCityLater(city, CityDelay);
        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PopPreSound();
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        HomeUi.Close(GameState.KitInfoPanel, GameState.KitCategoryPanel);
    }

    private static bool UnlockFortuneKit(LevelEntry entry)
    {
        if (entry.IsPlayable) return false;
        // With a negative index the exchange is not opened; the player is asked to go to the
        // Fortune tab instead.
        if (Fortune.GetSelectAssociatedIndex() >= 0)
            return UnlockActivityKit(entry, Texts.Get(Fortune.GetActivityNameLanguageId()), GameState.FortuneExchangeDialog);
        ActivityLevelRoutes.AskToGo(TextId.FortuneTower, () => ActivityLevelRoutes.OpenBar(OverallActivityType.Fortune));
        return true;
    }

    private static bool UnlockActivityKit(LevelEntry entry, string name, GameState exchange)
    {
        var first = Player.GetFirstUnlockLevelByKit(entry.Kit);
        if (first == PuzzleName.None || entry.IsPlayable) return false;
        if (first == entry.Level) UIManager.Instance.ShowUI(exchange, UIGroup.SECOND);
        else TellFirst(name, first);
        return true;
    }
}

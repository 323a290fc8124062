/*
 * Decides when the store banner, the no-ads offer, the cheat notice and the coins-for-an-ad panel
 * may appear. RegisterPopWindows hands the conditions to PopupWindowManager at start-up. A
 * condition that holds opens its panel as a side effect, so calling one is not a harmless query.
 * The banner also depends on stored dates and a daily counter that CountStartForBanner keeps up to
 * date.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>Conditions of pop-ups over the main screens. Each opens its panel itself and then answers true.</summary>
public static class PlayerPopUps
{
    private const int AdsBeforeOffer = 6;
    private const int BannerAtStart = 2;

    /// <summary>
    /// The numbers are looked up in the rule's ConditionType list, so they have to match the
    /// configuration and can't be renumbered freely.
    /// </summary>
    private enum AdCondition
    {
        LevelsComplete = 1,
        NewLevelsToday = 3,
        PanelsPerDay = 4,
    }

    private static UIManager Ui => UIManager.Instance;

    private static bool SellsVip => VipDataManager.Instance.IsMonthCardOpened();

    extension(PlayerDataManager player)
    {
        public void RegisterPopWindows()
        {
            var popUps = PopupWindowManager.Instance;
            if (!SellsVip) popUps.Offer(GameState.StoreBannerPopPanel, player.TryShowStoreBanner, true);
            popUps.Offer(GameState.AlertBuyAdPanel, player.TryOfferNoAds, true);
            popUps.Offer(GameState.DataExceptionDialog, player.TryShowCheatNotice, true);
            popUps.Offer(GameState.AdRewardReceivePanel, player.TryOfferCoinsForAd, true);
        }

        /// <summary>Opens once a day, but never on the day of the installation.</summary>
        public bool TryShowStoreBanner()
        {
            if (SellsVip || !CNChannelTools.Instance.isSupportRemoveAd() || !ThirdPartDataManager.Instance.IsEnablePayInCN()) return false;
            // CountStartForBanner goes first because it updates the stored dates and counter that
            // the other two tests read.
            if (!CountStartForBanner(player) || player.GetGameStartUpTimes() != BannerAtStart || player.IsBannerPopToday()) return false;

            player.SetBannerPopKey(1);
            return Open(GameState.StoreBannerPopPanel);
        }

        public bool TryOfferNoAds()
        {
            if (player.GetInterstitialAdCount() < AdsBeforeOffer || player.IsShieldInterstitial()) return false;

            Ui.ShowCommonBuy(new CommonBuyData
            {
                BuyItem = PayProductEnum.RemoveAd_Id,
                Title = Texts.Get(TextId.RemoveAdsTitle),
                Desc = Texts.Get(TextId.RemoveAdsDescription),
            });
            // Starts the count again, so the next offer needs another six ads.
            player.ReSetInterstitialAdCount();
            return true;
        }

        // The panel opens only for a flagged player, because && skips Open otherwise.
        public bool TryShowCheatNotice() =>
            AntiCheatingManager.Instance.IsCheatingPlayer && Open(GameState.DataExceptionDialog);

        /// <summary>The gift of coins for an ad, for players who came by an ad and pay by watching them.</summary>
        public bool TryOfferCoinsForAd()
        {
            var ads = AdUserManager.Instance;
            if (CNChannelTools.Instance.IsHardCodeChannel() || ads.GetAdUserType() != AdUserType.IAA) return false;
            if (ads.GetIaaConfigByType(IaaConfigType.AdPop) is not { IsOpen: 1 } rule) return false;

            // Open stands last, so the panel shows only when all limits are met. A missing limit
            // reads as 0: that blocks the offer for NewLevelsToday and PanelsPerDay, but leaves
            // LevelsComplete met by everyone.
            return Limit(AdCondition.NewLevelsToday) >= 1
                && player.GetLevelCompleteCount() >= Limit(AdCondition.LevelsComplete)
                && player.GetDailyFinishNewLevelCount() >= Limit(AdCondition.NewLevelsToday)
                && player.GetDailyPopAdPanelCount() < Limit(AdCondition.PanelsPerDay)
                && Open(GameState.AdRewardReceivePanel);

            // The two lists run in parallel. With types [1, 4] and values [20, 3], PanelsPerDay is
            // found at index 1 and gives 3. A type that isn't listed has index -1, which gives 0.
            int Limit(AdCondition condition) => rule.ConditionVal.ElementAtOrDefault(rule.ConditionType.IndexOf((int)condition));
        }

        /// <summary>Whether an activity may open its panel over the screen that the player sees now.</summary>
        public bool CanShowActivityPanelAboutMainUi()
        {
            // Experienced players get panels over any screen; the tests below hold back only those
            // with fewer levels.
            if (player.GetLevelCompleteCount() >= PlayerDataManager.Show_Activity_Need_Level_Num) return true;

            var state = Ui.GetCurrentState();
            return !Ui.IsShown(GameState.MainUI)
                && !Ui.IsShown(GameState.WorldChoicePanel)
                && state != GameState.NONE
                && (state != GameState.FunctionEnterPanel || Ui.IsShown(GameState.MyWorld));
        }
    }

    /// <summary>
    /// Answers true so that it can end a chain of conditions.
    /// </summary>
    private static bool Open(GameState panel)
    {
        Ui.ShowUI(panel, UIGroup.SECOND);
        return true;
    }

    /// <summary>True when this look-up was counted as one more start of the day.</summary>
    private static bool CountStartForBanner(PlayerDataManager player)
    {
        var now = TimeManager.Now;
        if (player.GetGameSetupTime() is not { } installed)
        {
            player.SetGameSetupTime(now);
            player.SetLastGameStartUpTime(now);
            return false;
        }

        // Returns before any date is written, so a buyer of a gift package leaves the counter
        // untouched.
        if (player.IsBuyGiftPackage() || player.GetLastGameStartUpTime() is not { } last) return false;
        // Example, from a count of 0: the first look-up on a later day only notes the date, the
        // second makes the count 1 and the third makes it 2, which opens the banner. The first
        // look-up of the following day resets the count and the shown mark.
        if (last.Date != installed.Date)
        {
            if (last.Date == now.Date)
            {
                player.AddGameStartUpTimes(1);
                return true;
            }

            player.ResetGameStartUpTimes();
            player.SetBannerPopKey(0);
        }

        player.SetLastGameStartUpTime(now);
        return false;
    }
}

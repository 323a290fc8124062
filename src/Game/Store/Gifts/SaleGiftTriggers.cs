/*
 * Opens a sale gift at the moment of an event, such as missing material, arena wins or a closed
 * ticket dialog. Each trigger hands ShowFirst its type and a test on the gift's activateVar.
 * ShowFirst walks the gifts in priority order and opens the first one that passes the test and
 * that CanShowSaleGiftById allows. The arena trigger can also reset the win count when the cycle
 * of its gift is over. RoleGiftTriggers shares Parameter and MatchesRarity.
 */
using System.Globalization;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The events that open a sale gift at once.</summary>
public static class SaleGiftTriggers
{
    /// <summary>A trigger's parameter that matches every rarity.</summary>
    internal const int AnyRarity = -1;

    extension(SaleGiftManager gifts)
    {
        public void UpLevelWhenMaterialNotEnough(CharacterRarityLevel rarityLevel) =>
            gifts.ShowFirst(SaleGiftActiveType.UpLevel, gift => MatchesRarity(gift, (int)rarityLevel));

        public void UpStarWhenMaterialNotEnough(CharacterRarityLevel rarityLevel) =>
            gifts.ShowFirst(SaleGiftActiveType.UpStar, gift => MatchesRarity(gift, (int)rarityLevel));

        public bool TryShowArenaTotalWinTimesDialog(bool isFromResult)
        {
            // The reset has to come first: ShowFirst reads the showings too, and that read would
            // clear a run-out cycle together with its season.
            if (!isFromResult) gifts.TryResetArenaTotalWinTimes();
            return gifts.ShowFirst(
                SaleGiftActiveType.ArenaTotalWinTimes, gift => ArenaManager.Instance.GetEverySeasonFirstStepWinTimes() >= Parameter(gift));
        }

        /// <summary>Counts a season's wins from 0 again once the cycle of their gift has run out.</summary>
        public void TryResetArenaTotalWinTimes()
        {
            foreach (var gift in gifts.Of(SaleGiftActiveType.ArenaTotalWinTimes))
            {
                gifts.GetSaleGiftShownCount(gift.id, out _, out var hasRunOut, out var season);
                // The season is 0 when the record names none, and then no season's wins are reset.
                if (hasRunOut && season > 0) ArenaManager.Instance.ResetEverySeasonFirstStepWinTimes(season);
            }
        }

        /// <summary>Opens a gift whose ranges, "min_max|min_max", each hold the value at their place.</summary>
        public void OfferWithinRanges(SaleGiftActiveType activateType, List<int> curOwnList) => gifts.ShowFirst(
            activateType,
            gift => gift.activateVar.Split('|') is var ranges && ranges.Length <= curOwnList.Count
                && ranges.Zip(curOwnList).All(pair => Holds(pair.First, pair.Second)));

        public bool IsHaveWanTowerGiftShown() =>
            gifts.Of(SaleGiftActiveType.WanTowerChanllengeFailed).IntersectBy(gifts.GetAllActiveShownGiftIds(), gift => gift.id).Any();

        public void WhenAirTicketBuyDialogClosed()
        {
            if (PlayerKeys.Tickets.Value > 0 || PlayerPurchaseData.Instance.GetPaySumUSDValueByKey() > 0) return;
            // The parameter is the number of a city here, so a gift for a city that is already
            // open is passed over.
            gifts.ShowFirst(SaleGiftActiveType.AirTicketBuyClosed, gift => !PlayerData.IsCityUnlocked((City)Parameter(gift)));
        }

        private IEnumerable<SaleGiftData> Of(SaleGiftActiveType trigger) => gifts.Gifts.Where(gift => gift.activateType == (int)trigger);

        private bool ShowFirst(SaleGiftActiveType trigger, Func<SaleGiftData, bool> matches)
        {
            if (!OfferPacing.AreOffersAllowed) return false;
            foreach (var gift in gifts.Of(trigger).Where(matches))
            {
                // A gift that may not open now makes way for the next one. The id to show can be
                // that of another gift of the same type, so both ids are passed on.
                if (!gifts.CanShowSaleGiftById(gift.id, out var shownId)) continue;
                gifts.ShowSaleGiftDialog(new SaleGiftPanelData { FromConfigId = gift.id, ShowConfigId = shownId });
                return true;
            }

            return false;
        }
    }

    /// <summary>
    /// Text that is no whole number counts as 0: "4|9" gives 4, and an empty text gives 0.
    /// </summary>
    internal static int Parameter(SaleGiftData gift) => Number(gift.activateVar.Split('|')[0]);

    internal static bool MatchesRarity(SaleGiftData gift, int rarity) =>
        Parameter(gift) is var wanted && (wanted == AnyRarity || wanted == rarity);

    /// <summary>
    /// Both bounds are included: "0_2|5_9" accepts the values 1 and 7, but not 3 and 7. A range
    /// without "_" holds only the value 0.
    /// </summary>
    private static bool Holds(string range, int value) =>
        range.Split('_') is [var least, var most, ..] ? Number(least) <= value && value <= Number(most) : value == 0;

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

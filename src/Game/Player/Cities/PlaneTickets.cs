/*
 * Sells, counts and refills the tickets that opening a city spends. LoadTickets has to run first:
 * it settles the day marks in the save and copies the counts to the player, and later changes
 * write copy and key together. A purchase runs from BuyTicketWindow through OnClickBuy to
 * BuyTicket, and the ticket is added only in the CostGoods callback. Purchases and free refills
 * have separate date marks, so they restart independently.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>The plane tickets that open cities: free ones every day, and a few more for diamonds.</summary>
public static class PlaneTickets
{
    private const int DailyTickets = 2;

    extension(PlayerDataManager player)
    {
        // The price rises with each ticket bought today: with a base of 10 and a step of 5, the
        // third ticket, after two purchases, costs 20.
        public int GetCurrentDiamondToTicket() =>
            PlayerDataManager.TickInitialCrystalCount + (player.EveryTimeCountDiamond * player.CurrentBuyTickCount);

        /// <summary>Asks whether to buy a ticket.</summary>
        public void BuyTicketWindow()
        {
            if (TellIfSoldOut(player)) return;

            var most = player.MaxCanBuyTheTicketCount;
            UIManager.Instance.ShowDialog(new(Texts.Get(TextId.TicketBuyQuestion, player.GetCurrentDiamondToTicket(), 1))
            {
                Subtitle = Texts.Get(TextId.TicketsLeftToday, $"{most - player.CurrentBuyTickCount}/{most}"),
                IsQuestion = true,
                OnYes = player.OnClickBuy,
                OnNo = player.OnBuyTicketClickNo,
            });
        }

        public void OnClickBuy() => player.BuyTicket();

        public void OnBuyTicketClickNo() => SaleGiftManager.Instance.WhenAirTicketBuyDialogClosed();

        public void OnCloseDiamond() => SaleGiftManager.Instance.WhenAirTicketBuyDialogClosed();

        public void BuyTicket()
        {
            // Checked again because BuyTicket can be called without the question, and the count
            // may have changed while it was open.
            if (TellIfSoldOut(player)) return;

            var price = player.GetCurrentDiamondToTicket();
            if (!player.CanPay(GoodsType.Diamond, price))
            {
                UIManager.Instance.ShowCommonDialog(CommonDialogEnum.DiamondTip, () => GoToStore(player), player.OnCloseDiamond);
                return;
            }

            var scene = (int)ThinkingDiamondsConsumeScene.Diamond_BuyTicketScene;
            player.CostGoods(GoodsType.Diamond, price, result => AddBoughtTicket(player, result), scene);
        }

        /// <summary>Runs once a minute, and starts a new day for a game that stays open over midnight.</summary>
        public void OnSecondsChange(DateTime now)
        {
            player.RenewAdCoinAllowances();
            if (IsOfEarlierDay(player.LastBuyTickTime, now))
            {
                PlayerKeys.TicketsBought.Value = player.CurrentBuyTickCount = 0;
                player.LastBuyTickTime = Renew(PlayerKeys.TicketPurchasesReset, now);
            }

            // Refills only an empty stock. With one ticket left on a new day the mark stays old,
            // so spending that ticket brings two at the next call.
            if (player.CurrentTheTicketCount != 0 || !IsOfEarlierDay(player.LastUseTickTime, now)) return;

            PlayerKeys.Tickets.Value = player.CurrentTheTicketCount = DailyTickets;
            player.LastUseTickTime = Renew(PlayerKeys.TicketsRefilled, now);
            player.TicketsChanged.Raise(DailyTickets);
            if (UIManager.Instance.IsOpenPanel(GameState.MainUI)) OfferPopUpsAgain();
        }

        /// <summary>Reads the tickets from the save that has just been loaded, and refills them on a new day.</summary>
        internal void LoadTickets()
        {
            // Both resets go to the keys before the counts are copied below, or the player would
            // keep yesterday's numbers.
            if (StartsNewDay(PlayerKeys.TicketPurchasesReset, out player.LastBuyTickTime)) PlayerKeys.TicketsBought.Value = 0;
            // A new day tops up to two but takes none away: 0 or 1 becomes 2, while 5 stays 5.
            if (StartsNewDay(PlayerKeys.TicketsRefilled, out player.LastUseTickTime))
                PlayerKeys.Tickets.Value = Math.Max(PlayerKeys.Tickets.Value, DailyTickets);

            (player.CurrentTheTicketCount, player.CurrentBuyTickCount) = (PlayerKeys.Tickets.Value, PlayerKeys.TicketsBought.Value);
        }
    }

    /// <summary>Renews a mark unless it lies in the future, which blocks the new day until then.</summary>
    private static bool StartsNewDay(StoredDate key, out DateTime? mark)
    {
        // A missing date counts as now, so it is stored without starting a new day.
        var (stored, now) = (key.Value ?? TimeManager.Now, TimeManager.Now);
        mark = stored > now ? stored : Renew(key, now);
        // Compares the date read before the renewal, since a renewed mark is already today's.
        return IsOfEarlierDay(stored, now);
    }

    private static DateTime Renew(StoredDate key, DateTime now)
    {
        key.Set(now);
        return now;
    }

    /// <summary>
    /// Compares calendar days, so 23:59 to 00:01 is a new day; a null mark gives false, so nothing
    /// resets before one is loaded.
    /// </summary>
    private static bool IsOfEarlierDay(DateTime? mark, DateTime now) => mark?.Date < now.Date;

    private static bool TellIfSoldOut(PlayerDataManager player)
    {
        if (player.CurrentBuyTickCount < player.MaxCanBuyTheTicketCount) return false;

        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.TicketsSoldOut)));
        return true;
    }

    private static void AddBoughtTicket(PlayerDataManager player, CostGoodsCallBackData result)
    {
        if (!result.IsPaid) return;

        PlayerKeys.Tickets.Value = ++player.CurrentTheTicketCount;
        PlayerKeys.TicketsBought.Value = ++player.CurrentBuyTickCount;
        player.TicketBought.Raise();
        OfferPopUpsAgain();
        player.TicketsChanged.Raise(player.CurrentTheTicketCount);
    }

    private static void GoToStore(PlayerDataManager player)
    {
        player.OnGoToShopStore(GoodsType.Diamond);
        UIManager.Instance.HideUI(GameState.CityUnlockConfirmDialog);
    }

    private static void OfferPopUpsAgain()
    {
        // Takes back the quiet that opening a city or offering tickets sets for the main screen,
        // before asking for its greeting.
        PopupWindowManager.Instance.SetQuietOnce(GameState.MainUI, false);
        PopupWindowManager.Instance.GreetOn(GameState.MainUI);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Player;

/// <summary>Opens the next city for a plane ticket.</summary>
public static class CityUnlocking
{
    extension(PlayerDataManager player)
    {
        /// <summary>Shows the unlock dialog, or once the dialog that sells tickets; true when it showed something.</summary>
        /// <param name="arguments">False when the server has accepted the unlock already.</param>
        public bool IsShowUnlockAnimation(params object?[]? arguments)
        {
            var isSendUnlockRequest = arguments is not [false, ..];
            if (isSendUnlockRequest && !player.IsRemovePhotoUser) return false;

            var (next, last) = (player.CityGetFirstCanUnlockCity(), player.CityGetLastUnlockCity());
            if (next == last || next == City.None || last == City.None) return false;
            if (player.CurrentTheTicketCount > 0) return player.ShowAnimation(next, last, isSendUnlockRequest);
            if (next == City.Brenvale3D || last == City.Brenvale3D || PlayerKeys.TicketsOffered.Value) return false;

            var dialog = UIManager.Instance.ShowUI(GameState.TicketsRunOuDialog)?.Get<TicketsRunOuDialogPanel>();
            if (dialog != null) dialog.OnClickYesAction = player.BuyTicketWindow;
            PlayerKeys.TicketsOffered.Value = true;
            PopupWindowManager.Instance.SetSpecificPanelLockState(GameState.MainUI, true);
            return true;
        }

        /// <summary>Shows the dialog whose confirmation unlocks a city; true when it was shown.</summary>
        public bool ShowAnimation(City lockCity, City lastUnlockCity, bool isSendUnlockRequest)
        {
            if (player.CurrentTheTicketCount <= 0 || player.CurrentLockCity == City.None || player.RecordUnLastLockCity == City.None)
                return false;

            if (lockCity == City.Brenvale3D || lastUnlockCity == City.Brenvale3D)
            {
                foreach (var city in player.CitiesUpTo(City.Kyoto)) Open(player, city);
                return false;
            }

            if (lockCity == lastUnlockCity || (isSendUnlockRequest && !MayOffer(player, lockCity))) return false;

            // A city that is paid for opens at once: the game may be closed during the celebration.
            if (!isSendUnlockRequest) Unlock(player, lockCity);
            UIManager.Instance.ShowCityUnlock(lockCity, isSendUnlockRequest ? () => Unlock(player, lockCity) : null);
            return true;
        }

        /// <summary>Opens a city that the server has unlocked, and spends the ticket.</summary>
        public void UnlockCityWithTicket(City city) => Unlock(player, city);

        /// <summary>Opens a city and spends its ticket; a kill leaves both or neither.</summary>
        internal void OpenPaidCity(City city) => App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            foreach (var reached in player.CitiesUpTo(city)) player.MarkUnlocked(reached);
            player.SetLastUnlockCityId((int)city);
            player.OnCityUnlockAction.Raise(city);
            PlayerKeys.Tickets.Value = --player.CurrentTheTicketCount;
        });

        /// <summary>Records the newest city and plays its music.</summary>
        public void SetLastUnlockCityId(int cityId)
        {
            PlayerKeys.NewestCity.Value = cityId;
            CityMusic.Sound?.PlaySoundBg(player.GetCurrentMusicPath());
        }
    }

    private static bool MayOffer(PlayerDataManager player, City city)
    {
        var before = player.GetLastCity(city);
        return PlayerKeys.UnlockDialogCity.Value != (int)city
            && player.GetCurrentFinishMeetUnlockingConditions(before) >= player.ConditionCount(before);
    }

    private static void Open(PlayerDataManager player, City city)
    {
        player.MarkUnlockable(city);
        player.MarkUnlocked(city);
    }

    private static void Unlock(PlayerDataManager player, City city)
    {
        player.OpenPaidCity(city);
        PopupWindowManager.Instance.SetSpecificPanelLockState(GameState.MainUI, true);
        player.RefreshTicketCount.Raise(player.CurrentTheTicketCount);
    }
}

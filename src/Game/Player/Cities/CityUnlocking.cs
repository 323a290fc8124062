using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Player;

/// <summary>Opens the next city for a plane ticket.</summary>
public static class CityUnlocking
{
    extension(PlayerDataManager player)
    {
        /// <summary>Opens the next city, which the server has unlocked, and celebrates it; without a ticket it offers some, once.</summary>
        public void OpenNextCity()
        {
            var (next, last) = (player.CityGetFirstCanUnlockCity(), player.CityGetLastUnlockCity());
            if (next == last || next == City.None || last == City.None) return;
            var isModelCity = next == City.Brenvale3D || last == City.Brenvale3D;
            if (player.CurrentTheTicketCount <= 0)
            {
                if (!isModelCity && !PlayerKeys.TicketsOffered.Value) OfferTickets();
                return;
            }

            if (player.CurrentLockCity == City.None || player.RecordUnLastLockCity == City.None) return;
            if (isModelCity)
            {
                foreach (var city in player.CitiesUpTo(City.Kyoto)) Open(player, city);
                return;
            }

            // A city that is paid for opens at once: the game may be closed during the celebration.
            Unlock(player, next);
            UIManager.Instance.ShowCityUnlock(next);
        }

        /// <summary>Opens a city that the server has unlocked, and spends the ticket.</summary>
        public void UnlockCityWithTicket(City city) => Unlock(player, city);

        /// <summary>Opens a city and spends its ticket; a kill leaves both or neither.</summary>
        internal void OpenPaidCity(City city) => App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            foreach (var reached in player.CitiesUpTo(city)) player.MarkUnlocked(reached);
            player.SetLastUnlockCityId((int)city);
            player.CityUnlocked.Raise(city);
            PlayerKeys.Tickets.Value = --player.CurrentTheTicketCount;
        });

        /// <summary>Records the newest city and plays its music.</summary>
        public void SetLastUnlockCityId(int cityId)
        {
            PlayerKeys.NewestCity.Value = cityId;
            CityMusic.Sound?.PlaySoundBg(player.GetCurrentMusicPath());
        }
    }

    private static void OfferTickets()
    {
        UIManager.Instance.ShowUI(GameState.TicketsRunOuDialog);
        PlayerKeys.TicketsOffered.Value = true;
        PopupWindowManager.Instance.SetQuietOnce(GameState.MainUI, true);
    }

    private static void Open(PlayerDataManager player, City city)
    {
        player.MarkUnlockable(city);
        player.MarkUnlocked(city);
    }

    private static void Unlock(PlayerDataManager player, City city)
    {
        player.OpenPaidCity(city);
        PopupWindowManager.Instance.SetQuietOnce(GameState.MainUI, true);
        player.TicketsChanged.Raise(player.CurrentTheTicketCount);
    }
}

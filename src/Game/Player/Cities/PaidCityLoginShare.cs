using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Opens the next city if the server took its photos and the game ended before the reply.</summary>
public sealed class PaidCityLoginShare : ILoginShare
{
    public void Receive(GoodsSynInitSubData state)
    {
        var (player, city) = (PlayerDataManager.Instance, FirstWorldLocks.Next);
        if (!state.paidCityList.Contains((int)city) || player.CurrentTheTicketCount < 1) return;

        player.MarkUnlockable(city);
        player.OpenPaidCity(city);
        FirstWorldLocks.Refresh();
        player.TicketsChanged.Raise(player.CurrentTheTicketCount);
    }
}

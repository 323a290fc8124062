using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Helps up the stair event or climb tower whose board is open, else the first that runs.</summary>
public sealed class ClimbTowerDebugOptions : IDebugOptions
{
    private static StairActivity? Running => App.Current.World.FindComponent<StairBoard>() is { } board
        ? TimedActivities.Of(board.Route)
        : ActivityManagers.All<StairActivity>().Find(activity => activity.IsActivated());

    public void WinStair()
    {
        if (Running is { } activity) ClimbTowerPlayerSetup.WinStair(activity);
    }

    public void AddKeys() => Running?.ChangeUpStairKeyCount(Running.GetConsumeTicketCount() * 10);

    public void AddTickets() => (Running as CardTower)?.ChangeCardVolumeTicket(10);

    /// <summary>The next visit tells again what the ranking pays.</summary>
    public void ForgetTowerRankNotice() => (Running as ReleaseTower)?.HadOpenRankRewardAlert(false);

    /// <summary>Opens a dialog that no screen leads to.</summary>
    public void ExchangeKeys() => UIManager.Instance.ShowUI(GameState.ClimbTowerDiversifiedExChangeKeyDialog, UIGroup.SECOND);

    /// <summary>Opens a dialog that no screen leads to.</summary>
    public void ExchangeCoins() => UIManager.Instance.ShowUI(GameState.ClimbTowerDiversifiedCoinExchangePanel, UIGroup.SECOND);

    /// <summary>Spends all keys.</summary>
    public void RemoveKeys() => Running?.ChangeUpStairKeyCount(-Running.GetHadKeyCount());
}

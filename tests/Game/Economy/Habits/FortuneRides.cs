using Brenvale.Game.Activities.Fortune;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Rides up the fortune tower once for free and once for a video, gets off on a safe floor, and trades the fragments.</summary>
internal sealed class FortuneRides : IHabit
{
    /// <summary>From 0; a bomb on the way costs the whole ride.</summary>
    private const int LastFloor = 10;

    private static FortuneManager Tower => FortuneManager.Instance;

    public void Practise(EconomyGame game)
    {
        game.Note("fortune tower");
        if (!Tower.IsActivated() || Tower.IsFinished()) return;

        if (Tower.GetSelectAssociatedIndex() < 0 || Tower.IsShowChangeKitBtn()) Tower.ChangeKit(Tower.GetSelectAssociatedIndex() + 1);
        if (Tower.GetFreeTickets() > 0)
        {
            Tower.CostFreeTicket(1);
            Ride(game);
        }

        if (Tower.GetCurTokenType() == FortuneTokenType.Video && game.WatchVideo())
        {
            Tower.AddVideoPlayTimes();
            Ride(game);
        }

        while (Tower.ModelHandler.Next is { } model && Tower.ModelHandler.UnlockModel(model.Level))
        {
        }
    }

    private static void Ride(EconomyGame game)
    {
        Tower.TowerStart();
        while (!Tower.IsGotBomb && Tower.GetCurFloorId() < LastFloor && Tower.FloorDrawCard(0).Count > 0)
        {
        }

        Tower.TowerQuit(isGiveUp: false);
        game.Settle();
    }
}


namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Gives a player the one free ticket, however it is closed.</summary>
public sealed class StairFreeTicket : TowerPanel
{
    private void OnTakeClick()
    {
        Close();
        Tower.TakeFreeTicket();
    }
}

namespace Brenvale.Game.Puzzle;

/// <summary>Pays three times the coins for a ticket of the month card.</summary>
internal interface ITicketPayer
{
    /// <param name="spendTicket">Runs when the coins are paid.</param>
    void PayForTicket(Action spendTicket);
}

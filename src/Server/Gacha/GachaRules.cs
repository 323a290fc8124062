namespace Brenvale.Server;

/// <summary>What one gacha decides by: <c>Rules/Gacha.json</c>, or <c>DailyGacha.json</c> for the daily and the time-limited one.</summary>
internal sealed class GachaRules
{
    public DrawRules Draws { get; set; } = new();

    /// <summary>The tickets' goods.</summary>
    public int Ticket { get; set; }

    public int TicketPrice { get; set; } = 20;

    public int FreeDraws { get; set; }

    public int VipFreeDraws { get; set; }

    public List<GachaOffer> Offers { get; set; } = [];

    /// <summary>Coins for each ticket that is left when everything is won.</summary>
    public int CoinsPerLeftTicket { get; set; }

    public int WelcomeTickets { get; set; }

    public int SaleHours { get; set; }

    public int SaleProduct { get; set; }
}

using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Buys a ticket of each draw for coins, once the characters are strong and no model is waiting for the coins.</summary>
internal sealed class CoinDraws : IHabit
{
    /// <summary>Kept for levels, photos and events.</summary>
    private const int CoinsKept = 2000;

    private const int TicketPrice = 3000, StrongLevel = 25, DailyTicket = 1, Wish = 2;

    public void Practise(EconomyGame game)
    {
        game.Note("draw tickets");
        if (game.Characters.Count == 0 || game.Characters.Average(character => character.level) < StrongLevel) return;

        Buy(game, DAILY_GACHA_HUNCH_BUY, DailyTicket);
        Buy(game, GACHA_HUNCH_BUY, Wish);
    }

    private static void Buy(EconomyGame game, int message, int offer)
    {
        if (game.Count(GoodsType.Coin) >= CoinsKept + game.Savings + TicketPrice) game.Tell(message, new GachaBuyReqData(offer));
    }
}

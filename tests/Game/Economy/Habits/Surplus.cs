using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Trades coins, materials and tokens that are left over for what is short, and for tickets of the draws.</summary>
internal sealed class Surplus : IHabit
{
    private const int CoinsKept = 5000, TicketPrice = 3000, Plenty = 15000, DailyTicket = 1, Wish = 2;

    /// <summary>Rows of the item shops, what they cost, and how much of it the player keeps.</summary>
    private static readonly (int Row, GoodsType Goods, int Kept)[] trades =
    [
        (5, GoodsType.Coin, Plenty), (6, GoodsType.Coin, Plenty), (15, GoodsType.Charactor_UpLevel, 1500),
        (16, GoodsType.Charactor_UpStar, 300), (17, GoodsType.PetHomeToken, 2000), (19, GoodsType.Tip, 20),
    ];

    public void Practise(EconomyGame game)
    {
        game.Note("draw tickets");
        Buy(game, DAILY_GACHA_HUNCH_BUY, DailyTicket);
        Buy(game, GACHA_HUNCH_BUY, Wish);
        foreach (var (row, goods, kept) in trades)
        {
            while (game.Count(goods) > kept && game.Tell(BUY_SHOP_MESSAGE, new BuyShopReqData { id = row }))
            {
            }
        }
    }

    /// <summary>One ticket a day, and more while there are plenty of coins.</summary>
    private static void Buy(EconomyGame game, int message, int offer)
    {
        if (game.Count(GoodsType.Coin) < CoinsKept + game.Savings + TicketPrice) return;

        while (game.Tell(message, new GachaBuyReqData(offer)) && game.Count(GoodsType.Coin) > Plenty + game.Savings)
        {
        }
    }
}

/*
 * Plays the player's arena day: battles up to a daily limit, then the rewards, then the shop. The
 * rewards come before the shop, so that they can be spent there on the same day. How often
 * something can be bought is left to the server, whose refusal ends each round of purchases.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Fights some battles, and buys first models and characters, then materials.</summary>
internal sealed class ArenaBattles : IHabit
{
    private const int BattlesADay = 10, PastModelPrice = 200;

    /// <summary>Rows of the shop in the order of preference.</summary>
    private static readonly int[] wishes = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13];

    /// <summary>Rows that are only bought while the goods are short.</summary>
    private static readonly (int Row, GoodsType Goods, int Enough)[] materials =
        [(15, GoodsType.Charactor_UpStar, 400), (14, GoodsType.Charactor_UpLevel, 2000)];

    public void Practise(EconomyGame game)
    {
        game.Note("arena");
        if (!EconomyGame.IsUnlocked(FunctionIdType.Arena)) return;

        for (var battle = 0; battle < BattlesADay; battle++)
        {
            // Without an opponent there is no result to send, so the first refusal ends the day's
            // battles.
            if (!game.Tell(ARENA_MATCH_OPPONENT_MESSAGE, new ArenaMatchRequest(guide: false, game.Habits.HasMonthCard))) break;
            game.Tell(ARENA_BATTLE_RESULT_MESSAGE);
        }

        game.Tell(ARENA_RESULT_RESULT_MESSAGE);
        game.Tell(ARENA_GET_LAST_RANK_REWARD);
        game.Note("arena shop");
        // The exchange leaves more than 200 of the first token and happens only while the second
        // is short: 401 and 199 pass, 400 or 200 do not.
        if (game.Count(GoodsType.BattleAreaToken) > 2 * PastModelPrice && game.Count(GoodsType.BattleAreaToken2) < PastModelPrice)
            game.Tell(ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE, new ArenaTokenExchangeToken2Req(PastModelPrice));
        foreach (var row in wishes)
        {
            // The body is empty because Buy does the work in the condition; the row is bought
            // until the server refuses it.
            while (Buy(game, row))
            {
            }
        }

        foreach (var (row, goods, enough) in materials)
        {
            // The stock is checked before each purchase, so the last one may carry it past the
            // limit, for example from 399.
            while (game.Count(goods) < enough && Buy(game, row))
            {
            }
        }
    }

    private static bool Buy(EconomyGame game, int row) =>
        game.Tell(ARENA_NEW_SHOP_EXCHANGE_MESSAGE, new ArenaRequestShopExchangeReq(row, 0));
}

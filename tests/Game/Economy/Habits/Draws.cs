/*
 * Goes through three draws in turn: the daily gacha, the wishing well and the character lottery.
 * In each, the choice of what to draw for is made before the first draw, and free draws come
 * before paid ones. Diamonds are turned into tickets just before DrawWithTickets spends them by
 * tens. A locked wishing well ends the visit, so the lottery is reached only when both are
 * unlocked.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Draws for free, with tickets, and with diamonds when there are many; claims the gifts of the draws.</summary>
internal sealed class Draws : IHabit
{
    /// <summary>Kept for levels and events.</summary>
    private const int DiamondsKept = 200;

    /// <summary>Rows of the offers: ten tickets cost 160 diamonds.</summary>
    private const int TenDailyTickets = 2, TenWishes = 3, PriceOfTen = 160;

    private const int Gifts = 5;

    public void Practise(EconomyGame game)
    {
        game.Note("daily gacha");
        game.Tell(DAILY_GACHA_FREE_RECEIVE);
        if (game.Ask<DailyTimeGachaConfigData>(DAILY_TIME_GACHA_DATA_CONFIG) is { timeReopenUpList: [_, ..] picks })
        {
            // Prefers a theme the player lacks. Otherwise the choice changes every seven days:
            // with 3 picks, day 15 gives 15 / 7 = 2 and 2 % 3 = 2, the third pick.
            var pick = picks.Find(pick => EconomyGame.Lacks(pick.themeId)) ?? picks[game.Day / 7 % picks.Count];
            game.Tell(DAILY_TIME_GACHA_PICK_ID, new DailyTimePickIdReqData(pick.id));
        }

        Draw(game, DAILY_GACHA_HUNCH_ITEM, game.Habits.HasMonthCard ? DrawType.VipFree : DrawType.Free);
        BuyTen(game, DAILY_GACHA_HUNCH_BUY, TenDailyTickets);
        // Both calls spend the same tickets, so the timed gacha has first claim and the daily one
        // gets what is left.
        DrawWithTickets(game, DAILY_TIME_GACHA_HUNCH_ITEM, GoodsType.DailyGacha_Ticket);
        DrawWithTickets(game, DAILY_GACHA_HUNCH_ITEM, GoodsType.DailyGacha_Ticket);

        game.Note("wishing well");
        if (!EconomyGame.IsUnlocked(FunctionIdType.Gacha)) return;
        // A wish is made only while none is selected. Find gives 0 when no kit is lacking, hence
        // the test for > 0 and the fall back to the first kit.
        if (game.Ask<GachaConfigData>(GACHA_DATA_CONFIG) is { selectId: 0, kitIds: [_, ..] kits })
            game.Tell(GACHA_MAKE_WISH, new MakeWishReqData(kits.Find(EconomyGame.Lacks) is > 0 and var kit ? kit : kits[0]));
        Draw(game, GACHA_HUNCH_ITEM, DrawType.Free);
        BuyTen(game, GACHA_HUNCH_BUY, TenWishes);
        DrawWithTickets(game, GACHA_HUNCH_ITEM, GoodsType.GaCha_Wish_1);
        for (var gift = 1; gift <= Gifts; gift++)
            game.Tell(GACHA_GET_GIFT_REWARD, new GiftRewardReqData(gift, []));
        game.Tell(GACHA_TICKET_EXCHANGE_COIN);

        game.Note("character lottery");
        if (EconomyGame.IsUnlocked(FunctionIdType.CharacterLottery)) TurnFreeCard(game);
    }

    private static void Draw(EconomyGame game, int message, DrawType type)
    {
        // Repeats until a draw is refused, so the number of free draws is not kept here.
        while (game.TellForVideo(message, new HunchItemReqData(type)))
        {
        }
    }

    private static void BuyTen(EconomyGame game, int message, int offer)
    {
        // The test is strict: 360 diamonds buy nothing, 361 do.
        if (game.Count(GoodsType.Diamond) > DiamondsKept + PriceOfTen) game.Tell(message, new GachaBuyReqData(offer));
    }

    private static void DrawWithTickets(EconomyGame game, int message, GoodsType ticket)
    {
        // Fewer than ten tickets stay for another day. The call's result also ends the loop, since
        // a refused draw would leave the count unchanged.
        while (game.Count(ticket) >= 10 && game.Tell(message, new HunchItemReqData(DrawType.Ten)))
        {
        }
    }

    private static void TurnFreeCard(EconomyGame game)
    {
        if (game.Ask<CharLotteryConfigData>(CHAR_LOTTERY_GLOBAL_CONFIG) is not { luckChars: [_, ..] characters } state) return;
        // Only a character with wishes left can be chosen, and an existing wish is kept.
        if (state.wishCharId == 0 && characters.Find(each => each.wishTimes < each.maxWishTimes) is { } wish)
            game.Tell(CHAR_LOTTERY_MAKE_WISH, new CharLotteryMakeWishReqData(wish.charId));
        game.TellForVideo(CHAR_LOTTERY_HUNCH_ITEM, new CharLotteryItemReqData(0, LotteryDrawType.OneFree));
        game.Tell(CHAR_LOTTERY_RESET);
    }
}

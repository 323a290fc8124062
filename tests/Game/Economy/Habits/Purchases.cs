/*
 * Books and settles purchases without a real shop. The month card is renewed by the calendar,
 * while other products come from the habits' table of days.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Buys the month card whenever it has ended, and now and then something else.</summary>
internal sealed class Purchases : IHabit
{
    private const int MonthCard = 9, DaysOfMonthCard = 30;

    public void Practise(EconomyGame game)
    {
        game.Note("purchases");
        // True on days 1, 31, 61 and so on.
        if (game.Habits.HasMonthCard && (game.Day - 1) % DaysOfMonthCard == 0) Buy(game, MonthCard);
        if (game.Habits.Purchases.TryGetValue(game.Day, out var product)) Buy(game, product);
    }

    private static void Buy(EconomyGame game, int product)
    {
        // Day 31 and product 9 give the order "31/9". The product must exist in the table.
        var (order, row) = ($"{game.Day}/{product}", LocalModelManager.Instance.PlayerHierarchy_Product.GetBeanById(product)!);
        // Settlement uses the same order, so it must be booked first.
        if (!game.Tell(RECEIPT_BOOK, new ReceiptData(order, product))) return;

        var diamonds = new GoodsSynInitItem { type = (int)GoodsType.Diamond, values = row.DiamondNum };
        // A product without diamonds is settled with an empty list.
        game.Tell(RECEIPT_SETTLE, new ReceiptSettlement(order, 1, row.DiamondNum > 0 ? [diamonds] : []));
    }
}

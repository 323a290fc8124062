/*
 * Sends characters on the open tasks of both kinds, then spends in the shop. The day's state is
 * asked for once, and without it nothing is sent or bought. The levels are tried before the
 * materials, which wait until every level is owned.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Sends the characters on every task that is open to them, and trades the tokens.</summary>
internal sealed class Expeditions : IHabit
{
    private const int Kinds = 2;
    private static readonly int[] levels = [4511, 4512];
    private static readonly int[] materials = [12, 11];

    public void Practise(EconomyGame game)
    {
        game.Note("expeditions");
        if (game.Ask<MysteryConfigData>(MYSTERY_GLOBAL_CONFIG, new MysteryConfigReqData([1, 2], 0)) is not { } day) return;

        for (var kind = 1; kind <= Kinds; kind++)
        {
            // An unknown kind gives an empty list, and the dispatch is still sent with no tasks.
            var open = day.secretList.Find(list => list.secretId == kind)?.levelDataList.FindAll(task => task.status == 0) ?? [];
            game.Tell(MYSTERY_AUTO_DISPATCH,
                new MysteryAutoDispatchReqData(kind, open.ConvertAll(task => task.id), game.Habits.HasMonthCard ? 1 : 0));
        }

        foreach (var level in levels) game.Tell(SHOP_EXCHANGE_MESSAGE, new ShopExchangeReqData { id = level });
        // Ownership is checked after the exchanges, so a level gained just now counts.
        if (!levels.All(EconomyGame.Owns)) return;
        foreach (var row in materials) game.Tell(BUY_SHOP_MESSAGE, new BuyShopReqData { id = row });
    }
}

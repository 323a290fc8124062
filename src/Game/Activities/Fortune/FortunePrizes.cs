/*
 * Prizes pass through a stored list: Add puts them in, Pay hands them out, and Finish takes off
 * what was handed out. Pay first sends the goods that the server counts in one request. Only when
 * that succeeds does Give apply the prizes kept on the device, so a failed request leaves the list
 * as it was. The callbacks gathered in waiting get the result at the end, and the same field marks
 * a payment as under way.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// What rides and spins have won and the player has not got yet. It is stored together with what won it, so neither a kill nor a failure
/// loses it: the next dialog or login pays it.
/// </summary>
internal static class FortunePrizes
{
    /// <summary>
    /// Not null exactly while a payment is under way, so it serves as both callback list and lock.
    /// </summary>
    private static readonly AppLocal<Action<bool>?> waiting = new();

    private static FortuneManager Tower => FortuneManager.Instance;

    public static bool IsEmpty => FortuneKeys.UnpaidPrizes.Value.Count == 0;

    public static void Add(IEnumerable<KeyValuePair<TurnTableItemType, int>> prizes) =>
        FortuneKeys.UnpaidPrizes.Add(prizes.Select(prize => KeyValuePair.Create((int)prize.Key, prize.Value)));

    /// <summary>Gives the player everything. After a failure it stays stored, and the answer is false.</summary>
    public static void Pay(Action<bool>? onDone = null)
    {
        var isUnderWay = waiting.Value is not null;
        // The empty callback matters: without it a call with no onDone would leave the field null,
        // and the next call would send a second request for the same prizes.
        waiting.Value += onDone ?? (_ => { });
        // A later caller only joins the running payment and hears its result.
        if (isUnderWay) return;

        var prizes = FortuneKeys.UnpaidPrizes.Value;
        // GoodsOf answers null for tickets, silver and heads; OfType drops those, and Give handles
        // them afterwards.
        var goods = prizes.Select(prize => GoodsOf((TurnTableItemType)prize.Key, prize.Value)).OfType<GoodsChangeData>();
        PlayerDataManager.Instance.AddMulGoods(goods, isAdded =>
        {
            if (isAdded) Finish(prizes);
            else End(false);
        }, isClaimedInCallback: true);
    }

    /// <summary>Null for what the server doesn't count.</summary>
    private static GoodsChangeData? GoodsOf(TurnTableItemType prize, int count)
    {
        var (type, scene) = prize switch
        {
            TurnTableItemType.Gold => (GoodsType.Coin, (int)ThinkingCoinsProductScene.Coins_FortuneTurnScene),
            TurnTableItemType.Tips => (GoodsType.Tip, (int)ThinkingTipsProductScene.Tips_FortuneTurnScene),
            TurnTableItemType.NormalCharactor or TurnTableItemType.HerCharactor =>
                (Tower.Character?.GetPieceGoodsType(FormOf(prize)) ?? GoodsType.None, 0),
            _ => (GoodsType.None, 0),
        };
        return type == GoodsType.None ? null : new() { Type = type, ChangeNum = count, Scene = scene };
    }

    private static CharacterForm FormOf(TurnTableItemType type) =>
        type == TurnTableItemType.HerCharactor ? CharacterForm.Second : CharacterForm.First;

    private static void Finish(OrderedDictionary<int, int> prizes)
    {
        foreach (var (type, count) in prizes) Give((TurnTableItemType)type, count);

        // What was won meanwhile stays.
        FortuneKeys.UnpaidPrizes.Add(prizes.Select(prize => KeyValuePair.Create(prize.Key, -prize.Value)));
        // A count of 8 with 5 paid stays as 3. Entries that fall to 0 must go, since IsEmpty
        // counts entries and not amounts.
        FortuneKeys.UnpaidPrizes.Value = new(FortuneKeys.UnpaidPrizes.Value.Where(prize => prize.Value > 0));
        End(true);
    }

    private static void Give(TurnTableItemType type, int count)
    {
        var (characters, id) = (CharacterDataManager.Instance, Tower.CharacterID);
        // Gold and tips have no case here because the server request has already added them.
        switch (type)
        {
            case TurnTableItemType.Ticket:
                Tower.AddFreeTicket(count);
                break;
            case TurnTableItemType.Silver:
                Tower.AddStorage((int)FragmentType.Fortune_Cmn1_SilverCoin, count);
                break;
            case TurnTableItemType.NormalHead:
                characters.ChangeNormalHeadPieceCountBy(id, count);
                break;
            case TurnTableItemType.HerHead:
                characters.ChangeHerHeadPieceCountBy(id, count);
                break;
            case TurnTableItemType.NormalCharactor or TurnTableItemType.HerCharactor:
                characters.ChangeCharacterPieceCountById(id, count);
                break;
        }

        // Compares by the enum's order, so the number given to a new prize type decides whether it
        // raises the signal.
        if (type >= TurnTableItemType.NormalHead) characters.HeadPiecesChanged.Raise(id);
    }

    private static void End(bool isPaid)
    {
        var callbacks = waiting.Value;
        // Cleared before the callbacks run, so a callback that calls Pay starts a new payment
        // instead of joining the finished one.
        waiting.Value = null;
        callbacks.Raise(isPaid);
    }
}

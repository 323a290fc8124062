/*
 * Runs a player's character lottery: a wish picks a character and deals its board, turns uncover
 * cards for diamonds or an ad video, and a reset clears the board for another wish. Wishes are
 * counted by round, but the chosen character and the turned cards are not tied to one. The board
 * is not stored; it is derived from the card table, the character and the turned ids. Goods move
 * through the bill, whose totals go into the reply, while State is only stored by Keep.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's wishes and board during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class Lottery(Player player, Round round)
{
    private const string Name = "lottery";

    private readonly LotteryRules rules = player.Rules.On<LotteryRules>("Lottery");
    private readonly DailyAllowance freeCards = new(player, Name + "/free");
    private readonly Bill bill = new(player);

    public LotteryState State { get; } = player.Note<LotteryState>(Name);

    public List<int> Characters => Character.Numbers(
        player.Tables.Rows<LuckyDraw_LuckyDrawConfig>().Find(row => row.Id == CharLotteryConfigData.Id)?.Characters ?? "");

    /// <summary>Whether the player can get to a free card today, if need be by wishing first.</summary>
    public bool OffersFreeCard => HasFreeCard && (State.Character > 0 || Characters.Exists(HasWishLeft));

    private Dictionary<int, int> Wishes => State.Wishes.Of(round.Number);

    /// <summary>
    /// A free card needs both an untouched board and some of today's allowance left.
    /// </summary>
    private bool HasFreeCard => State.Turned.Count == 0 && freeCards.LeftOf(rules.FreeCards) > 0;

    /// <summary>
    /// Cards with CharacterId 0 belong to every character's board. Without a wish the board is
    /// empty, and so no turn is possible.
    /// </summary>
    private List<LuckyDraw_LuckyDrawPool> Board => player.Tables.Rows<LuckyDraw_LuckyDrawPool>()
        .FindAll(card => State.Character > 0 && (card.CharacterId == 0 || card.CharacterId == State.Character));

    private List<LuckyDraw_LuckyDrawPool> FaceDown => Board.FindAll(card => !State.Turned.Contains(card.Id));

    public void Keep() => player.Keep(Name, State);

    /// <summary>
    /// All checks come before the first change, so a refused wish uses nothing up. A new wish is
    /// possible only after Reset has cleared the present character.
    /// </summary>
    public int Wish(int character)
    {
        if (State.Character > 0) return NetWorkErrorCode.CHAR_LOTTERY_WISHED;
        if (!Characters.Contains(character)) return NetWorkErrorCode.INVALID_PARAM;
        if (!HasWishLeft(character)) return NetWorkErrorCode.CHAR_LOTTERY_MAXWISH;

        Wishes[character] = Wishes.GetValueOrDefault(character) + 1;
        State.Character = character;
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// The count of wishes is left alone, so a reset does not give a wish back.
    /// </summary>
    public Reply<object> Reset()
    {
        (State.Character, State.Turned) = (0, []);
        return Reply();
    }

    public Reply<object> Turn(CharLotteryItemReqData request)
    {
        var (cards, type) = (FaceDown, request.type);
        var isFree = type is LotteryDrawType.OneFree or LotteryDrawType.AllAfterVideo;
        // The index is only checked against the board and echoed in the reply; it does not choose
        // the card, which is drawn at random from those face down.
        if (!Enum.IsDefined(type) || cards.Count == 0 || request.index < 0 || request.index >= Board.Count)
            return Reply(NetWorkErrorCode.INVALID_PARAM, request);
        if (isFree && !HasFreeCard) return Reply(NetWorkErrorCode.CHAR_LOTTERY_NO_FREETIMES, request);
        if (player.Goods.Count(Goods.Diamond) < PriceOf(type)) return Reply(NetWorkErrorCode.CHAR_LOTTERY_NOT_ENOUGH, request);
        // The video is paid for after the other checks, so that a turn refused by them costs
        // nothing.
        if (isFree && !bill.PayForVideo(request.costAds)) return bill.Shortage;

        // The price has to be taken before the cards are added to Turned, because PriceOf counts
        // the turned cards and would return that of the following turn.
        bill.Pay(Goods.Diamond, PriceOf(type));
        if (isFree) freeCards.Use();
        // A single turn narrows the list to one random card; the other types keep all the cards
        // that are face down.
        if (type is LotteryDrawType.OneFree or LotteryDrawType.One) cards = [cards[player.Random.Next(cards.Count)]];
        foreach (var card in cards) bill.Give(card.Goods, card.GoodsNum);
        State.Turned.AddRange(cards.Select(card => card.Id));
        return Reply(NetWorkErrorCode.OK, request, cards.ConvertAll(card => card.Id));
    }

    /// <summary>
    /// Prices, free turns and the board are read at the time of the call, so after a turn they
    /// already describe the next one. Diamonds are left out of the changed items because they have
    /// a field of their own. Without a request the index is -1.
    /// </summary>
    public Reply<object> Reply(int code = NetWorkErrorCode.OK, CharLotteryItemReqData? request = null, List<int>? turned = null) =>
        new(code, new CharLotteryConfigData
        {
            openState = (int)round.State,
            startTime = round.StartTime,
            endTime = round.EndTime,
            luckDiamond = PriceOf(LotteryDrawType.All),
            adsDiamondPrice = PriceOf(LotteryDrawType.AllAfterVideo),
            freeTimes = freeCards.LeftOf(rules.FreeCards),
            adResTime = DailyAllowance.SecondsLeft(player),
            wishCharId = State.Character,
            luckChars = Characters.ConvertAll(id => new CharLotteryCharacterData(id, Wishes.GetValueOrDefault(id), rules.Wishes)),
            luckPoolItems = Board.ConvertAll(card => new CharLotteryItemData(
                card.Id, State.Turned.Contains(card.Id) ? 1 : 0, card.Goods, card.GoodsNum, PriceOf(LotteryDrawType.One))),
            changeItemList = [.. bill.Totals.Where(total => total.itemId != Goods.Diamond)],
            selPoolId = turned ?? [],
            index = request?.index ?? -1,
            type = request?.type ?? default,
            diamond = player.Goods.Count(Goods.Diamond),
            coin = player.Goods.Count(Goods.Coin),
        });

    private bool HasWishLeft(int character) => Wishes.GetValueOrDefault(character) < rules.Wishes;

    private int PriceOf(LotteryDrawType type)
    {
        // Prices go on from the number of turned cards. On a fresh board of 4 cards with a step of
        // 10 they are 10, 20, 30 and 40: One costs 10, All costs 100 * 90 / 100 = 90, and
        // AllAfterVideo leaves out the first card and costs 90 * 90 / 100 = 81. The division
        // rounds down, and a board with no cards left costs 0.
        var prices = Enumerable.Range(State.Turned.Count + 1, FaceDown.Count).Select(number => number * rules.PriceStep);
        return type switch
        {
            LotteryDrawType.One => prices.FirstOrDefault(),
            LotteryDrawType.All => prices.Sum() * rules.AllPercent / 100,
            LotteryDrawType.AllAfterVideo => prices.Skip(1).Sum() * rules.AllPercent / 100,
            _ => 0,
        };
    }
}

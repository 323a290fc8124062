/*
 * Gathers what a request needs to work on one player's festival: the round, the rules, the stored
 * note and a shared bill. The parts for targets, bags, tasks, cards and offers get this object and
 * reach the same state and bill through it. Work changes the note in memory, so Keep must follow
 * or the change is lost. Start opens a round and Settle pays what is left at its end, while
 * Describe turns the current state into a reply.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's festival during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class Festival
{
    public const int Id = 14;
    /// <summary>
    /// Names the stored note and begins the key of the daily counter; another value would no longer
    /// find what is saved.
    /// </summary>
    private const string Name = "festival";

    private readonly FestivalNote note;

    public Festival(Player player, Round round)
    {
        // Player and Round must be set before the parts are created: FestivalBags and
        // FestivalCards read them in their field initialisers.
        Player = player;
        Round = round;
        Rules = FestivalRules.Of(player);
        note = player.Note<FestivalNote>(Name);
        // State belongs to this round alone, whereas Won lies in the note itself and is shared by
        // all rounds.
        State = note.Rounds.Of(round.Number);
        Bill = new(player);
        Targets = new(this);
        Bags = new(this);
        Tasks = new(this);
        Cards = new(this);
        Offers = new(this);
    }

    public Player Player { get; }
    public Round Round { get; }
    public FestivalRules Rules { get; }
    public FestivalState State { get; }
    public List<SpringRewardItemData> Won => note.Won;
    public Bill Bill { get; }
    public FestivalTargets Targets { get; }
    public FestivalBags Bags { get; }
    public FestivalTasks Tasks { get; }
    public FestivalCards Cards { get; }
    public FestivalOffers Offers { get; }

    public SpringEvent_SpringConfig? Config => Player.Tables.Rows<SpringEvent_SpringConfig>().Find(row => row.Id == Id);

    public bool IsFirstTabOpen => Round.IsRunning && Player.Now < FirstTabEnd;

    private DateTimeOffset FirstTabEnd => Player.Days.Midnight(Round.Start, Rules.FirstTabDays);

    /// <summary>
    /// Only a started round is told differently: once the first tab's days are over it counts as
    /// ended, though the round goes on.
    /// </summary>
    private ActivityOpenStateEnum FirstTabState =>
        Round.State == ActivityOpenStateEnum.Started && !IsFirstTabOpen ? ActivityOpenStateEnum.Ended : Round.State;

    /// <summary>
    /// Cards stand outside the check for a running round because they go on paying after it.
    /// </summary>
    private bool HasGift => Cards.HasClaimable
        || (Round.IsRunning && (Targets.Reached(FestivalTaskKind.Login).Count > 0 || Bags.HasClaimable));

    private bool HasReward => Round.IsRunning
        && (Targets.Reached(FestivalTaskKind.Token).Count + Targets.Reached(FestivalTaskKind.Diamond).Count > 0 || Tasks.HasClaimable);

    /// <summary>Whether the festival sells the product, but not now.</summary>
    public static bool IsSoldOut(Player player, int product)
    {
        // Bags and cards are tied to the first tab, but the sale package can be bought as long as
        // the round runs. A missing config row matches no product.
        var festival = new Festival(player, Calendar.RoundOf(player, ActivityOpenStateType.Festival));
        return festival.Bags.IsSoldOut(product) || festival.Cards.IsSoldOut(product) || festival.Offers.IsSoldOut(product)
            || (product == festival.Config?.SalePackage && !festival.Round.IsRunning);
    }

    /// <summary>The rows of a table that a cell of the festival's row names, in that order.</summary>
    public List<T> Rows<T>(string? ids, Func<T, int> idOf)
        where T : LocalBean, new() =>
        [.. StoreGoods.Numbers(ids, '_').SelectMany(id => Player.Tables.Rows<T>().Where(row => idOf(row) == id).Take(1))];

    public void Keep() => Player.Keep(Name, note);

    public void Start()
    {
        State.SpentBefore = Targets.DiamondsEverSpent;
        Tasks.Deal();
        CountDay();
    }

    /// <summary>Counts today among the days on which the player came.</summary>
    public void CountDay()
    {
        const string name = Name + "/day";
        // The counter under today's date lets only the first visit of a day through: three
        // requests today and one tomorrow make two days.
        if (!IsFirstTabOpen || PurchaseCount.Read(Player, name, Player.Today) > 0) return;

        PurchaseCount.Add(Player, name, Player.Today);
        State.Days++;
    }

    /// <summary>Pays what was reached or paid for and not claimed.</summary>
    public void Settle()
    {
        // Id 0 claims all reached targets of a kind. In the loop below, a claimed bag makes the
        // next one open: with a free, a paid and an unpaid bag, two are given and the third ends
        // it.
        foreach (var kind in Enum.GetValues<FestivalTaskKind>()) Targets.Claim(kind, 0);
        while (Bags.Open is { state: SpringGiftState.CanGet } bag) Bags.Claim(bag.id);
        foreach (var task in Tasks.All().Where(task => task.status == FestivalTaskStatus.CanExchange)) Tasks.Claim(task.taskId);
    }

    /// <summary>Gives a reward; what is no goods is remembered for good, so that the game can unlock it at any time.</summary>
    public SpringRewardItemData Give(int source, FestivalRewardType type, int item, int count)
    {
        if (type != FestivalRewardType.Goods) return LastingPrize.Give(Player, Bill, Won, new(source, item, type, count));
        return new(source, GiveGoods(item, count).itemId, type, count);
    }

    /// <summary>Gives goods, or what replaces them, and answers what it gave.</summary>
    public CBagItem GiveGoods(int type, int count)
    {
        // Gained still counts goods that were spent, so using up the first does not bring a
        // second. A replacement comes in its own number, not in the count asked for.
        var isSecond = Player.Goods.Gained(type) > 0 && Rules.Replacements.ContainsKey(type);
        var item = isSecond ? Rules.Replacements[type] : StoreGoods.Item(type, count);
        Bill.Give(item.itemId, item.itemNum);
        return item;
    }

    /// <summary>Completes a reply with the whole state.</summary>
    public T Describe<T>(T data)
        where T : FestivalConfigData
    {
        // Reads the state as it is now, so the request's work must be done before. Without a
        // round, whose number is 0, the first tab's end is told as 0.
        data.id = Id;
        data.openState = Round.State;
        data.startTime = Round.StartTime;
        data.endTime = Round.EndTime;
        (data.oneOpenState, data.oneEndTime) = (FirstTabState, Round.Number > 0 ? FirstTabEnd.ToUnixTimeMilliseconds() : 0);
        (data.totalToken, data.diamondCostTotal) = (Targets.Tokens, Targets.DiamondsSpent);
        data.totalLoginTaskList = Targets.Of(FestivalTaskKind.Login);
        data.totalTokenTaskList = Targets.Of(FestivalTaskKind.Token);
        data.totalConsumeTaskList = Targets.Of(FestivalTaskKind.Diamond);
        (data.springTaskList, data.springGifts, data.giftType) = (Tasks.All(), Bags.All(), Cards.Describe());
        (data.surplusSumList, data.changeItemList, data.wonRewards) = (Offers.Left(), Bill.Totals, Won);
        data.giftRedPoint = HasGift ? 1 : 0;
        // Covers both tabs: a reached token target lights this point but not the gift point.
        data.redPoint = HasGift || HasReward ? 1 : 0;
        return data;
    }
}

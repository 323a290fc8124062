using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The ways into the next jigsaw: a ticket, a video or a free entry of VIP players, coins, or diamonds.</summary>
public abstract partial class PuzzleModelActivity
{
    private const int FreeTickets = 1;
    private const int TicketsWithoutVideos = 3;
    private const int VipTickets = 2;
    internal const int VideosADay = 2;
    internal const int SalesADay = 6;
    private const int CoinsToEnter = 1200;
    private const int CoinsToRetry = 600;

    private readonly StoredInt visits;
    private readonly StoredInt currentModel;
    private readonly StoredText entry;
    private readonly StoredInt tickets;
    private readonly StoredInt vipTickets;
    private readonly StoredInt videosLeft;
    private readonly StoredInt salesLeft;
    private readonly StoredDate lastRefill;
    private readonly AccountLocal<int> arrivingTickets = new();

    private bool HasVipTickets => IsVip && ActivityVipGifts.Instance.IsHadGetVip(rules.Vip);

    public int GetHadTicketCount() => tickets.Value;

    /// <summary>The free entries of VIP players that are left today.</summary>
    public int GetVipTicketNum() => vipTickets.Value;

    /// <summary>The free entries that a VIP player has received today and not seen arrive yet.</summary>
    public int GetPlayVIPfxTicketsCount() => HasVipTickets ? Math.Min(arrivingTickets.Value, vipTickets.Value) : 0;

    public void SetPlayVIPfxTicketsCount(int count) => arrivingTickets.Value = count;

    /// <summary>The tickets that the player sees: VIP players have those of the day, too, once they have taken their gift.</summary>
    public int GetAllTicketCount() => tickets.Value + (HasVipTickets ? vipTickets.Value : 0);

    public int GetVideoPlayCount() => videosLeft.Value;

    /// <summary>The entries for diamonds that are left today.</summary>
    public int GetBuyTicketCount() => salesLeft.Value;

    public int GetCoinEnterLevelCount() => CoinsToEnter;

    /// <summary>The diamonds for the next entry; each one of a day costs more.</summary>
    public int FindConsumeNumber() => Math.Min(10 * (SalesADay - salesLeft.Value + 1), 50);

    /// <summary>True until the player has entered a jigsaw.</summary>
    public bool IsFirstParticipation() => visits.Value == 0;

    /// <summary>The player has no free way into a jigsaw left today.</summary>
    public bool IsTodayActivityIsFinished() => tickets.Value <= 0 && (IsVip ? vipTickets : videosLeft).Value <= 0;

    public EntryPuzzleType GetCurrentEntryPuzzleType() =>
        Enum.TryParse<EntryPuzzleType>(entry.Value, out var type) ? type : EntryPuzzleType.None;

    /// <summary>Chooses how the jigsaw that is started next is paid. It is charged when its screen opens.</summary>
    public void SetCurrentEntryPuzzleType(EntryPuzzleType type) => entry.Value = $"{type}";

    /// <summary>Buys an entry with diamonds; nothing happens during another purchase.</summary>
    public void BuyEntry(Action? onBought = null)
    {
        if (CurrencyVerifyWebRequestManager.Instance.IsSendLoading || salesLeft.Value < 1) return;
        Player.CostGoods(GoodsType.Diamond, FindConsumeNumber(), result =>
        {
            if (!result.IsPaid) return;
            salesLeft.Value--;
            SetCurrentEntryPuzzleType(EntryPuzzleType.DiamondEntryPuzzle);
            App.Current.Get<Settings>().SaveAgainstKill();
            ItemChanged.Raise(ItemType.Ticket);
            onBought?.Invoke();
        }, rules.PaymentScene);
    }

    /// <summary>
    /// The jigsaw to play: the next one of the model that the player has begun. Then come the models that the player has built, those that
    /// can be built, and the rest. None when all are solved.
    /// </summary>
    public JigsawPuzzleEnumName GetJigsawPuzzleLevelId()
    {
        var open = ActivityPuzzleDatasList.Where(group => !group.IsFinished())
            .OrderBy(group => (int)group.LevelsId == currentModel.Value ? 0 : Player.GetFinishStatus(group.LevelsId) ? 1
                : Player.GetIsUnlocked(group.LevelsId) ? 2 : 3)
            .FirstOrDefault();
        currentModel.Value = (int)(open?.LevelsId ?? 0);
        return open?.Next ?? JigsawPuzzleEnumName.None;
    }

    public void FreshTicketByDate() => FreshTicketByDate(TimeManager.Now);

    /// <summary>Gives the entries of a new day.</summary>
    public void FreshTicketByDate(DateTime currentTime)
    {
        if (!IsActivated() || IsFinished() || lastRefill.Last(currentTime)?.Date >= currentTime.Date) return;
        var hasVideos = !CNChannelTools.Instance.IsHardCodeChannel();
        tickets.Value = Math.Max(tickets.Value, hasVideos ? FreeTickets : TicketsWithoutVideos);
        vipTickets.Value = arrivingTickets.Value = IsVip ? VipTickets : 0;
        videosLeft.Value = hasVideos ? VideosADay : 0;
        salesLeft.Value = SalesADay;
        lastRefill.Set(TimeManager.Now);
        ItemChanged.Raise(ItemType.Ticket);
    }

    private void GiveVipTickets() => vipTickets.Value = arrivingTickets.Value = VipTickets;

    /// <summary>Jigsaws of other activities, and those that a model's result screen offers, cost nothing here.</summary>
    private void OnLevelEntered(GameState from, JigsawPuzzleEnumName jigsaw)
    {
        if (!HoldsJigsaw(jigsaw)) return;
        visits.Value++;
        RankListPuzzleModelManager.Instance.OnStartActivityLevel();
        var (type, isFree) = (GetCurrentEntryPuzzleType(), from == GameState.puzzleResultPanel);

        // What was chosen before this jigsaw failed to load is no longer due; what was chosen for another one or paid already stays.
        if (isFree && (type == EntryPuzzleType.DiamondEntryPuzzle || jigsaw != GetJigsawPuzzleLevelId())) return;
        SetCurrentEntryPuzzleType(EntryPuzzleType.None);
        if (!isFree) Charge(type);
    }

    private void Charge(EntryPuzzleType type)
    {
        switch (type)
        {
            case EntryPuzzleType.TicketEntryPuzzle:
                ChangeTicketCount(-1, true);
                break;
            case EntryPuzzleType.VideoEntryPuzzle when IsVip:
                vipTickets.Value = Math.Max(vipTickets.Value - 1, 0);
                break;
            case EntryPuzzleType.VideoEntryPuzzle:
                UseVideo();
                break;
            case EntryPuzzleType.RetryNoEntryPuzzle:
                PayCoins(CoinsToRetry);
                break;
            case EntryPuzzleType.CoinEntryPuzzle:
                PayCoins(CoinsToEnter, () => OstrelMgr.Instance.SendAfData("event_jigsaw_enter_coin", "1"));
                break;
        }
    }

    private void PayCoins(int coins, Action? onPaid = null) => Player.CostGoods(GoodsType.Coin, coins, result =>
    {
        if (!result.IsPaid) return;
        UseVideo();
        onPaid?.Invoke();
    });

    private void UseVideo() => videosLeft.Value = Math.Max(videosLeft.Value - 1, 0);
}

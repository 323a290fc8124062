using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>One round of the card game: the cards that are dealt, and the pairs that were made.</summary>
public sealed class CouplecardGameDataModule : InnerSingleton<CouplecardGameDataModule>
{
    private readonly OrderedDictionary<int, int> made = [];

    /// <summary>Raised with the kinds of the pairs that were just made, one entry a pair.</summary>
    public Signal<IReadOnlyList<int>> Paired { get; } = new();

    public Couplecard_Difficulty DifficultyData { get; private set; } = new();

    public Couplecard_ModeType ModeTypeData { get; private set; } = new();

    public CouplecardModeType ModeType => (CouplecardModeType)ModeTypeData.Id;

    public bool IsFirstRound { get; private set; }

    /// <summary>The first round still has to be explained.</summary>
    public bool IsGuide { get; private set; }

    /// <summary>The dealt cards in their order; both of a pair are near each other.</summary>
    public IReadOnlyList<Couplecard_Assets> CardDatas { get; private set; } = [];

    /// <summary>The dealt pairs of each kind.</summary>
    public IReadOnlyDictionary<int, int> NeedCoupleDatas { get; private set; } = new Dictionary<int, int>();

    /// <summary>The pairs of each kind that were made, in the order of the first ones.</summary>
    public IReadOnlyDictionary<int, int> CurrentCoupleDatas => made;

    public int CoupleCount => made.Values.Sum();

    public int CardsLeft => CardDatas.Count - 2 * CoupleCount;

    public bool IsAllPairedSuccessfully => ModeType == CouplecardModeType.Default && CardsLeft <= 0;

    public bool IsVip { get; private set; }

    private static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>What the pairs of a kind have won.</summary>
    public int GetScoreByID(int id) => made.GetValueOrDefault(id) * (Tables.Couplecard_Assets.GetBeanById(id)?.ExchangeCount ?? 0);

    /// <summary>The same with what VIP players win on top.</summary>
    public int GetRateScoreByID(int id) =>
        IsVip ? (GetScoreByID(id) * (100 + WorkShopManager.VipAddPercent) + 99) / 100 : GetScoreByID(id);

    public void AddCouple(IReadOnlyList<int> ids)
    {
        foreach (var id in ids) made[id] = made.GetValueOrDefault(id) + 1;
        Paired.Raise(ids);
    }

    /// <summary>Counts every dealt pair as made; none is taken away again.</summary>
    public void AddAllCouple()
    {
        foreach (var (id, need) in NeedCoupleDatas) made[id] = Math.Max(need, made.GetValueOrDefault(id));
        Paired.Raise([.. NeedCoupleDatas.Keys]);
    }

    public void FinishGuide()
    {
        IsGuide = false;
        WorkShopKeys.GuideDone.IsSet = true;
    }

    /// <summary>Deals the cards of the player's next round.</summary>
    internal void DealNext()
    {
        Deal(WorkShopManager.Instance.GetNextGroup(), isGuide: !WorkShopKeys.GuideDone.IsSet, App.Current.Rng);
        WorkShopManager.Instance.CountRound();
    }

    /// <summary>Deals the cards of a group.</summary>
    internal void Deal(int group, bool isGuide, Rng random)
    {
        made.Clear();
        IsFirstRound = IsGuide = isGuide;
        IsVip = PlayerDataManager.Instance.IsVipInEffect();
        if (Tables.Couplecard_Group.GetBeanById(group) is not { } row) return;

        DifficultyData = Tables.Couplecard_Difficulty.GetBeanById(row.DifficultyID) ?? new();
        ModeTypeData = Tables.Couplecard_ModeType.GetBeanById(row.ModeTypeID) ?? new();
        NeedCoupleDatas = CouplecardDeal.Read(row.Assets);
        CardDatas = CouplecardDeal.Shuffle(NeedCoupleDatas, DifficultyData.RandomCoupleGroup, isGuide, random);
    }
}

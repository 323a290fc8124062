using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Presents what was taken from the track: the ordinary rewards together, then the rest in notices, one after another.</summary>
internal sealed class PassRewards
{
    private const int FromPass = 3;

    /// <summary>In the order of their notices.</summary>
    private static readonly PetHomeLevelRewardType[] kinds =
    [
        PetHomeLevelRewardType.HomeSky, PetHomeLevelRewardType.Decorate, PetHomeLevelRewardType.DrawingPape,
        PetHomeLevelRewardType.HousePape,
    ];

    private readonly Queue<Action> notices = new();

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Unlocks levels, and marks things for the island as new.</summary>
    public static void Book(List<HomeBattleRewardItemData> granted)
    {
        var rewards = granted.SelectMany(PassReward.Of).ToLookup(reward => reward.IsLevel, reward => reward.Id);
        foreach (var level in rewards[true]) PlayerDataManager.Instance.SetUnlockState((PuzzleName)level, true);
        HomeNews.Mark([.. rewards[false].Select(id => (GoodsType)id)], FromPass);
    }

    public void Present(List<HomeBattleRewardItemData> granted)
    {
        var rewards = granted.SelectMany(PassReward.Of).ToList();
        if (SumsOf(rewards.Where(IsOrdinary)) is { Count: > 0 } ordinary)
            notices.Enqueue(() => Ui.ShowUIWithInputData(GameState.PetHomeBattleAllRewardPanel, UIGroup.SECOND, ordinary));
        foreach (var piece in rewards.Where(CompletesPet).Select(reward => reward.Id).Distinct())
            notices.Enqueue(() => Ui.ShowUIWithInputData(GameState.PetGetPiecePanel, UIGroup.SECOND, piece));
        foreach (var kind in kinds) rewards.FindAll(reward => reward.HomeKind == kind).ForEach(reward => Announce(kind, reward.Id));
        ShowNext();
    }

    /// <summary>False when all were seen.</summary>
    public bool ShowNext()
    {
        if (!notices.TryDequeue(out var show)) return false;

        show();
        return true;
    }

    /// <summary>Each kind of goods once, since half the track may come at once.</summary>
    private static List<PassReward> SumsOf(IEnumerable<PassReward> rewards) =>
    [
        .. rewards.GroupBy(reward => (reward.Type, reward.Id))
            .Select(kind => kind.First() with { Count = kind.Sum(reward => reward.Count) }),
    ];

    private static bool IsPiece(PassReward reward) =>
        !reward.IsLevel && GoodItemsManager.Instance.GetSubType((GoodsType)reward.Id) == GoodsSubType.Pet_Piece;

    private static bool IsOrdinary(PassReward reward) => reward.HomeKind == PetHomeLevelRewardType.None && !CompletesPet(reward);

    /// <summary>Pieces have a notice of their own once there are enough of them.</summary>
    private static bool CompletesPet(PassReward reward) =>
        IsPiece(reward) && PetDataManager.Instance.GetPetDataByPetPieceId((GoodsType)reward.Id) is { IsCanUnlock: true };

    private void Announce(PetHomeLevelRewardType kind, int goods) => notices.Enqueue(() =>
        Ui.ShowUIWithInputData(GameState.PetHomeLevelRewardPanel, UIGroup.SECOND, new PetHomeLevelRewardData(kind, goods)));
}

using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>What analytics learn of the championships.</summary>
internal static class ChampionshipReports
{
    private const int None = -1, Started = 1, Finished = 2, Claimed = 1, PaidLate = 2, LastPlace = 20;

    private static ThinkingMgr Events => ThinkingMgr.Instance;

    /// <summary>Once a day.</summary>
    public static void Entered(ChampionshipsConfigData visit)
    {
        if (visit.tokenRewardList is { boxDataList.Count: > 0 })
            Events.Dispatch(ThinkingEventKey.championship_score_rewards, visit.preRankDays, visit.preRoomId, None, PaidLate);
        var today = new DailyFlag(ChampionshipKeys.Reported);
        if (today.IsSet) return;

        today.Set();
        var unlocked = visit.champShipModel.Count(model => PlayerDataManager.Instance.GetIsUnLock((PuzzleName)model.modelId));
        Events.Dispatch(ThinkingEventKey.championship_enter, visit.curDays, unlocked, visit.roomId);
    }

    public static void PlayStarted(ChampionshipsManager manager, int model, int character) => Play(Started, manager, model, character);

    public static void Played(ChampionshipsChallengeLevelFinishData result, ChampionshipsManager manager) =>
        Play(Finished, manager, result.levelId, SecondWorldManager.Instance.GetFirstCharacterId());

    public static void StepClaimed(ChampionshipsTokenRewardData claimed, int room) =>
        Events.Dispatch(ThinkingEventKey.championship_score_rewards, claimed.curDays, room, claimed.id, Claimed);

    public static void PlaceClaimed(ChampionshipsConfigData? data)
    {
        if (data is not { preRankDays: > 0 }) return;

        var place = data.preRank is > 0 and <= LastPlace ? data.preRank : None;
        Events.Dispatch(ThinkingEventKey.championship_rank_rewards, data.preRankDays, data.preRoomId, place);
    }

    /// <summary>What has come out of boxes, and what the player has now.</summary>
    public static void BoxesOpened(List<ChampionshipsBoxData> boxes)
    {
        if (boxes.Count == 0) return;

        var won = boxes.SelectMany(box => box.boxRewardList).GroupBy(item => item.itemId)
            .Select(kind => (Goods: kind.Key, Count: kind.Sum(item => item.itemNum))).ToList();
        Materials(1, boxes.Count, won);
    }

    public static void Exchanged(PuzzleName level, List<CBagItem> price) =>
        Materials(2, (int)level, price.ConvertAll(item => (item.itemId, item.itemNum)));

    private static void Materials(int type, int state, List<(int Goods, int Count)> goods) => Events.Dispatch(
        nameof(ThinkingEventKey.championship_material_change), new()
        {
            ["type"] = type,
            ["state"] = state,
            ["number"] = 1,
            ["rewardStr"] = string.Join('|', goods.Select(each => $"{each.Goods},{each.Count}")),
            ["totalStr"] = string.Join('|', goods.Select(each => $"{each.Goods},{DrawGoods.CountOf((GoodsType)each.Goods)}")),
        });

    private static void Play(int type, ChampionshipsManager manager, int model, int character)
    {
        var models = manager.Data?.champShipModel ?? [];
        Events.Dispatch(
            ThinkingEventKey.championship_challenge, type, character, models.Sum(each => each.score),
            models.Find(each => each.modelId == model)?.score ?? 0);
    }
}

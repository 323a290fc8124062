using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The messages around a scored level: its configuration, its result and the result's rewards.</summary>
public sealed partial class SecondWorldManager
{
    private const int CoinsOfBox = 33;
    private const int DiamondsOfBox = 28;
    private const int CoinsOfLevel = 40;
    private const int CoinsOfVideo = 41;

    /// <summary>Asks for the level's present configuration, before the player chooses characters for it.</summary>
    public void StartPuzzleRequest(PuzzleName level, Action<NetReply<ResStartChallengeData>> onReply) =>
        NetWorkManager.Instance.Send<ResStartChallengeData>(
            NetMessageId.WORLD2_PUZZLE_START_CHALLENGE, new ReqStartChallenge { levelId = (int)level }, reply =>
            {
                if (reply.Data?.cityLevel is { } config) GetLevel((PuzzleName)config.levelId)?.Adopt(config);
                onReply(reply);
            }, Quiet);

    /// <summary>Sends a result. To repeat it after a failure, call <see cref="NetReply.SendAgain"/>: it counts once.</summary>
    /// <param name="isSkipped">The player skipped the building, so the best one by hand counts again.</param>
    /// <param name="placements">The grades of normal play, indexed by <see cref="SecondWorldComBoType"/>.</param>
    /// <param name="burning">Those of burning mode.</param>
    public void SendChallengeLevelReq(
        PuzzleName level, bool isSkipped, List<int> placements, List<int> burning, Action<NetReply<ChallengeLevelData>> onReply)
    {
        var request = Fill(new ReqChallengeLevel { levelId = (int)level, fastSplicing = isSkipped ? 1 : 0 }, placements, burning);
        NetWorkManager.Instance.Send<ChallengeLevelData>(NetMessageId.WORLD2_CHALLENGE_LEVEL2, request, reply =>
        {
            if (reply.IsOk) Adopt(reply.Data, isSkipped);
            onReply(reply);
        }, Quiet);
    }

    /// <summary>Adds the chosen characters and the placements to a report.</summary>
    /// <param name="placements">The grades of normal play, indexed by <see cref="SecondWorldComBoType"/>.</param>
    /// <param name="burning">Those of burning mode.</param>
    public T Fill<T>(T report, List<int> placements, List<int> burning)
        where T : ReqChallengeLevel
    {
        report.fightList = [.. UpCharacterList];
        report.good = placements[(int)SecondWorldComBoType.Good];
        report.combo = placements[(int)SecondWorldComBoType.Combo];
        report.greatCombo = placements[(int)SecondWorldComBoType.GreatCombo];
        report.superCombo = placements[(int)SecondWorldComBoType.SuperCombo];
        report.upGood = burning[(int)SecondWorldComBoType.Good];
        report.upCombo = burning[(int)SecondWorldComBoType.Combo];
        report.upGreatCombo = burning[(int)SecondWorldComBoType.GreatCombo];
        report.upSuperCombo = burning[(int)SecondWorldComBoType.SuperCombo];
        return report;
    }

    /// <summary>Takes a reward of the last result.</summary>
    /// <param name="isVip">A month card or a subscription replaces the video.</param>
    /// <param name="costAds">An ad ticket replaces it.</param>
    public void RequestLevelReward(
        PuzzleName level, GetLevelRewardType type, bool isVip, bool costAds, Action<NetReply<GetLevelRewardData>> onReply)
    {
        var request = new ReqGetLevelReward
        {
            cityId = GetLevel(level)?.CityId ?? 0,
            levelId = (int)level,
            type = type,
            isVip = isVip ? 1 : 0,
            costAds = costAds ? 1 : 0,
        };
        NetWorkManager.Instance.Send<GetLevelRewardData>(NetMessageId.WORLD2_GET_LEVEL_REWARD, request, reply =>
        {
            if (reply.Data is { } data) AdoptReward(data);
            onReply(reply);
        }, Quiet with { Scenes = new(type == GetLevelRewardType.AdCoin ? CoinsOfVideo : CoinsOfLevel) });
    }

    private void Adopt(ChallengeLevelData result, bool isSkipped)
    {
        // The server pays with it what an interrupted result still owed.
        if (storedResult.Value != "") ClearExceptionLevelData(isTurntable: false, levelId: 0);
        lastResult = result;
        TakeWheel(result);
        SetStars(result);
        if (!isSkipped) SevenSignManager.Instance.AddTaskFinishCount(SevenSignTaskType.JoinSecondWorldLevel, 1);
        if (result.newStar > 0) Finish((PuzzleName)result.levelId, isSkipped);
        Report(result);
    }

    private void Finish(PuzzleName level, bool isSkipped)
    {
        var player = PlayerDataManager.Instance;
        var wasFinished = player.GetFinishStatus(level);
        AchievementDataManager.Instance.AddCityAchievementLevel(level);
        RecordFirstFinish(level);

        var city = player.GetPuzzleCityByLevelName(level);
        if (player.IsSecondWorldCityUnlockAll(city)) player.AddCityCompleteCount(1, (int)city);
        if (player.IsSecondWorldCityAllLevelFinished(city)) player.AddCityAllLevelCompleteCount(1, (int)city, true);
        player.UpdateKitCompleteCount();
        if (!isSkipped) new FinishTaskReport(level, wasFinished, isForServer: true).Send();
    }

    /// <summary>Also at a login, since a kill may have come between the server's note of the star and this one.</summary>
    private static void RecordFirstFinish(PuzzleName level)
    {
        var player = PlayerDataManager.Instance;
        if (player.GetFinishStatus(level)) return;

        player.SetFinishStatus(level, true);
        var isKitLevel = player.GetLevelDataById(level) is { Type: (int)LevelType.SmallKit, CityIndex: not City.None };
        player.AddLevelCompleteCount(isKitLevel ? 2 : 1);
        ThinkingMgr.Instance.InitOrUpdateReportAssertInfo(ThinkingPropertyKey.asset_model);
        CurrencyVerificationManager.Instance.RequestUserCompletePercentSync();
    }

    private void Report(ChallengeLevelData result)
    {
        var (thinking, play, level) = (ThinkingMgr.Instance, SecondWorldPuzzleManager.Instance, (PuzzleName)result.levelId);
        var stars = result.newStar < 1 ? 0 : (result.oldStar < 0 ? 100 : 200) + result.newStar;
        var time = (int)UserDataManager.Instance.GetFloat(PuzzleManager.Instance.CurrentLevelFinishTimeKey, 0, KeyStore.Account);
        thinking.Dispatch(
            ThinkingEventKey.level_second_result, stars, GetIdByPuzzleName(level), play.GetSecondWorldReportState(),
            play.GetIsTriggerBurnFlag(), (float)time, GetGardenLevel(MainPropertyOf(level)));
        foreach (var item in result.boxItemList)
        {
            if (item.itemId == (int)GoodsType.Diamond) thinking.Dispatch(ThinkingEventKey.Diamonds_product, DiamondsOfBox, item.itemNum);
            if (item.itemId == (int)GoodsType.Coin) thinking.Dispatch(ThinkingEventKey.Coins_product, CoinsOfBox, item.itemNum);
        }
    }

    private void AdoptReward(GetLevelRewardData data)
    {
        if (lastResult is { } last && last.levelId == data.levelId) (last.getCoin, last.getBox) = (data.getCoin, data.getBox);
    }
}

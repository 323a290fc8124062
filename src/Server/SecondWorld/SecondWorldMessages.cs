/*
 * Answers the second world's requests: the city list, gifts, starting and finishing a level,
 * result rewards and the two wheels. Handlers start from a fresh SecondWorldProgress, check the
 * request against it and return either data or an error code. Those that change State here call
 * Keep on that same progress before they reply. Scoring goes on to LevelChallenge, owed rewards to
 * ResultRewards, and the adventure wheel to AdventureMessages.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The second world: its cities and gifts, its levels' results and rewards, and the wheel.</summary>
internal sealed class SecondWorldMessages : IMessages
{
    private const int OwnWheel = 1, AdventureWheel = 2;

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.WORLD2_GETCITY_LIST, List);
        routes.On(NetMessageId.WORLD2_GETCITY_GIFTPACK, TakeGift);
        routes.On(NetMessageId.WORLD2_PUZZLE_START_CHALLENGE, Start);
        routes.On(NetMessageId.WORLD2_CHALLENGE_LEVEL2, Finish);
        routes.On(NetMessageId.WORLD2_GET_LEVEL_REWARD, TakeReward);
        routes.On(NetMessageId.WORLD2_TURNTABLE_DATARECEIVE, Spin);
        routes.On(NetMessageId.WORLD2_DELETE_TURNTABLE, GiveUpWheel);
    }

    private static Reply<ListCityData> List(Player player, ReqGetCityById request)
    {
        var progress = new SecondWorldProgress(player);
        return progress.Wheel.Describe(new ListCityData { cityData = progress.Describe() });
    }

    private static Reply<CityGiftPackData> TakeGift(Player player, ReqGetCityGiftPack request)
    {
        var progress = new SecondWorldProgress(player);
        // An unknown city and an unknown gift both end as null here, so the check below refuses
        // them with one code.
        var gift = progress.Cities.Find(city => city.LevelCityId == request.cityId)?.Gifts.Find(gift => gift.Id == request.giftId);
        var status = progress.GiftsOf(request.cityId).Find(gift => gift.id == request.giftId)?.status;
        // A claimed gift passes this check on purpose: it pays nothing, but still gets a full
        // reply with the code GiftTaken.
        if (gift is null || !progress.IsOpen(request.cityId) || status == StarGiftStatus.Unearned) return NetWorkErrorCode.INVALID_PARAM;

        var data = new CityGiftPackData { cityId = request.cityId, giftId = request.giftId, status = StarGiftStatus.Claimed };
        if (status == StarGiftStatus.Ready)
        {
            progress.State.Gifts.Add(new(request.cityId, request.giftId));
            progress.Keep();
            player.Did(PlayerAct.TakeCityGift, subject: request.giftId);
            (data.receiveItemList, data.changeItemList) = (gift.Goods, StoreGoods.Add(player, gift.Goods));
        }

        // Read again after the claim, so the list shows this gift as Claimed. The local status
        // still holds the value from before, which is why a fresh claim answers OK and a repeated
        // one GiftTaken.
        data.starGifts = progress.GiftsOf(request.cityId);
        return new(status == StarGiftStatus.Ready ? NetWorkErrorCode.OK : WorldTwoCode.GiftTaken, data);
    }

    private static Reply<ResStartChallengeData> Start(Player player, ReqStartChallenge request)
    {
        var progress = new SecondWorldProgress(player);
        if (FindOpen(player, progress, request.levelId) is not { } level) return NetWorkErrorCode.INVALID_PARAM;

        // A level without a record has no best building yet and starts from 0.
        var building = progress.State.Levels.GetValueOrDefault(level.Id)?.Building ?? 0;
        return new ResStartChallengeData { cityId = level.City, cityLevel = level.Describe(player, building) };
    }

    private static Reply<ChallengeLevelData> Finish(Player player, ReqChallengeLevel request)
    {
        var progress = new SecondWorldProgress(player);
        return FindOpen(player, progress, request.levelId) is { } level
            ? new LevelChallenge(player, progress, level).Book(request)
            : NetWorkErrorCode.INVALID_PARAM;
    }

    private static Reply<object> TakeReward(Player player, ReqGetLevelReward request) =>
        new ResultRewards(player, new(player)).Take(request);

    private static Reply<object> Spin(Player player, ReqTurntableDataReceive request) => request.turnTableType switch
    {
        OwnWheel => SpinOwn(player, request),
        AdventureWheel => AdventureMessages.SpinWheel(player, request),
        _ => NetWorkErrorCode.INVALID_PARAM,
    };

    private static Reply<object> SpinOwn(Player player, ReqTurntableDataReceive request)
    {
        var progress = new SecondWorldProgress(player);
        // Progress builds a new LuckyWheel at each read of Wheel, so the spin and the look at
        // Button afterwards must use this one object.
        var wheel = progress.Wheel;
        var reply = wheel.Spin(request);
        // Button is read after the spin. None ends the wheel, and it has to be cleared before Keep
        // to be stored as gone.
        if (wheel.Button == TurntableButton.None) progress.State.Wheel = null;
        progress.Keep();
        return reply;
    }

    private static Reply GiveUpWheel(Player player)
    {
        var progress = new SecondWorldProgress(player);
        // Giving up without a wheel is also answered with OK.
        progress.State.Wheel = null;
        progress.Keep();
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// Gives null both for an unknown level and for one whose city is closed, so callers need a
    /// single check.
    /// </summary>
    private static ScoredLevel? FindOpen(Player player, SecondWorldProgress progress, int levelId) =>
        ScoredLevel.Find(player, levelId) is { } level && progress.IsOpen(level.City) ? level : null;
}

using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The gifts for a city's stars.</summary>
public sealed partial class SecondWorldManager
{
    private const int CoinsOfGift = 37;
    private const int TicketsOfGift = 13;

    /// <summary>Some gift is ready, of this city or, below 1, of any.</summary>
    public bool IsHaveGiftReward(int cityId) =>
        cities.Exists(city => (cityId < 1 || city.LevelCityId == cityId) && city.HasGift(StarGiftStatus.Ready));

    public bool IsFirstCityGiftReceivable() => cities is [var first, ..] && first.HasGift(StarGiftStatus.Ready);

    public bool HasReceivedCityGift() => cities.Exists(city => city.HasGift(StarGiftStatus.Claimed));

    /// <summary>The first of the cities whose gift is still to be had; the last of them when none is.</summary>
    public int GetCityIndexByCitiesAndGiftId(List<int> cityIds, int giftId)
    {
        var known = cityIds.Select(GetCity).OfType<LevelNo2City>().ToList();
        var city = known.Find(city => city.StarGifts.Exists(gift => gift.id == giftId && gift.status != StarGiftStatus.Claimed));
        return (city ?? known.LastOrDefault())?.LevelCityId ?? 0;
    }

    /// <summary>Takes a gift. One that was taken before is refused, and the gifts are brought up to date.</summary>
    public void SendGetCityGiftPackReq(int cityId, int giftId, Action<NetReply<CityGiftPackData>> onReply)
    {
        var isMember = VipDataManager.Instance.IsShowMonthTakeEffect();
        var request = new ReqGetCityGiftPack { cityId = cityId, giftId = giftId, isVip = isMember ? 1 : 0 };
        NetWorkManager.Instance.Send<CityGiftPackData>(NetMessageId.WORLD2_GETCITY_GIFTPACK, request, reply =>
        {
            if (reply.Data is { } data) Adopt(data);
            onReply(reply);
        }, Quiet with { Scenes = new(CoinsOfGift) });
    }

    private void Adopt(CityGiftPackData data)
    {
        SetGifts(data.cityId, data.starGifts);
        if (data.receiveItemList.Count > 0)
            SevenSignManager.Instance.UpdateTaskCount(SevenSignTaskType.OpenSecondWorldCity, data.giftId);
        foreach (var tickets in data.receiveItemList.Where(item => item.itemId == (int)GoodsType.DailyGacha_Ticket))
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.system_gacha_ticket, TicketsOfGift, tickets.itemNum);
    }

    private void SetGifts(int cityId, List<StarGift> gifts)
    {
        if (GetCity(cityId) is { } city && gifts.Count > 0) city.StarGifts = gifts;
        GameManager.Instance.OrNone()?.UpdateMainRedDot.Raise();
        CitiesChanged.Raise();
    }
}

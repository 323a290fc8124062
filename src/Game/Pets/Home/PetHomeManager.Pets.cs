using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The pets at home: their places, what they find, and their gifts.</summary>
public sealed partial class PetHomeManager
{
    public Signal<NetReply<PetHomeConfigResData>> PetStateAnswered { get; } = new();
    public Signal<NetReply<PetHomeConfigResData>> EventRewardAnswered { get; } = new();
    public Signal<NetReply<PetHomeConfigResData>> GiftAnswered { get; } = new();
    public Signal<NetReply<PetHomeConfigResData>> GiftBuyAnswered { get; } = new();

    /// <summary>The island's first guide goes on after the first pet was greeted.</summary>
    public Signal PetGuideClosed { get; } = new();

    /// <summary>The island's first guide goes on after the first level's reward was seen.</summary>
    public Signal LevelRewardClosed { get; } = new();

    /// <summary>The places for pets; empty until the server has answered.</summary>
    public List<PetPoint> GetAllPetPoints() => record.Value?.petPointList ?? [];

    public PetPoint? GetPetPointInfoById(int pointId) => GetAllPetPoints().Find(point => point.id == pointId);

    /// <summary>The place that a pet should take: one where it finds something today, if any.</summary>
    public PetPoint? GetFreePoint() => GetAllPetPoints().Where(point => point.IsOpen() && point.IsFree())
        .OrderByDescending(point => point.HasTime()).ThenBy(point => point.id).FirstOrDefault();

    /// <summary>The places at which nothing more is found today.</summary>
    public List<PetPoint> GetAllReachLimitedPetPoints() => GetAllPetPoints().FindAll(point => !point.HasTime());

    /// <summary>The tokens that wait on all places.</summary>
    public int GetWaitingTokens() => GetAllPetPoints().Sum(point => point.rewardToken);

    /// <summary>Brings what the pets have found meanwhile; a failure is left to the next time.</summary>
    public void RefreshPets()
    {
        if (GetAllPetPoints().Exists(point => !point.IsFree() && point.HasTime()))
            Send(NetMessageId.PETHOME_CONFIG_DATA, new PetHomeConfigReq { mainUi = 1 }, _ => { }, isShowLoading: false);
    }

    /// <param name="onReply">Tells the player how it went.</param>
    public void RequestInvitePet(PetEnum pet, int pointId, Action<NetReply<PetHomeConfigResData>> onReply) =>
        RequestUpdatePetState(new(PetHomeUpdatePetStateReq.Invite, (int)pet, pointId), onReply);

    public void RequestSendPetAway(PetEnum pet, Action<NetReply<PetHomeConfigResData>> onReply) =>
        RequestUpdatePetState(new(PetHomeUpdatePetStateReq.SendAway, (int)pet, -1), onReply);

    /// <param name="onReply">Tells the player how it went.</param>
    public void RequestReceiveTokenResData(Action<NetReply<PetHomeConfigResData>> onReply)
    {
        var (places, before) = (GetAllPetPoints().Count, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
        Send(NetMessageId.PETHOME_TOKEN_RECEIVE, new object(), reply =>
        {
            if (reply.IsOk)
                ThinkingMgr.Instance.Dispatch(
                    ThinkingEventKey.island_get_smile, places, reply.Data.receiveTimes, reply.Data.homeToken - before);
            onReply(reply);
        });
    }

    public void RequestEventReward(PetEnum pet) =>
        Send(NetMessageId.PETHOME_EVENT_REWARD, new EventRewardReq((int)pet), reply => EventRewardAnswered.Raise(reply));

    public void RequestSendGift(PetEnum pet, int giftId) =>
        Send(NetMessageId.PETHOME_SEND_GIFT, new SendGiftReq(giftId, (int)pet), reply =>
        {
            if (reply.IsOk) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.SendPetGift);
            GiftAnswered.Raise(reply);
        });

    public void RequestBuyGift(int giftId, int count) =>
        Send(NetMessageId.PETHOME_BUY_GIFT, new BuyGiftReq(giftId, count), reply => GiftBuyAnswered.Raise(reply));

    private void RequestUpdatePetState(PetHomeUpdatePetStateReq request, Action<NetReply<PetHomeConfigResData>> onReply)
    {
        var earlier = GetPetPointInfoById(request.pos)?.petId ?? 0;
        Send(NetMessageId.PETHOME_UPDATE_PET, request, reply =>
        {
            if (reply.IsOk) ReportMove(request, earlier);
            PetStateAnswered.Raise(reply);
            onReply(reply);
        });
    }

    /// <param name="earlier">The pet that had the place before, which is at home no more; below 1 for none.</param>
    private static void ReportMove(PetHomeUpdatePetStateReq request, int earlier)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_invite, request.type, request.petId);
        if (request.type == PetHomeUpdatePetStateReq.Invite && earlier > 0 && earlier != request.petId)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_invite, PetHomeUpdatePetStateReq.SendAway, earlier);
    }
}

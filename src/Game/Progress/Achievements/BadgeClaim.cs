using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One claim of an arena or tower badge.</summary>
internal sealed class BadgeClaim(SysAchievement badge)
{
    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void Send()
    {
        var (network, options) = (NetWorkManager.Instance, new SendOptions { AlertOnFailure = false });
        if (badge.IsArena)
            network.Send<ArenaAchievementData>(NetMessageId.ARENA_RECEIVE_ACHIEVEMENT, new ArenaAchievementRequest(badge.Id),
                OnArena, options);
        else
            network.Send<TowerAchieveReceiveData>(NetMessageId.TOWER_GET_ACHIEVE, new TowerAchieveReceivedReq(badge.Id), OnTower, options);
    }

    private void OnArena(NetReply<ArenaAchievementData> reply)
    {
        Settle(reply, NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR, data =>
        {
            // The reply may describe the next badge of the ladder instead.
            Manager.StoreWins(badge.Id, 1, SysAchievement.Settled);
            Manager.Apply(data);
            return data.totalItemList;
        });
        Manager.ReceiveAchievementCallBack.Raise(reply);
    }

    private void OnTower(NetReply<TowerAchieveReceiveData> reply)
    {
        Settle(reply, NetWorkErrorCode.TOWER_SCORE_REPEAT, data =>
        {
            Manager.UpdateTowerAchievementDatasByServer(data.towerAchieveList);
            return data.changItemList;
        });
        Manager.ReceiveTowerAchievementCallBack.Raise(reply);
    }

    /// <param name="apply">Updates the records, and gives the new totals of the goods.</param>
    private void Settle<T>(NetReply<T> reply, int repeatCode, Func<T, List<CBagItem>> apply)
        where T : class
    {
        if ((reply.IsOk || reply.Code == repeatCode) && reply.Data is { } data)
        {
            Badges.MarkShown(badge);
            foreach (var item in apply(data)) AchievementClaims.SetGoods((GoodsType)item.itemId, item.itemNum, isCity: false);
            CityAchievements.RecordClaim(badge.Id);
            Manager.PopUps.Remove(badge.Id);
            Manager.AnnounceClaim();
            Manager.SelectAchievementCallBack.Raise(RemoteCallBackState.SUCCESS);
        }
        else if (reply.Code == NetWorkErrorCode.INVALID_PARAM)
        {
            Manager.OnGetAchieveRewardSulAima.Raise(false);
        }
        else
        {
            AchievementClaims.OfferRetry(reply.SendAgain);
        }
    }
}

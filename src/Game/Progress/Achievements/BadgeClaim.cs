/*
 * Claims one arena or tower badge from the server and brings the local records in line with the
 * answer. Send picks the message by the badge's family, and both replies end in Settle, which is
 * told which error code means "already claimed" and how to store the data. The events are raised
 * after the records, the claim and the pop-up queue are updated, so that listeners read the new
 * state.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One claim of an arena or tower badge.</summary>
internal sealed class BadgeClaim(SysAchievement badge)
{
    private static readonly GoodsScenes scenes = new(
        (int)ThinkingCoinsProductScene.Coins_SysAchievement, (int)ThinkingDiamondsProductScene.Diamonds_SysAchievementScene);

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void Send()
    {
        var (network, options) = (NetWorkManager.Instance, new SendOptions { AlertOnFailure = false, Scenes = scenes });
        if (badge.IsArena)
            network.Send<ArenaAchievementData>(NetMessageId.ARENA_RECEIVE_ACHIEVEMENT, new ArenaAchievementRequest(badge.Id),
                OnArena, options);
        else
            network.Send<TowerAchieveReceiveData>(NetMessageId.TOWER_GET_ACHIEVE, new TowerAchieveReceivedReq(badge.Id), OnTower, options);
    }

    private void OnArena(NetReply<ArenaAchievementData> reply) =>
        Settle(reply, NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR, data =>
        {
            // The reply may describe the next badge of the ladder instead.
            Manager.StoreWins(badge.Id, 1, SysAchievement.Settled);
            // Runs second so that, if the reply describes this same badge, the server's count and
            // type replace the 1 stored above.
            Manager.Apply(data);
        });

    private void OnTower(NetReply<TowerAchieveReceiveData> reply) =>
        Settle(reply, NetWorkErrorCode.TOWER_SCORE_REPEAT, data => Manager.UpdateTowerAchievementDatasByServer(data.towerAchieveList));

    private void Settle<T>(NetReply<T> reply, int repeatCode, Action<T> updateRecords)
        where T : class
    {
        // A repeat code counts as success when data came with it, which lets the local state catch
        // up with a claim the server already knows. An OK reply without data does not count.
        if ((reply.IsOk || reply.Code == repeatCode) && reply.Data is { } data)
        {
            // Goes before the update, which queues a pop-up for a receivable badge that is not
            // marked as shown.
            Badges.MarkShown(badge);
            updateRecords(data);
            CityAchievements.RecordClaim(badge.Id);
            Manager.PopUps.Remove(badge.Id);
            Manager.AnnounceClaim();
            Manager.SelectionAnswered.Raise(RemoteCallBackState.SUCCESS);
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

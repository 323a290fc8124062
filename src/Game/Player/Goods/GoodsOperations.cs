using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Gains and expenses. A kind that the server keeps changes only when the server has answered; others change at once.</summary>
public static class GoodsOperations
{
    extension(PlayerDataManager player)
    {
        /// <param name="callBack">Runs once, with true when the goods were added and false when the player gave up.</param>
        /// <param name="isCostAds">An ad ticket pays for the goods.</param>
        /// <param name="isClaimedInCallback">The reward stays on offer until the callback, so after a kill it is undone, not paid.</param>
        public void AddGoods(
            GoodsType type,
            int value,
            int scene = 0,
            GoodsProductSynScene synScene = GoodsProductSynScene.NONE,
            Action<bool>? callBack = null,
            AddGoodsFlagData? rewardFlag = null,
            bool isCostAds = false,
            bool isClaimedInCallback = false)
        {
            var change = new GoodsChangeData { Type = type, ChangeNum = value, Scene = scene, SynScene = synScene };
            if (value < 0) callBack?.Invoke(false);
            else if (CountAfter(player, change) == player.GetGoods(type)) callBack?.Invoke(true);
            else Add(player, new([change], callBack ?? (_ => { }), rewardFlag, isCostAds, isClaimedInCallback));
        }

        /// <summary>Adds several kinds at once; if the server keeps one of them, it counts them all. None is a success, too.</summary>
        public void AddMulGoods(IEnumerable<GoodsChangeData> changes, Action<bool> callBack, bool isClaimedInCallback = false) =>
            Add(player, new([.. changes], callBack, IsClaimedInCallback: isClaimedInCallback));

        /// <summary>Spends goods. The callback runs once, with the outcome; nothing to pay counts as paid.</summary>
        /// <param name="addResourceBodyList">Goods that the server grants in return; the caller adds them to its own counts.</param>
        public void CostGoods(
            GoodsType type,
            int value,
            Action<CostGoodsCallBackData>? callBack = null,
            int scene = 0,
            List<GoodsSynInitItem>? addResourceBodyList = null)
        {
            if (value < 1)
            {
                callBack?.Invoke(new() { ResCode = (int)(value == 0 ? CostGoodsResCode.OK : CostGoodsResCode.USER_DIAMOND_COSTNUMERR) });
                return;
            }

            var request = new RequestCostGoodsData(type, scene, value, Math.Max(player.GetGoods(type) - value, 0), addResourceBodyList);
            if (player.IsNeedSynToServer(type)) CurrencyVerificationManager.Instance.CostGoodsSyncToServer(request, Finish);
            else Finish(new() { ResCode = (int)CostGoodsResCode.USER_DIAMOND_RESERVEHANDLE, FinalNum = request.AfterCostNumLocal });

            void Finish(CostGoodsCallBackData result)
            {
                if (result is { IsPaid: true, FinalNum: >= 0 }) player.SetGoods(type, result.FinalNum, scene);
                callBack?.Invoke(result);
            }
        }

        /// <summary>
        /// Buys an item of the diamond price table. The callback runs once, with the outcome; with too few diamonds, the player is offered
        /// more before it.
        /// </summary>
        public void CostRecoveredGoods(
            GoodsType type, int goodsId, int value, Action<CostRecoveredGoodsCallBackData>? callBack = null, int scene = 0)
        {
            if (value < 1)
            {
                callBack?.Invoke(new() { ResCode = (int)CostRecoveredGoodsResCode.USER_DIAMOND_NoConfigDATA, GoodsId = goodsId });
                return;
            }

            var request = new RequestCostGoodsData(type, scene, value, Math.Max(player.GetGoods(type) - value, 0));
            CurrencyVerificationManager.Instance.CostRecoveredGoodsSyncToServer(request, goodsId, result =>
            {
                if (result is { IsPaid: true, FinalNum: >= 0 }) player.SetGoods(type, result.FinalNum, scene);
                callBack?.Invoke(result);
            });
        }

        /// <summary>Fetches, once a day, the counts that the server changed overnight, and those that a lost reply left old.</summary>
        public void TryRefreshGoodsDataFromServer()
        {
            if (!App.Current.Get<Device>().IsOnline || !player.IsInitSuccessData) return;

            if (DailyGoodsSync.IsDue()) CurrencyVerificationManager.Instance.DailySynGoodsData();
            LostReplies.CatchUp();
        }
    }

    private static void Add(PlayerDataManager player, GoodsSynOperateData operation)
    {
        if (operation.GoodsChangeList.Exists(change => player.IsNeedSynToServer(change.Type)))
        {
            CurrencyVerificationManager.Instance.AddGoodsSynToServer(operation);
            return;
        }

        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            foreach (var change in operation.GoodsChangeList) player.SetGoods(change.Type, CountAfter(player, change), change.Scene);
            operation.CallBack(true);
        });
    }

    /// <summary>The count stops at the cap.</summary>
    private static int CountAfter(PlayerDataManager player, GoodsChangeData change) =>
        player.SafeAdd(player.GetGoods(change.Type), change.ChangeNum, player.GetMaxGoods(change.Type));
}

/*
 * Connects the garden's messages with Garden and answers with what GardenRecord describes. Message
 * handlers pass through Open, which requires a running round and builds one Garden for the work;
 * Change adds the common pattern of making a change and answering either its error code or the
 * whole garden. A reply has to be described from the Garden that made the change, because its Bill
 * holds what the request took and gave. Login, profile and the activity's description only read,
 * and do so without Open.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The garden's messages: runs, picking, levels, videos and the move to the greenhouse.</summary>
internal sealed class GardenMessages() : ActivityMessages(ActivityOpenStateType.CivilizationTree)
{
    public override void Map(MessageRoutes routes)
    {
        routes.AtLogin(TellLevels);
        routes.AtProfile(AddLevels);
        // Changes nothing: the OK makes Change answer the garden as it stands.
        On(NetMessageId.CIVILIZATIONTREE_GLOBAL_CONFIG, _ => NetWorkErrorCode.OK);
        routes.On(NetMessageId.CIVILIZATIONTREE_OPENONHOOK_CONFIG, Start);
        On(NetMessageId.CIVILIZATIONTREE_SKIPONHOOK_CONFIG, garden => garden.SkipRun());
        On(NetMessageId.CIVILIZATIONTREE_SKIPCOOLING_CONFIG, garden => garden.SkipCooling());
        routes.On(NetMessageId.CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, Pick);
        routes.On(NetMessageId.CIVILIZATIONTREE_UPLEVELDATA_CONFIG, ListLevels);
        routes.On(NetMessageId.CIVILIZATIONTREE_UPLEVE_CONFIG, LevelUp);
        routes.On(NetMessageId.CIVILIZATIONTREE_AD_RECEIVE_MESSAGE, TakeVideoFlowers);
        routes.On(NetMessageId.UPDATE_TREE, Move);

        // Serves the changes that need nothing from the request and have no task to report
        // afterwards.
        void On(int message, Func<Garden, int> change) =>
            routes.On(message, (Player player, CivilizationTreeReqData _) => Change(player, change));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var garden = new Garden(player);
        var isWaiting = garden.State is CTreeStateType.NotOpen or CTreeStateType.OnHookFinish or CTreeStateType.CanUpDate;
        (record.activityId, record.canUpTree) = (garden.Tree, garden.CanMove ? 1 : 0);
        // The levels are examined only when the state itself gives no reason for a red point.
        record.redPoint = round.IsRunning && (isWaiting || new GardenRecord(player, garden).CanLevelUp) ? 1 : 0;
    }

    /// <summary>
    /// The levels are listed one by one, but the maximum is for all properties together: a top
    /// level of 20 gives 120.
    /// </summary>
    private static void AddLevels(Player viewed, OtherPlayerDataMsgData card) => card.cardList.Add(new()
    {
        type = AchievementCardType.TreeTotalLevel,
        curNumList = GardenBonus.All(viewed).ConvertAll(bonus => bonus.Level),
        maxNum = new Garden(viewed).Design.TopLevel * Garden.Properties.Length,
    });

    private static void TellLevels(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        var bonuses = GardenBonus.All(player);
        state.treeLevelList = bonuses.ConvertAll(bonus => bonus.Level);
        state.treeRateList = bonuses.ConvertAll(bonus => bonus.Percent);
    }

    private Reply<T> Open<T>(Player player, Func<Garden, Reply<T>> work) =>
        RoundOf(player).IsRunning ? work(new Garden(player)) : NetWorkErrorCode.ACTEND_ERROR;

    /// <summary>Answers the whole garden after a change, or the code of its refusal.</summary>
    private Reply<CivilizationTreeGlobalData> Change(Player player, Func<Garden, int> change) =>
        Open<CivilizationTreeGlobalData>(player, garden => change(garden) is var code and not NetWorkErrorCode.OK
            ? code
            : new GardenRecord(player, garden).Whole());

    private Reply<CivilizationTreeGlobalData> Start(Player player, CivilizationTreeReqData request)
    {
        var reply = Change(player, garden => garden.Start());
        // Reported only after success, so a refused start does not count for tasks.
        if (reply.Code == NetWorkErrorCode.OK) player.Did(PlayerAct.StartGardenRun);
        return reply;
    }

    /// <summary>Tasks count a run when its last flowers are picked.</summary>
    private Reply<CivilizationTreeGlobalData> Pick(Player player, CivilizationTreeReceiveFruitReqData request)
    {
        var reply = Change(player, garden => garden.Pick(request.type, request.minute));
        // A successful pick needs a run, so finding none afterwards means that this pick ended it.
        // The stored garden is loaded anew, since Change does not hand out the one it used.
        if (reply.Code == NetWorkErrorCode.OK && new Garden(player).Run is null) player.Did(PlayerAct.PickFlowers);
        return reply;
    }

    private Reply<List<CivilizationTreeLevelUpItemData>> ListLevels(Player player, CivilizationTreeReqData request) =>
        Open<List<CivilizationTreeLevelUpItemData>>(player, garden =>
            Garden.Properties.Select(new GardenRecord(player, garden).LevelOf).ToList());

    private Reply<CivilizationTreeLevelUpItemData> LevelUp(Player player, CivilizationTreeLevelUpReqData request) =>
        Open<CivilizationTreeLevelUpItemData>(player, garden => garden.LevelUp(request.type) is var code and not NetWorkErrorCode.OK
            ? code
            : new GardenRecord(player, garden).LevelOf(request.type));

    private Reply<object> TakeVideoFlowers(Player player, CivilizationTreeAdReceiveReqData request) => Open<object>(player, garden =>
    {
        // This check has to come before the payment; TakeVideoFlowers does not repeat it and would
        // give the last video's flowers even with none left.
        if (garden.VideosLeft == 0) return NetWorkErrorCode.TREE_VIDEO_NO_TIMES;
        if (!garden.Bill.PayForVideo(request.costAds)) return garden.Bill.Shortage;

        var flowers = garden.TakeVideoFlowers();
        // Described after the flowers are given, so that the totals and the number of videos left
        // include this one.
        var state = new GardenRecord(player, garden).Whole();
        state.itemsReceive = flowers;
        return state;
    });

    private Reply<TreeUpdateData> Move(Player player, TreeUpdateReqData request) => Open<TreeUpdateData>(player, garden =>
    {
        // State shows a run before a possible move, so a run in progress has to be picked to its
        // end first.
        if (garden.State != CTreeStateType.CanUpDate) return NetWorkErrorCode.TREE_UPGRADE_LEVEL_ERROR;

        player.Marks.Make(Flowers.SecondTreeMark);
        // The garden was built before the mark was made and still names the first tree's flowers,
        // 2004 to 2009, which Exchange turns into 2010 to 2015.
        var old = Garden.Properties.Select(garden.FlowerOf).ToList();
        // The initializers run from top to bottom, and the old totals have to be read before
        // Exchange spends those flowers.
        return new TreeUpdateData
        {
            id = Garden.Greenhouse,
            oldItemList = old.ConvertAll(player.Goods.Total),
            newItemList = old.ConvertAll(flower => Flowers.Exchange(player, flower)),
        };
    });
}

using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The requests. A callback runs only for a good reply; of everything else the player is told here.</summary>
public sealed partial class TowerDataManager
{
    private const int FloorTaken = 315, OnlyVideosLeft = 334, NoDiamonds = 335, BankOpened = 336;

    /// <summary>Asks for all towers, and shows them.</summary>
    public void OpenSelectScreen() => Load(() => UIManager.Instance.ShowUI(GameState.TowerSelectPanel));

    public void Load(Action? then = null) => Send<TowerConfigData>(NetMessageId.TOWER_GLOBAL_CONFIG, null, reply =>
    {
        towers.Value = reply;
        var sky = reply.wanTowerData;
        GetActivityOpenStateData()?.redPoint = sky.redPoint;
        SetTicketOffer(Sky, sky.ticketsBuySum, sky.totalTicketsSum, reply.freeItemList);
        SetTicketOffer(TowerAttributeValue.RW, reply.attribTicketsBuySum, reply.attribTotalTicketsSum, reply.attribFreeItemList);
        EntranceChanged.Raise();
        then?.Invoke();
    });

    /// <param name="giveUp">Runs when the player does without an answer.</param>
    public void LoadTower(TowerAttributeValue tower, Action? then = null, Action? giveUp = null) =>
        Send<TowerOneData>(NetMessageId.TOWER_ONE_TOWER_DATA, new TowerRequest(tower), reply =>
        {
            known.Value[tower] = reply;
            AchievementDataManager.Instance.UpdateTowerAchievementDatasByServer(reply.towerAchieveList);
            SetTicketOffer(tower, reply.ticketsBuySum, reply.totalTicketsSum, reply.freeItemList);
            then?.Invoke();
        }, giveUp);

    /// <param name="tower">The Sky Tower, or any of the others for the tickets that they share.</param>
    public void BuyTicket(TowerAttributeValue tower, Action<TowerBuyTicketData> then) =>
        Send<TowerBuyTicketData>(NetMessageId.TOWER_BUY_TICKETS, new TowerRequest(tower), reply =>
        {
            SetTicketOffer(tower, reply.ticketsBuySum, reply.totalTicketsSum, reply.freeItemList);
            then(reply);
        });

    /// <summary>Asks how the next floor of the current tower is scored.</summary>
    public void OpenFloor(Action<TowerResChallengeLevelData> then) => Send<TowerResChallengeLevelData>(
        NetMessageId.TOWER_START_CHALLENGE, new TowerRequest(Current, NextFloor?.towerId ?? 0), reply =>
        {
            Floor = reply.towerLevel;
            var buffs = SecondWorldPuzzleManager.Instance.Buffs;
            (buffs.UpgradeRate, buffs.DoubleRate) = (reply.effectCount, 0);
            buffs.Take([]);
            then(reply);
        });

    /// <summary>Pays for the floor, and starts its level.</summary>
    public void StartFloor()
    {
        if (Floor is not { } floor) return;

        var buffs = SecondWorldPuzzleManager.Instance.Buffs;
        var request = new TowerStartRequest(
            Current, floor.towerId, SecondWorldManager.Instance.IsAutoOperate ? 1 : 0, [.. buffs.Items.Select(prop => (int)prop)]);
        Send<TowerCostPowerData>(NetMessageId.TOWER_COST_TICKETS, request, reply =>
        {
            (UsesAutoFinish, LastResult) = (false, null);
            DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.JoinTower);
            SecondWorldPuzzleManager.Instance.StartPuzzle((PuzzleName)floor.levelId, TowerPlay.Instance, new(0, floor.goalScore));
        });
    }

    /// <summary>Reports the finished level. The callback gets failures, too: the level can only be left with an answer.</summary>
    public void ReportResult(Action<NetReply<TowerChallengeLevelFinishData>> then)
    {
        var play = SecondWorldPuzzleManager.Instance;
        var report = new TowerReqChallengeLevelResult
        {
            towerTypeId = Current,
            costItemList = UsesAutoFinish ? [new() { itemId = (int)GoodsType.AutoFinishLevel, itemNum = 1 }] : [],
        };
        SecondWorldManager.Instance.Fill(report, play.GetNormalCombosCount(), play.GetBurnCombosCount());
        NetWorkManager.Instance.Send<TowerChallengeLevelFinishData>(NetMessageId.TOWER_CHALLENGE_LEVEL, report, reply =>
        {
            LastResult = reply.Data;
            if (reply.IsOk)
            {
                TowerReports.ReportFloor(reply.Data, Floor);
            }

            then(reply);
        }, ActivityDialogs.Quiet);
    }

    /// <summary>Takes the reward of the floor that was just played.</summary>
    public void TakeReward(VideoPayment payment, Action<TowerRewardPaid> then, Action giveUp)
    {
        var request = new TowerRewardRequest(Current, LastResult?.towerId ?? 0, KindFor(payment), payment.CostAds);
        Send(NetMessageId.TOWER_GET_TOKEN, request, Adopting(then), giveUp);
    }

    /// <summary>Takes what still waits on a floor.</summary>
    public void TakeWaiting(int floor, VideoPayment payment, Action<TowerRewardPaid> then) =>
        Send(NetMessageId.TOWER_GET_LOST_TOKEN, new TowerRewardRequest(Current, floor, KindFor(payment), payment.CostAds), Adopting(then));

    /// <summary>Takes everything that waits and needs no video.</summary>
    public void TakeAllWaiting(Action<TowerRewardPaid> then) =>
        Send(NetMessageId.TOWER_ALL_LOST_REWARD, new TowerRequest(Current), Adopting(then));

    /// <param name="start">How many rows are there already.</param>
    /// <param name="giveUp">Runs when the player does without an answer.</param>
    public void LoadWaiting(int start, int count, Action<List<LostTowerLevel>> then, Action giveUp) => Send<LostRewardListResData>(
        NetMessageId.TOWER_LOST_REWARD_LIST, new LostRewardListReq(Current, start, count), reply => then(reply.towerLevelList), giveUp);

    public void LoadRanks(Action<TowerRankContentData> then) =>
        Send<TowerRankContentData>(NetMessageId.TOWER_GET_RANKLIST, new TowerRequest(Current), reply =>
        {
            CurrentTower?.towerRankData = reply.rankList;
            then(reply);
        });

    /// <summary>Reads the token exchange. Models of taken steps are unlocked again if this device has missed them.</summary>
    public void LoadSteps(Action<TowerScoreListData> then) => Send<TowerScoreListData>(NetMessageId.TOWER_SCORE_LIST, null, reply =>
    {
        UnlockModels(reply.towerScoreList);
        then(reply);
    });

    /// <summary>Takes a step of the token exchange, and unlocks its models.</summary>
    public void TakeStep(int step, Action<TowerScoreListData> then) =>
        Send<TowerScoreListData>(NetMessageId.TOWER_SCORE_RECEIVE, new TowerReceiveScoreReqData(step), reply =>
        {
            CurrentTower?.redBool = reply.redBool;
            UnlockModels(reply.towerScoreList);
            then(reply);
        });

    public void OpenPiggyBank(Action<ReceivePiggyBankResData> then) =>
        Send<ReceivePiggyBankResData>(NetMessageId.TOWER_GET_PIGGY_BANK, new TowerRequest(Current), reply =>
        {
            CurrentTower?.piggyBank = reply.piggyBank;
            then(reply);
        });

    private static void UnlockModels(List<TowerScoreData> steps)
    {
        var taken = steps.Where(step => step.status == TowerTokenTaskStatus.Received).SelectMany(step => step.towerAwardList);
        foreach (var reward in taken.Where(reward => reward.type == TowerRewardData.Level)) Unlock(reward.goodId);
    }

    private static GetTowerLevelRewardType KindFor(VideoPayment payment) =>
        payment.IsMade ? GetTowerLevelRewardType.AdToken : GetTowerLevelRewardType.Normal;

    private void SetTicketOffer(TowerAttributeValue tower, int sold, int forSale, List<CBagItem> price) =>
        ticketOffers.Value[TicketOf(tower)] = new(price.FirstOrDefault() ?? new(), forSale - sold, forSale);

    private Action<TowerRewardPaid> Adopting(Action<TowerRewardPaid> then) => paid =>
    {
        if (CurrentTower is { } tower)
        {
            (tower.lostRedPoint, tower.lostAllReward, tower.redBool) = (paid.lostRedPoint, paid.allRewardFlag, paid.redPoint > 0);
            tower.piggyBank = paid.piggyBank;
        }

        then(paid);
    };

    private void Send<TData>(int message, object? request, Action<TData> then, Action? giveUp = null)
        where TData : class => NetWorkManager.Instance.Send<TData>(message, request, reply =>
    {
        if (!Accept(reply, giveUp)) return;

        then(reply.Data!);
        Changed.Raise();
    }, ActivityDialogs.Quiet);

    /// <summary>True for a good reply. Otherwise the player is told.</summary>
    /// <param name="giveUp">Runs when the player closes a refusal or declines to try again.</param>
    internal bool Accept(NetReply reply, Action? giveUp = null)
    {
        if (AdPropsUsePanel.Explains(reply)) return false;
        if (reply.Code == FloorTaken) LoadTower(Current);
        else if (reply.Code == NoDiamonds) OfferDiamonds();
        else if (MeaningOf(reply.Code) is { } text) ActivityDialogs.Tell(Texts.Get(text), giveUp);
        else return ActivityDialogs.Accept(reply, giveUp);
        return false;
    }

    /// <summary>What refusals mean to the player. All others are shown with their code.</summary>
    private static int? MeaningOf(int code) => code switch
    {
        NetWorkErrorCode.USER_RESOURCE_NOTENOUGH => TextId.TowerNoTickets,
        NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH => TextId.TowerPropMissing,
        NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN => TextId.TowerClosedToday,
        NetWorkErrorCode.TOWER_SCORE_REPEAT or BankOpened => TextId.RewardAlreadyTaken,
        NetWorkErrorCode.TOWER_BUY_TICKET_NOTENOUGH => TextId.ShopTooFewCoins,
        NetWorkErrorCode.TOWER_BUY_TICKET_LIMIT => TextId.TowerNoTicketsForSale,
        NetWorkErrorCode.TOWER_BUY_TICKET_MAX_LEVEL => TextId.TowerNoTicketsNeeded,
        OnlyVideosLeft => TextId.TowerOnlyVideosLeft,
        _ => null,
    };

    private void OfferDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        CurrentTower?.piggyBank?.needDiamondSum ?? 0, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);
}

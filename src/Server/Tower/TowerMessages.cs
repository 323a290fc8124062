/*
 * Connects the tower messages to the tower's logic and runs the Sky Tower's part in the rounds of
 * its activity. Requests that name a tower pass through On, which checks the type, prepares the
 * tower, lets a handler answer and then stores the state with Keep. Requests of the token exchange
 * go through Exchange, which does the same for the Sky Tower but only while its round runs.
 * StartRound and CloseRound work outside these wrappers and therefore call Keep themselves.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The Sky Tower and the attribute towers.</summary>
internal sealed class TowerMessages() : ActivityMessages(ActivityOpenStateType.Tower)
{
    private const TowerAttributeValue Sky = TowerAttributeValue.Activity;
    private const int MostRows = 50;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.TOWER_GLOBAL_CONFIG, ReadAll);
        routes.On(NetMessageId.TOWER_SCORE_LIST, (Player player) => Exchange(player, (_, exchange) => exchange.Describe()));
        routes.On(NetMessageId.TOWER_SCORE_RECEIVE, TakeStep);
        On<TowerRequest, TowerOneData>(routes, NetMessageId.TOWER_ONE_TOWER_DATA, ReadTower);
        On<TowerRequest, TowerBuyTicketData>(routes, NetMessageId.TOWER_BUY_TICKETS, BuyTicket);
        On<TowerRequest, TowerResChallengeLevelData>(routes, NetMessageId.TOWER_START_CHALLENGE, OpenFloor, tellsCounts: false);
        // C# evaluates arguments from left to right, so Start has run before the bill's totals are
        // read.
        On(routes, NetMessageId.TOWER_COST_TICKETS, (TowerStartRequest request, Tower tower, Player _) =>
            new Reply<TowerCostPowerData>(tower.Start(request), new(tower.Bill.Totals)));
        On(routes, NetMessageId.TOWER_CHALLENGE_LEVEL, (TowerReqChallengeLevelResult request, Tower tower, Player player) =>
            new TowerChallenge(player, tower).Book(request));
        On(routes, NetMessageId.TOWER_GET_TOKEN, (TowerRewardRequest request, Tower tower, Player player) =>
            Take(request, tower, player, () => tower.TakeLast(request.type)));
        On(routes, NetMessageId.TOWER_GET_LOST_TOKEN, (TowerRewardRequest request, Tower tower, Player player) =>
            Take(request, tower, player, () => tower.TakeWaiting(request.towerId, request.type)));
        // Reuses Take for a request without a floor or a type: floor 0, the plain reward and no
        // video cost.
        On(routes, NetMessageId.TOWER_ALL_LOST_REWARD, (TowerRequest request, Tower tower, Player player) =>
            Take(new(request.towerTypeId, 0, GetTowerLevelRewardType.Normal, 0), tower, player, tower.TakeAllPlain));
        // The count is held between 0 and 50, so a request for 80 rows gets 50 and a negative one
        // gets none. Skip treats a negative start as 0.
        On(routes, NetMessageId.TOWER_LOST_REWARD_LIST, (LostRewardListReq request, Tower tower, Player _) =>
            Ok(new LostRewardListResData([.. tower.DescribeWaiting().Skip(request.start).Take(Math.Clamp(request.cnt, 0, MostRows))])),
            tellsCounts: false);
        On<TowerRequest, ReceivePiggyBankResData>(routes, NetMessageId.TOWER_GET_PIGGY_BANK, OpenBank);
        On(routes, NetMessageId.TOWER_GET_RANKLIST, (TowerRequest _, Tower tower, Player player) => Ok(TowerView.RanksOf(player, tower)),
            tellsCounts: false);
        routes.AtProfile(AddBestFloor);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var tower = new Tower(player, Sky);
        // The || binds tighter than the ?:, so either an untaken plain reward or a reached step
        // sets the point to 1.
        record.redPoint = tower.HasPlainWaiting || new TowerExchange(player, tower).Reached.Count > 0 ? 1 : 0;
        record.towerAchieveList = BadgeMessages.TowerBadges(player);
        record.changeItemList = [player.Goods.Total(tower.Rule.Reward)];
    }

    protected override int TokenOf(Player player) => TowerRules.Of(player).Sky.Reward;

    /// <summary>
    /// Tokens do not carry over: the count goes to 0 so that the steps of the new round have to be
    /// reached afresh.
    /// </summary>
    protected override void StartRound(Player player, Round round)
    {
        var tower = new Tower(player, Sky);
        tower.StartPeriod();
        player.Goods.Set(tower.Rule.Reward, 0);
        tower.Keep();
    }

    /// <summary>Collects what waits without a video, pays the reached steps, and awards the badge of the final place.</summary>
    protected override void CloseRound(Player player, int number)
    {
        // Opens the tower on the round with the given number rather than the current one, so
        // waiting rewards, steps and ranks are those of the round being closed.
        var tower = new Tower(player, Sky, Calendar.Find(player, Type, number));
        var exchange = new TowerExchange(player, tower);
        tower.PayLeftBehind();
        tower.TakeAllPlain();
        // Has to stand between TakeAllPlain, which can still add tokens that reach a step, and the
        // reset of the tokens to 0, after which Reached would miss steps with a price.
        exchange.Reached.ForEach(exchange.Pay);
        // A badge of 0 means that the place earns none.
        if (BadgeFor(tower, tower.Ranks().PlaceOf(player.UserId)) is > 0 and var badge) Badge.Award(player, badge);
        player.Goods.Set(tower.Rule.Reward, 0);
        tower.Keep();
    }

    /// <summary>
    /// Takes the smallest key that still covers the place. With keys 1, 3 and 10, place 2 gets the
    /// badge of 3, and place 11 finds no entry and gets the default value 0. Sorting matters
    /// because a dictionary promises no order.
    /// </summary>
    private static int BadgeFor(Tower tower, int place) =>
        place < 1 ? 0 : tower.Rules.Badges.OrderBy(badge => badge.Key).FirstOrDefault(badge => place <= badge.Key).Value;

    /// <summary>
    /// Gives the lambdas above the return type Reply&lt;TData&gt;, which On needs to infer TData.
    /// </summary>
    private static Reply<TData> Ok<TData>(TData data) => data;

    private static void AddBestFloor(Player viewed, OtherPlayerDataMsgData card)
    {
        var tower = new Tower(viewed, Sky);
        card.cardList.Add(new() { type = AchievementCardType.TowerMaxLayer, curNum = tower.State.Best, maxNum = tower.Rule.Floors });
    }

    /// <param name="tellsCounts">Other replies leave the day's tickets and what a month's end pays to those that tell of them.</param>
    private void On<TRequest, TData>(
        MessageRoutes routes, int message, Func<TRequest, Tower, Player, Reply<TData>> answer, bool tellsCounts = true)
        where TRequest : ITowerRequest => routes.On(message, (Player player, TRequest request) =>
    {
        // Checked before a Tower is built, since the type comes straight from the request.
        if (!Tower.IsKnown(request.towerTypeId)) return NetWorkErrorCode.INVALID_PARAM;

        // With tellsCounts false the tower is opened without Enter, so neither a refill nor a
        // month's start happens in a reply that could not show it.
        var tower = tellsCounts ? Enter(player, request.towerTypeId) : new Tower(player, request.towerTypeId);
        var reply = answer(request, tower, player);
        // Runs after the answer, whatever its code, so handlers change the tower without storing
        // it themselves.
        tower.Keep();
        return reply;
    });

    /// <summary>
    /// A refusal undoes the request, also the tickets of the day and what a month's end has paid; the next request does both again.
    /// An ended round is left to be closed by the next question for the open states.
    /// </summary>
    private Tower Enter(Player player, TowerAttributeValue type)
    {
        // Called for its effect, as the result is dropped. It comes before the Tower is built so
        // that the tower sees the round as it is afterwards.
        if (type == Sky && Calendar.RoundOf(player, Type).IsRunning) RoundOf(player);
        var tower = new Tower(player, type);
        if (!tower.IsSky) tower.StartMonth();
        // With 5 free tickets a day, a player who holds 3 gets 2 and one who holds 7 gets none.
        // Later calls on the same day do nothing.
        tower.Tickets.Refill();
        return tower;
    }

    private Reply<TowerConfigData> ReadAll(Player player)
    {
        // The second argument of Range is a count, not an end: it takes as many types as the
        // number of Sky, starting at RW. TowerView.OfAll needs the Sky Tower and at least one
        // attribute tower among them.
        var types = Enumerable.Range((int)TowerAttributeValue.RW, (int)Sky).Cast<TowerAttributeValue>();
        var towers = types.Select(type => Enter(player, type)).ToList();
        towers.ForEach(tower => tower.Keep());
        return TowerView.OfAll(player, towers);
    }

    private static Reply<TowerOneData> ReadTower(TowerRequest request, Tower tower, Player player)
    {
        // Both calls come before the view is built, so the answer shows the tower as they leave
        // it.
        tower.PayLeftBehind();
        tower.RenewNext();
        return TowerView.Of(player, tower);
    }

    private static Reply<TowerBuyTicketData> BuyTicket(TowerRequest request, Tower tower, Player player)
    {
        // The arms are tried from top to bottom, so Buy charges coins only if the Sky Tower is
        // running and has a next floor, or if it is an attribute tower.
        var code = tower switch
        {
            { IsSky: true, Round.IsRunning: false } => NetWorkErrorCode.GACHA_ACTIVITY_END,
            { IsSky: true, Next: null } => NetWorkErrorCode.TOWER_BUY_TICKET_MAX_LEVEL,
            _ => tower.Tickets.Buy(),
        };
        // Built after the purchase, so count and price are already those of the next ticket: at a
        // base price of 100, the first one bought raises the price to 200.
        return new(code, new()
        {
            towerTypeId = tower.Type,
            totalTicketsSum = tower.Tickets.ForSale,
            ticketsBuySum = tower.Tickets.Bought,
            freeItemList = [tower.Tickets.Price],
            changeItemList = tower.Bill.Totals,
            awardList = [StoreGoods.Item(tower.Rule.Ticket, 1)],
        });
    }

    private static Reply<TowerResChallengeLevelData> OpenFloor(TowerRequest request, Tower tower, Player player)
    {
        var code = tower.Check(request.towerId);
        // Next is read only once Check has accepted the floor; the ! relies on that. No start is
        // booked here, as that is done by TOWER_COST_TICKETS.
        return code == NetWorkErrorCode.OK ? new TowerChallenge(player, tower).Describe(tower.Next!) : code;
    }

    private static Reply<TowerRewardPaid> Take(TowerRewardRequest request, Tower tower, Player player, Func<int> take)
    {
        // Read before anything is taken, because the reward is reported as a difference: 120
        // tokens before and 150 after make 30.
        var before = player.Goods.Count(tower.Rule.Reward);
        // Lists the waiting floors before the take, so that floors emptied by it are described
        // again with their new state.
        var changed = tower.DescribeWaiting();
        // The video is paid first, and take runs only if that succeeds.
        var code = !tower.Bill.PayForVideo(request.costAds) ? NetWorkErrorCode.USER_RESOURCE_NOTENOUGH : take();
        var total = player.Goods.Count(tower.Rule.Reward);
        return new(code, new()
        {
            towerTypeId = tower.Type,
            towerId = request.towerId,
            tokenItem = StoreGoods.Item(tower.Rule.Reward, total),
            rewardItem = StoreGoods.Item(tower.Rule.Reward, total - before),
            redPoint = tower.IsSky && new TowerExchange(player, tower).Reached.Count > 0 ? 1 : 0,
            lostRedPoint = tower.HasPlainWaiting ? 1 : 0,
            status = tower.Waiting.GetValueOrDefault(request.towerId),
            towerLevelList = changed.ConvertAll(floor => tower.Describe(floor.towerId)),
            allRewardFlag = tower.HasWaiting ? 0 : 1,
            changeItemList = tower.Bill.Totals,
            piggyBank = tower.Bank,
            type = request.type,
        });
    }

    private static Reply<ReceivePiggyBankResData> OpenBank(TowerRequest request, Tower tower, Player player)
    {
        // Read before OpenBank, which may change the stored amount, so the reply can name the
        // coins that were in it.
        var coins = tower.State.Bank;
        var code = tower.OpenBank();
        return new(code, new(tower.Type, tower.Bank ?? new(), tower.Bill.Totals, [StoreGoods.Item(Goods.Coin, coins)]));
    }

    private Reply<TowerScoreListData> TakeStep(Player player, TowerReceiveScoreReqData request) => Exchange(player, (_, exchange) =>
    {
        // Unknown, already taken and not yet reached steps are all missing from Reached and get
        // the same code, together with the current list.
        if (exchange.Reached.Find(step => step.id == request.scoreId) is not { } step)
            return new(NetWorkErrorCode.TOWER_SCORE_REPEAT, exchange.Describe());

        // Paying first lets the description show the step as received and include the paid goods.
        exchange.Pay(step);
        return exchange.Describe(step.id);
    });

    private Reply<TowerScoreListData> Exchange(Player player, Func<Tower, TowerExchange, Reply<TowerScoreListData>> answer)
    {
        var tower = Enter(player, Sky);
        // Tested after Enter, which may bring the round up to date. This refusal returns without
        // Keep.
        if (!tower.Round.IsRunning) return NetWorkErrorCode.GACHA_ACTIVITY_END;

        var reply = answer(tower, new TowerExchange(player, tower));
        tower.Keep();
        return reply;
    }
}

/*
 * Builds the replies that show towers to the game: all of them at once, a single one in detail, or
 * a rank list. Nothing here changes a tower, so refills, payments and renewals have to be done by
 * the caller beforehand. Each tower's Bill is read for the goods that changed on the way, and the
 * ranks supply the leader's looks.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes towers to the game.</summary>
internal static class TowerView
{
    private const int Leaders = 3, RankRows = 50;

    public static TowerConfigData OfAll(Player player, List<Tower> towers)
    {
        // The list has to hold the Sky Tower and at least one attribute tower, or the reads below
        // fail on null. Any attribute tower will do for tickets and price, because they share
        // them.
        var (sky, attribute) = (towers.Find(tower => tower.IsSky)!, towers.Find(tower => !tower.IsSky)!);
        // Several bills can name the same goods; only the first entry for each item id is sent.
        // Props without a price come back from PriceOf as null and are dropped by OfType.
        return new()
        {
            wanTowerData = Sky(player, sky),
            freeItemList = [sky.Tickets.Price],
            attribFreeItemList = [attribute.Tickets.Price],
            attribTowerDataList = [.. towers.Where(tower => !tower.IsSky).Select(tower => Attribute(player, tower))],
            attribTotalTicketsSum = attribute.Tickets.ForSale,
            attribTicketsBuySum = attribute.Tickets.Bought,
            buyGoodPriceList = [.. sky.Rules.Props.Select(prop => PriceOf(player, prop)).OfType<BuyGoodsPrice>()],
            changeItemList = [.. towers.SelectMany(tower => tower.Bill.Totals).DistinctBy(item => item.itemId)],
        };
    }

    public static TowerOneData Of(Player player, Tower tower)
    {
        var ranks = tower.Ranks();
        // Attribute towers get their type as a negative id, so type 3 becomes -3, while the Sky
        // Tower keeps the positive number. The time left stops at 0 once the round is over. Note
        // that lostAllReward is 1 when nothing waits, the reverse of lostRedPoint, which is 1 when
        // a plain reward does.
        return new()
        {
            id = tower.IsSky ? (int)tower.Type : -(int)tower.Type,
            towerTypeId = tower.Type,
            resTimes = (long)Math.Max(0, (tower.Round.End - player.Now).TotalMilliseconds),
            openState = (int)tower.Round.State,
            startActivityTime = tower.Round.Start.ToUnixTimeSeconds(),
            endActivityTime = tower.Round.End.ToUnixTimeSeconds(),
            redBool = tower.IsSky && new TowerExchange(player, tower).Reached.Count > 0,
            freeItemList = [tower.Tickets.Price],
            changeItemList = tower.Bill.Totals,
            towerRankData = TowerRanks.Rows(ranks, Leaders),
            consumeTickets = 1,
            totalTicketsSum = tower.Tickets.ForSale,
            ticketsBuySum = tower.Tickets.Bought,
            towerLevelList = tower.Floors.ConvertAll(
                floor => new TowerLevel(floor.Number, floor.Level, floor.Property, StatusOf(tower, floor))),
            lostRedPoint = tower.HasPlainWaiting ? 1 : 0,
            lostAllReward = tower.HasWaiting ? 0 : 1,
            towerAchieveList = tower.IsSky ? BadgeMessages.TowerBadges(player) : [],
            piggyBank = tower.Bank,
        };
    }

    public static TowerRankContentData RanksOf(Player player, Tower tower)
    {
        var ranks = tower.Ranks();
        // A player without a result still gets a row of their own, with score 0 and, if the list
        // gives no place above 0, place -1.
        var own = ranks.Of(player.UserId) ?? new(player.UserId, 0, 0);
        return new(
            TowerRanks.Rows(ranks, RankRows),
            TowerRanks.Row(ranks, own, ranks.PlaceOf(player.UserId) is > 0 and var place ? place : -1));
    }

    /// <summary>
    /// With 4 floors won, floors 1 to 4 are done, floor 5 is open if it is Next, and later ones are
    /// closed. When Next is null, the comparison with null is false and every floor not yet won is
    /// closed.
    /// </summary>
    private static TowerLevelChanllengeStatus StatusOf(Tower tower, TowerFloor floor) =>
        floor.Number <= tower.Period.Floors ? TowerLevelChanllengeStatus.hadChanllenged
        : floor.Number == tower.Next?.Number ? TowerLevelChanllengeStatus.canChanllenge
        : TowerLevelChanllengeStatus.notChanllenge;

    private static WanTowerData Sky(Player player, Tower tower)
    {
        // The list can be empty. Then the leader is null, and name pictures and user id all become
        // empty strings.
        var leader = tower.Ranks().Results.FirstOrDefault();
        var looks = leader is null ? null : PlayerLooks.Of(player, leader.UserId);
        return new()
        {
            id = (int)tower.Type,
            towerMaxLevel = tower.Rule.Floors,
            lastChallLevel = tower.Period.Floors,
            openState = (int)tower.Round.State,
            startActivityTime = tower.Round.Start.ToUnixTimeSeconds(),
            endActivityTime = tower.Round.End.ToUnixTimeSeconds(),
            resTimes = tower.Round.MillisecondsLeft(player.Now),
            totalTicketsSum = tower.Tickets.ForSale,
            ticketsBuySum = tower.Tickets.Bought,
            avatar = looks?.HeadName ?? "",
            avatarFrame = looks?.FrameName ?? "",
            firstUserId = $"{leader?.UserId}",
            redPoint = tower.HasPlainWaiting || new TowerExchange(player, tower).Reached.Count > 0 ? 1 : 0,
        };
    }

    /// <summary>
    /// Unlike the Sky Tower's data, openState is only 1 or 0 here, not the number of the round's
    /// state, and the red point looks at plain rewards alone, since the token steps belong to the
    /// Sky Tower.
    /// </summary>
    private static AttribTowerData Attribute(Player player, Tower tower)
    {
        var leader = tower.Ranks().Results.FirstOrDefault();
        var looks = leader is null ? null : PlayerLooks.Of(player, leader.UserId);
        return new()
        {
            towerTypeId = tower.Type,
            openState = tower.Round.IsRunning ? 1 : 0,
            towerMaxLevel = tower.Rule.Floors,
            lastChallLevel = tower.Period.Floors,
            redPoint = tower.HasPlainWaiting ? 1 : 0,
            avatar = looks?.HeadName ?? "",
            avatarFrame = looks?.FrameName ?? "",
            firstUserId = $"{leader?.UserId}",
            weekOpenList = tower.OpenDays,
        };
    }

    /// <summary>
    /// Gives null both for a prop that is missing from the table and for one whose BuyType is not
    /// above 0, so neither is offered for sale.
    /// </summary>
    private static BuyGoodsPrice? PriceOf(Player player, int prop) =>
        player.Tables.Rows<Game.ConfigTables.Goods_GoodsItem>().Find(row => row.Id == prop) is { BuyType: > 0 } row
            ? new() { goodsId = prop, buyType = row.BuyType, buyPrice = row.BuyPrice, show = 1 }
            : null;
}

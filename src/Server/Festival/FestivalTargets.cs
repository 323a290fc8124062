/*
 * Builds the target lists of a festival and pays out what the player has reached. Listed supplies
 * the bare targets, Of measures one progress number per kind and sets each status from it, and
 * Reached and Claim work on that result. Only the claimed ids are stored here; progress is worked
 * out anew on each call.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The festival's lists of targets: the daily gifts, and the tracks for tokens and for diamonds spent.</summary>
internal sealed class FestivalTargets(Festival festival)
{
    /// <summary>
    /// Tokens rounds up per receipt, not over the sum: 499 cents give 5 tokens, 501 give 6, and two
    /// receipts of 50 cents give 2.
    /// </summary>
    private const int CentsPerToken = 100;

    private readonly Player player = festival.Player;

    /// <summary>
    /// Whatever was gained and is no longer held counts as spent: 500 gained with 120 left makes
    /// 380.
    /// </summary>
    public long DiamondsEverSpent => player.Goods.Gained(Goods.Diamond) - player.Goods.Count(Goods.Diamond);

    /// <summary>
    /// Only spending since the festival's start counts; the clamp also keeps the long within the
    /// range of the cast.
    /// </summary>
    public int DiamondsSpent => (int)Math.Clamp(DiamondsEverSpent - festival.State.SpentBefore, 0, GoodsLedger.Most);

    /// <summary>One for each dollar begun of the festival's purchases.</summary>
    public int Tokens => new Receipts(player).All()
        .Where(receipt => receipt.Made >= festival.Round.Start && receipt.Made < festival.Round.End)
        .Sum(receipt => (receipt.Cents + CentsPerToken - 1) / CentsPerToken);

    public List<SpringTaskData> Of(FestivalTaskKind kind)
    {
        var progress = kind switch
        {
            FestivalTaskKind.Login => festival.State.Days,
            FestivalTaskKind.Token => Tokens,
            FestivalTaskKind.Diamond => DiamondsSpent,
            _ => 0,
        };
        return [.. Listed(kind).Select(target => target with { taskStatus = StatusOf(target, progress) })];
    }

    public List<SpringTaskData> Reached(FestivalTaskKind kind) =>
        Of(kind).FindAll(target => target.taskStatus == FestivalTaskStatus.CanExchange);

    /// <summary>Pays one target that is reached, or all of them.</summary>
    /// <param name="id">0 for all.</param>
    public List<SpringRewardItemData> Claim(FestivalTaskKind kind, int id)
    {
        // Claimed targets are no longer Reached, so a repeated claim finds nothing and pays
        // nothing.
        var due = Reached(kind).FindAll(target => id == 0 || target.id == id);
        festival.State.ClaimedTargets.AddRange(due.Select(target => target.id));
        return due.ConvertAll(target => festival.Give(target.id, target.rewardType, target.rewardItem, target.rewardNum));
    }

    /// <summary>
    /// Daily gifts take their day, from 1, as both id and needed progress. All kinds share
    /// ClaimedTargets, so ids must not overlap between the gifts and the table's rows.
    /// </summary>
    private IEnumerable<SpringTaskData> Listed(FestivalTaskKind kind) => kind == FestivalTaskKind.Login
        ? festival.Rules.DailyGifts.Select((gift, day) => new SpringTaskData(
            day + 1, kind, day + 1, FestivalRewardType.Goods, gift.itemId, gift.itemNum, default))
        : festival.Rows<SpringEvent_SpringReward>(festival.Config?.Spring_seward_id, row => row.Id)
            .Where(row => row.TaskType == (int)kind)
            .OrderBy(row => row.NeedNum)
            .Select(row => new SpringTaskData(
                row.Id, kind, row.NeedNum, (FestivalRewardType)row.RewardType, row.RewardItem, row.RewardNum, default));

    /// <summary>
    /// The claim is checked first, so a paid target stays Exchanged whatever the progress is now.
    /// </summary>
    private FestivalTaskStatus StatusOf(SpringTaskData target, int progress) =>
        festival.State.ClaimedTargets.Contains(target.id) ? FestivalTaskStatus.Exchanged
        : progress >= target.needNum ? FestivalTaskStatus.CanExchange
        : FestivalTaskStatus.UnExchange;
}

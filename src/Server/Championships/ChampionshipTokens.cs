/*
 * Keeps the token count of one period and pays the steps it reaches. Earn adds tokens after a
 * played model, StatusOf compares them with a step's price and the claimed list, and Claim pays a
 * step and describes the outcome. Step ids start at 1, while the rules' list starts at 0.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The rewards for tokens, which every played model earns. They start again with each period.</summary>
internal sealed class ChampionshipTokens(Championship championship, ChampionshipScores scores)
{
    /// <summary>The steps that can be claimed.</summary>
    public List<int> Reached => [.. Enumerable.Range(1, championship.Rules.Steps.Count)
        .Where(id => StatusOf(id) == ChampShipTokenTaskStatus.CanExchange)];

    /// <summary>
    /// Each score is divided by itself and the rest is lost: at 100 points per token, two scores of
    /// 150 earn 2 tokens, not 3.
    /// </summary>
    public void Earn(int score) => scores.Tokens += Math.Max(score, 0) / championship.Rules.PointsPerToken;

    public ChampionshipsAutoRewardData Fill(int id)
    {
        var step = championship.Rules.Steps[id - 1];
        return championship.Prizes.Fill(step.Boxes, step.Goods);
    }

    public T Describe<T>(T data, int claimed = 0, ChampionshipsAutoRewardData? paid = null)
        where T : ChampionshipsTokenData
    {
        data.tokenNum = scores.Tokens;
        data.tokenTaskList = [.. championship.Rules.Steps.Select((step, index) => new ChampionshipsTokenTaskData(
            index + 1, StatusOf(index + 1), step.Tokens, index + 1 == claimed && paid is not null ? paid : new(),
            ChampionshipPrizes.Describe(step.Boxes, step.Goods)))];
        return data;
    }

    /// <summary>Pays a step. One that was claimed before succeeds without paying anything.</summary>
    public Reply<ChampionshipsTokenRewardData> Claim(int id)
    {
        // The range is checked first because StatusOf uses the id as an index.
        if (id < 1 || id > championship.Rules.Steps.Count || StatusOf(id) == ChampShipTokenTaskStatus.UnExchange)
            return NetWorkErrorCode.INVALID_PARAM;

        ChampionshipsAutoRewardData? paid = null;
        // Read before the step is added below, which changes its status.
        var isNew = StatusOf(id) == ChampShipTokenTaskStatus.CanExchange;
        if (isNew)
        {
            scores.Steps.Add(id);
            // The drawn reward is kept in paid, so the reply shows the very items that were given.
            ChampionshipPrizes.Pay(paid = Fill(id), championship.Bill);
        }

        var data = Describe(new ChampionshipsTokenRewardData(), id, paid);
        (data.id, data.changeItemList, data.redPoint) = (id, championship.Bill.Totals, Reached.Count > 0 ? 1 : 0);
        data.curDays = championship.Period.Day;
        return new(isNew ? NetWorkErrorCode.OK : NetWorkErrorCode.CHAMPIONSHIP_STEP_CLAIMED, data);
    }

    /// <summary>
    /// A claimed step stays Exchanged whatever the token count is.
    /// </summary>
    private ChampShipTokenTaskStatus StatusOf(int id) =>
        scores.Steps.Contains(id) ? ChampShipTokenTaskStatus.Exchanged
        : scores.Tokens >= championship.Rules.Steps[id - 1].Tokens ? ChampShipTokenTaskStatus.CanExchange
        : ChampShipTokenTaskStatus.UnExchange;
}

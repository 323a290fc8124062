/*
 * Turns the token steps of the rules into rewards with a status, and pays them out. The status is
 * worked out anew on each read, from the player's token count and the ids in tower.Period.Steps.
 * Pay records the id there and leaves the tokens alone, so one count can reach several steps.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The rewards for tokens of the Sky Tower. Tokens are not spent.</summary>
internal sealed class TowerExchange(Player player, Tower tower)
{
    /// <summary>The flowers that replace a model which the player has.</summary>
    private const int FlowersForModel = 20;

    private int Tokens => player.Goods.Count(tower.Rule.Reward);

    /// <summary>
    /// Ids count from 1 in the order of the rules. They are what the period stores, so reordering
    /// the rules in a running round would change which steps count as taken.
    /// </summary>
    public List<TowerScoreData> Steps => [.. tower.Rules.Steps.Index().Select(step => Describe(step.Index + 1, step.Item))];

    public List<TowerScoreData> Reached => Steps.FindAll(step => step.status == TowerTokenTaskStatus.CanReceive);

    public TowerScoreListData Describe(int paid = 0) => new()
    {
        resTimes = tower.Round.MillisecondsLeft(player.Now),
        redBool = Reached.Count > 0,
        towerScoreList = Steps,
        changeItemList = tower.Bill.Totals,
        scoreId = paid,
    };

    /// <summary>
    /// Does not check the status itself; callers pass steps from Reached.
    /// </summary>
    public void Pay(TowerScoreData step)
    {
        tower.Period.Steps.Add(step.id);
        foreach (var reward in step.towerAwardList)
        {
            // The replacement comes first, because such a reward still has the type Level and
            // would otherwise grant the model again.
            if (reward.oldIdAndNewId > 0) tower.Bill.Give(reward.oldIdAndNewId, reward.flowerSum);
            else if (reward.type == TowerRewardData.Goods) tower.Bill.Give(reward.goodId, reward.goodSum);
            else Unlocks.GrantLevel(player, reward.goodId);
        }
    }

    private TowerScoreData Describe(int id, TowerStepRule rule)
    {
        var isTaken = tower.Period.Steps.Contains(id);
        var status = isTaken ? TowerTokenTaskStatus.Received
            : Tokens >= rule.Tokens ? TowerTokenTaskStatus.CanReceive
            : TowerTokenTaskStatus.UnReceive;
        List<TowerRewardData> rewards = [.. rule.Goods.Select(goods => new TowerRewardData(TowerRewardData.Goods, goods.Key, goods.Value))];
        if (LevelOf(rule.Model) is { } level) rewards.Add(Model(level, isTaken));
        return new(id, rule.Tokens, status, rewards);
    }

    private TowerRewardData Model(LevelConfig_Level level, bool isTaken)
    {
        // A taken step keeps showing the model itself, since the player may own it through this
        // very step.
        if (isTaken || !Unlocks.Of(player).Levels.Exists(known => known.id == level.Id)) return new(TowerRewardData.Level, level.Id, 1);

        // The first tag picks the flower: tag 3 gives Flowers.First + 2, and a level without tags
        // counts as tag 1.
        var flower = Flowers.First + Character.Numbers(level.Tags).FirstOrDefault(1) - 1;
        return new(TowerRewardData.Level, level.Id, 1, Math.Max(flower, Flowers.Replacement(player, flower)), FlowersForModel);
    }

    private LevelConfig_Level? LevelOf(int model)
    {
        // Model counts from 1. A 0 becomes index -1, for which ElementAtOrDefault gives the
        // default instead of throwing.
        var id = KitTurns.ModelsOf(player, tower.Round.Kit).ElementAtOrDefault(model - 1);
        return player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == id);
    }
}

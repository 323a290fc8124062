using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Plans the rides up the fortune tower. The game does the rest by itself.</summary>
internal sealed class FortuneMessages : IMessages
{
    private const int PlanId = 1;

    /// <summary>The request is the number of the player's group, which changes nothing.</summary>
    public void Map(MessageRoutes routes) => routes.On(NetMessageId.FORTUNE_GET_USERHIRRARCHY_DATA, Plan);

    private static Reply<FortuneHierarchyData> Plan(Player player)
    {
        var rules = player.Rules.On<FortuneRules>("Fortune");
        return new FortuneHierarchyData
        {
            probabilityCfgGPConfig = rules.Chances,
            fortuneFloorCfgGPConfig = new(PlanId, floor => rules.Flags.TryGetValue(floor, out var flag) ? flag : DrawBomb(player, rules)),
        };
    }

    private static TowerFloorFlag DrawBomb(Player player, FortuneRules rules) =>
        player.Random.Next(100) < rules.BombPercent ? TowerFloorFlag.Boom : TowerFloorFlag.NotBoom;
}

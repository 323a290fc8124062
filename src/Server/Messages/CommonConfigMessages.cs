using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Small settings of the game that can change without a new build.</summary>
internal sealed class CommonConfigMessages : IMessages
{
    public void Map(MessageRoutes routes) => routes.On(NetMessageId.GAME_COMMON_CONFIG_MESSAGE, CommonConfig);

    private static Reply<List<CommonConfigItemData>> CommonConfig(Player player) =>
        player.Rules.On<Dictionary<int, int>>("CommonConfig")
            .Select(setting => new CommonConfigItemData { id = setting.Key, value = setting.Value })
            .ToList();
}

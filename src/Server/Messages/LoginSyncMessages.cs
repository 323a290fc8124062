using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The player's state after login, to which every feature adds its share with <see cref="MessageRoutes.AtLogin"/>.</summary>
internal sealed class LoginSyncMessages : IMessages
{
    private MessageRoutes routes = null!;

    public void Map(MessageRoutes routes)
    {
        this.routes = routes;
        routes.On(NetMessageId.PLAYER_GOODS_GOBAL, LoginSync);
    }

    private Reply<GoodsSynInitSubData> LoginSync(Player player, GoodsSynSendInitSubData sent)
    {
        player.Did(PlayerAct.LogIn);
        var state = routes.LoginState(player, sent);

        // Any of the features may have given goods.
        state.initResourceBodyList = GoodsMessages.Counts(player, sent.initResourceBodyList);
        player.Goods.NoteTold(state.initResourceBodyList.Select(item => item.type));
        return state;
    }
}

using Brenvale.Engine;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.RandomPlay;

internal static class GoodsCheck
{
    /// <summary>Asserts that the game shows the server's count of every kind of goods that the server keeps.</summary>
    public static void CompareWithServer(App app)
    {
        NetReply<GoodsDailySynSubData>? reply = null;
        NetWorkManager.Instance.Send<GoodsDailySynSubData>(
            NetMessageId.DAILY_SYN_GOODS_DATA, null, answer => reply = answer, SendOptions.Silent);
        app.RunUntilIdle();
        Assert.True(reply!.IsOk, $"The server does not tell its counts: {reply.Failure} {reply.Message}");

        var counts = reply.Data.itemList.ToDictionary(item => (GoodsType)item.itemId, item => item.itemNum);

        // The calendar changes the collection's tokens, and the only screen that shows them fetches them when it opens.
        foreach (var type in GoodItemsManager.Instance.GetAllNeedsSynGoodsList().Except([GoodsType.LimitedCollect_Token]))
        {
            var (shown, kept) = (PlayerDataManager.Instance.GetGoods(type), counts.GetValueOrDefault(type));
            Assert.True(shown == kept, $"The game has {shown} of {type}, the server {kept}.");
        }
    }
}

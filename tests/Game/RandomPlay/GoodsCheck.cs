using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.RandomPlay;

internal static class GoodsCheck
{
    private const int MostAttempts = 5;
    private const float SecondsUntilNextRound = 1.5f;

    /// <summary>Asserts that the game shows the server's count of every kind of goods that the server keeps.</summary>
    public static void CompareWithServer(App app)
    {
        // What the end of a round has paid is told when the game asks for the next round, within a second.
        if (OverallActivityManager.Instance.AreStatesOutdated) app.Run(SecondsUntilNextRound);

        // A timer of the game may book something while the question is on its way; then the answer is outdated.
        for (var attempt = 1; attempt <= MostAttempts; attempt++)
        {
            var (before, kept, shown) = (OnDevice(), OnServer(app), OnDevice());
            if (attempt < MostAttempts && !before.SequenceEqual(shown)) continue;

            var differences = shown.Where(goods => goods.Count != kept.GetValueOrDefault(goods.Type))
                .Select(goods => $"The game has {goods.Count} of {goods.Type}, the server {kept.GetValueOrDefault(goods.Type)}.").ToList();
            Assert.True(differences.Count == 0, string.Join(' ', differences));
            return;
        }
    }

    private static List<(GoodsType Type, int Count)> OnDevice() =>
        GoodItemsManager.Instance.GetAllNeedsSynGoodsList().ConvertAll(type => (type, PlayerDataManager.Instance.GetGoods(type)));

    private static Dictionary<GoodsType, int> OnServer(App app)
    {
        NetReply<GoodsDailySynSubData>? reply = null;
        NetWorkManager.Instance.Send<GoodsDailySynSubData>(
            NetMessageId.DAILY_SYN_GOODS_DATA, null, answer => reply = answer, SendOptions.Silent);
        app.RunUntilIdle();
        Assert.True(reply!.IsOk, $"The server does not tell its counts: {reply.Failure} {reply.Message}");
        return reply.Data.itemList.ToDictionary(item => (GoodsType)item.itemId, item => item.itemNum);
    }
}

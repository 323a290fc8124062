using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>Catches up with the server's counts after a request without an answer, which the server may have booked all the same.</summary>
internal static class LostReplies
{
    private static readonly AppLocal<bool> isBehind = new();

    public static void Note()
    {
        isBehind.Value = true;
        DailyGoodsSync.FetchCounts(counts => isBehind.Value = !counts.IsOk);
    }

    /// <summary>Asks for the counts again if they have not come yet.</summary>
    public static void CatchUp()
    {
        if (isBehind.Value) Note();
    }
}

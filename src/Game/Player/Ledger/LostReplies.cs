using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>
/// Catches up with the server's counts after a request without an answer, which the server may have booked all the same, and after a reply
/// out of turn that told new ones.
/// </summary>
internal static class LostReplies
{
    private static readonly AppLocal<bool> isBehind = new();
    private static readonly AppLocal<bool> isFetching = new();

    public static void Note()
    {
        isBehind.Value = true;
        if (isFetching.Value) return;

        isFetching.Value = true;
        NetWorkManager.Instance.StartRoutine(FetchCounts());
    }

    /// <summary>Asks for the counts again if they have not come yet.</summary>
    public static void CatchUp()
    {
        if (isBehind.Value) Note();
    }

    private static IEnumerator FetchCounts()
    {
        // Beside a repeated request, the server could count before it books, and answer after it.
        do yield return null;
        while (NetWorkManager.Instance.IsWaiting);

        isBehind.Value = false;
        DailyGoodsSync.FetchCounts(counts =>
        {
            isFetching.Value = false;
            if (!counts.IsOk) isBehind.Value = true;
            else CatchUp();
        });
    }
}

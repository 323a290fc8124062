using System.Collections;

namespace Brenvale.Game.Store;

/// <summary>
/// Claims packs whose goods the game server gives for a receipt. The claim waits until the store's dialog has gone, so that the screen
/// below can show what came. What a kill keeps from being claimed, the feature's messages have to give at the next login.
/// </summary>
internal static class PaidPacks
{
    /// <param name="request">Built when the claim is sent.</param>
    public static void Claim<T>(int message, Func<object> request, Action<NetReply<T>> onReply) =>
        MethodInvoker.Instance.StartRoutine(AfterDialog(() => Send(message, request(), onReply)));

    private static IEnumerator AfterDialog(Action send)
    {
        do yield return null;
        while (PayMgr.Instance.IsPurchaseSuccessDialogShown());
        send();
    }

    /// <summary>In turn with the other changes of goods, whose counts the reply would overwrite otherwise.</summary>
    private static void Send<T>(int message, object request, Action<NetReply<T>> onReply) =>
        NetWorkManager.Instance.Send(message, request, onReply, new() { AlertOnFailure = false });
}

using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>What the task screens say when a request cannot be sent or is refused.</summary>
internal static class TaskDialogs
{
    /// <summary>Sends now, or asks the player to try again while there is no network.</summary>
    public static void WhenOnline(Action send, Action? giveUp = null, int reason = TextId.NoNetwork)
    {
        if (App.Current.Get<Device>().IsOnline) send();
        else OfferRetry(reason, () => WhenOnline(send, giveUp, reason), giveUp);
    }

    public static void OfferRetry(int reason, Action retry, Action? giveUp = null) =>
        HomeUi.Ask(Texts.Get(reason), retry, giveUp, Texts.Get(TextId.Retry), Texts.Get(TextId.Cancel), height: 150);

    /// <summary>The network layer has already told of other failures.</summary>
    public static void TellRefusal(NetReply reply, Action? onClosed = null)
    {
        if (!reply.IsRefused) return;
        var text = reply.Code == NetWorkErrorCode.DAILYTASK_REWARD_NOTMEET_ERROR
            ? Texts.Get(TextId.TaskNotFinished)
            : Texts.Failure(reply.Code);
        UIManager.Instance.ShowCommonDialog(CommonDialogEnumType.OnlyYes, bodyInfoText: text, onClickYes: onClosed);
    }
}

/*
 * Turns an attribution answer into a channel decision and into web requests to Sigmob.
 * GetSigmobConvertSuccessInfo keeps the click id and picks one outcome from the status and what
 * UserChannel has stored. A first registration calls the callback address and, once that succeeds,
 * sends a login event; a later answer sends the login event alone. Purchases are reported only for
 * a registered player whose click id has arrived since this object was created.
 */
using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Gives Sigmob credit for the players that its advertisements brought.</summary>
[ObjectName("SigmobAnalyticsUtils")]
public sealed class SigmobAnalyticsUtils : KeptSingleton<SigmobAnalyticsUtils>
{
    private string _clickId = "";

    /// <summary>Takes what the attribution service says of a player whom Sigmob brought.</summary>
    public void GetSigmobConvertSuccessInfo(KuaiShouMsgData data)
    {
        _clickId = data.clickId;
        switch (data.status)
        {
            // Order matters: a registered player fails this guard and reaches the login case, as
            // does an eligible one whose callback is no web address.
            case 1 when UserChannel.IsCanReportSigmobRegisterEvent() && Device.IsWebAddress(data.callback):
                UserChannel.Decide(UserChannel.Sigmob);
                StartRoutine(ReportRegister(data.callback));
                break;
            case 1 when UserChannel.IsCanReportLoginToSigmob():
                UserChannel.Decide(UserChannel.Sigmob);
                ReportEventToSigmob(SigmobEventType.login, 0);
                break;
            case 2 when UserChannel.IsCanReportChannelToSigmob():
                UserChannel.Decide(UserChannel.SigmobChannel);
                break;
            // Reached when the guards above refuse; a player already decided for a campaign stays
            // so.
            case 1 or 2:
                UserChannel.JudgeIsCnNormalChannel();
                break;
        }
    }

    public void TryReportSigmobPurchase(int purchaseAmount)
    {
        if (UserChannel.IsRegisteredAtSigmob && _clickId != "") ReportEventToSigmob(SigmobEventType.pay, purchaseAmount);
    }

    public void ReportEventToSigmob(SigmobEventType eventType, int purchaseAmount)
    {
        if (KitSettings.SigmobEventLog != "") StartRoutine(ReportEvent(eventType, purchaseAmount));
    }

    private IEnumerator ReportRegister(string url)
    {
        using var request = WebRequest.Get(url);
        yield return request.Send();
        if (request.Status != 200)
        {
            Log.Info("ReportRegisterToSigmob failed:" + request.Error);
            yield break;
        }

        // Registration is stored only after status 200, so a failed call leaves the player
        // unregistered.
        UserChannel.RegisterAtSigmob();
        ReportEventToSigmob(SigmobEventType.login, 0);
    }

    private IEnumerator ReportEvent(SigmobEventType eventType, int amount)
    {
        var user = UserDataManager.Instance.GetUserId() is { Length: > 0 } id ? id : "0";
        // Amounts below 1 send no currency: a login passes 0, while 6 adds currency_amount=6.
        var currency = amount < 1 ? "" : $"&currency_type=CNY&currency_amount={amount}";
        // The event goes out as the enum value's name, such as e=pay, so renaming a value changes
        // the request.
        using var request = WebRequest.Get(
            $"{KitSettings.SigmobEventLog}/log?_uniq_key=sig_active&_ac_type=80&platform=android&_user_id={user}&clickid={_clickId}" +
            $"&e={eventType}&event_time={U2TimeUtils.GetSecondTimeStamp()}{currency}");
        yield return request.Send();
        Log.Info(request.Status == 204 ? "ReportEventToSigmob success" : "ReportEventToSigmob failed:" + request.Error);
    }
}

/*
 * Sends the login or activation report of a Chinese channel, if possible after the advertising id
 * is known. Subscribe listens for the id, and ReportLogin reports at once when it is there or
 * starts a timer as a fallback. Callback and timer may both fire, in either order; the flags of
 * this object let only the first one through.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>Tells the attribution services of the Chinese channels, once in a run, that the player has logged in.</summary>
internal sealed class ChannelActivation
{
    public static readonly StoredBool MayReportNewUser = new("isNewUserCanReportThirdActive", KeyStore.Device);

    private const string Method = "mobile";
    private const float DouyinWait = 3;
    private const float KuaiShouWait = 10;

    /// <summary>
    /// Kept on the device, so registration is sent once across runs, while the login event goes out
    /// in each run that reports.
    /// </summary>
    private static readonly StoredBool isRegistered = new("HadRangerAppRegistered", KeyStore.Device);

    private bool isCanReportDouyin;
    private bool hadReportDouyin;
    private bool hadReportKuaiShouActive;

    /// <summary>A report that waits for the device's advertising id goes out when the id arrives.</summary>
    public void Subscribe()
    {
        if (CNChannelTools.Instance.IsDouyinChannel()) RangersAppLogUtils.Instance.OnOaidLoadedResultAction.Add(OnOaid);
        if (!CNChannelTools.Instance.IsCnChannel()) return;

        KuaiShouAnalyticsUtils.Instance.OnOaidLoadedResultAction.Add(_ => ReportThirdPlatformActivate());
        // A failed request for the id also triggers the report, which then goes out without
        // waiting longer.
        KuaiShouAnalyticsUtils.Instance.OnOaidLoadFailedAction.Add(_ => ReportThirdPlatformActivate());
    }

    public void ReportLogin()
    {
        if (CNChannelTools.Instance.IsDouyinChannel())
        {
            // Set before the id is checked, so an id that arrives during the wait can report. One
            // that came before login was ignored by OnOaid and is caught by HadGetOaid here.
            isCanReportDouyin = true;
            if (RangersAppLogUtils.Instance.HadGetOaid) ReportDouyinRegister();
            else Later(DouyinWait, ReportDouyinRegister);
        }
        else if (CNChannelTools.Instance.IsCnChannel())
        {
            var kuaiShou = KuaiShouAnalyticsUtils.Instance;
            kuaiShou.InitAndGetOaid();
            // When permission must still be asked for, no timer starts, and the report is left to
            // the callbacks of Subscribe.
            if (kuaiShou.HadGetOaid) ReportThirdPlatformActivate();
            else if (!kuaiShou.IsNeedRequestPermission()) Later(KuaiShouWait, ReportThirdPlatformActivate);
        }
    }

    public void ReportDouyinRegister()
    {
        if (hadReportDouyin) return;

        hadReportDouyin = true;
        if (!isRegistered.Value) RangersAppLogUtils.Instance.EventRegister(Method);
        isRegistered.Value = true;
        RangersAppLogUtils.Instance.EventLogin(Method, true);
    }

    public void ReportThirdPlatformActivate()
    {
        // The channel is checked before the flag is set, so a call on another channel does not use
        // up the report.
        if (hadReportKuaiShouActive || !CNChannelTools.Instance.IsCnChannel()) return;

        hadReportKuaiShouActive = true;
        KuaiShouAnalyticsUtils.Instance.ReportThirdPlatformActivate();
    }

    private void OnOaid(string oaid)
    {
        if (isCanReportDouyin) ReportDouyinRegister();
    }

    /// <summary>
    /// The timer is not cancelled when the id comes first; its report then finds the flag set and
    /// returns.
    /// </summary>
    private static void Later(float seconds, Action report)
    {
        NetWorkManager.Instance.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.RealSeconds(seconds);
            report();
        }
    }
}

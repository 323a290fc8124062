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

    private static readonly StoredBool isRegistered = new("HadRangerAppRegistered", KeyStore.Device);

    private bool _isCanReportDouyin;
    private bool _hadReportDouyin;
    private bool _hadReportKuaiShouActive;

    /// <summary>A report that waits for the device's advertising id goes out when the id arrives.</summary>
    public void Subscribe()
    {
        if (CNChannelTools.Instance.IsDouyinChannel()) RangersAppLogUtils.Instance.OnOaidLoadedResultAction.Add(OnOaidLoadedResultAction);
        if (!CNChannelTools.Instance.IsCnChannel()) return;

        KuaiShouAnalyticsUtils.Instance.OnOaidLoadedResultAction.Add(_ => ReportThirdPlatformActivate());
        KuaiShouAnalyticsUtils.Instance.OnOaidLoadFailedAction.Add(_ => ReportThirdPlatformActivate());
    }

    public void ReportLogin()
    {
        if (CNChannelTools.Instance.IsDouyinChannel())
        {
            _isCanReportDouyin = true;
            if (RangersAppLogUtils.Instance.HadGetOaid) ReportDouyinRegister();
            else Later(DouyinWait, ReportDouyinRegister);
        }
        else if (CNChannelTools.Instance.IsCnChannel())
        {
            var kuaiShou = KuaiShouAnalyticsUtils.Instance;
            kuaiShou.InitAndGetOaid();
            if (kuaiShou.HadGetOaid) ReportThirdPlatformActivate();
            else if (!kuaiShou.IsNeedRequestPermission()) Later(KuaiShouWait, ReportThirdPlatformActivate);
        }
    }

    public void ReportDouyinRegister()
    {
        if (_hadReportDouyin) return;

        _hadReportDouyin = true;
        if (!isRegistered.Value) RangersAppLogUtils.Instance.EventRegister(Method);
        isRegistered.Value = true;
        RangersAppLogUtils.Instance.EventLogin(Method, true);
    }

    public void ReportThirdPlatformActivate()
    {
        if (_hadReportKuaiShouActive || !CNChannelTools.Instance.IsCnChannel()) return;

        _hadReportKuaiShouActive = true;
        KuaiShouAnalyticsUtils.Instance.ReportThirdPlatformActivate();
    }

    private void OnOaidLoadedResultAction(string oaid)
    {
        if (_isCanReportDouyin) ReportDouyinRegister();
    }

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

/*
 * Answers every identifier query with an empty string and every permission query with false, so
 * callers have nothing to ask the player for.
 */
namespace Brenvale.Game.Kits;

/// <summary>Stands in for the device identifier services. A desktop has no such identifiers.</summary>
internal sealed class DesktopAttribution
{
    public DesktopAttribution getInstance() => this;

    public string getAppsFlyerUID(object activity) => "";

    public void Init(object activity, bool isDebug)
    {
    }

    /// <summary>
    /// The failure goes out through KitAnswer and so arrives with a later frame, after this call
    /// has returned.
    /// </summary>
    public void GetOaid(object activity) =>
        KitAnswer.Send("KuaiShouAnalyticsUtils", nameof(KuaiShouAnalyticsUtils.OnOaidLoadedError), "A desktop has no advertising id.");

    public string GetIMEI(object activity) => "";

    public string GetAndroidMac(object activity) => "";

    public bool IsShouldRequestReadPhoneState() => false;

    public bool IsNeedRequestPermission() => false;

    public void onOaidPermissionsResult(bool isGranted)
    {
    }
}

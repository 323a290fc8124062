using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>The service that tells where an installation came from.</summary>
[Pending("kits")]
public sealed class InstallAttribution : InnerSingleton<InstallAttribution>
{
    public string GetDeviceId() => "";

    public void SetImei(string imei)
    {
    }

    public void SetAndroidId(string androidId)
    {
    }
}

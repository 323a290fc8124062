using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>What the device tells of itself.</summary>
[Pending("kits")]
public sealed class PellixNativeUtil : InnerSingleton<PellixNativeUtil>
{
    /// <summary>Opens this device's account: never log or show it.</summary>
    public string GetDeviceId() => App.Current.Get<Device>().Id;

    public string getIMEI() => "";

    public string getAndroidId() => "";

    /// <summary>Opens the platform's question for a review.</summary>
    public void pullupAppReview()
    {
    }

    public int getABTestType() => 1;
}

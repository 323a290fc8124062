using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>What the device tells of itself.</summary>
[Pending("kits")]
public sealed class PellixNativeUtil : InnerSingleton<PellixNativeUtil>
{
    public string getIMEI() => "";

    public string getAndroidId() => "";

    public int getABTestType() => 1;
}

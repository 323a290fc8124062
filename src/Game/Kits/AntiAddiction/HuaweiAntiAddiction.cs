using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>On the Huawei channel the store itself enforces the limits for minors; the game only logs it.</summary>
[ObjectName("HuaweiAntiAddictionObj")]
public sealed class HuaweiAntiAddiction : KeptSingleton<HuaweiAntiAddiction>
{
    public void Initialize()
    {
    }

    public void LoginCheck() => Log.Info("HuaweiAntiAddiction LoginCheck");

    public void RestrictCheck() => Log.Info("HuaweiAntiAddiction RestrictCheck");

    /// <summary>Called by the kit.</summary>
    public void onRestrictCheck(string jsonData) => Log.Info("HuaweiAntiAddiction onRestrictCheck " + jsonData);
}

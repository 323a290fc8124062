using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The month card.</summary>
[Pending("store")]
public sealed class VipDataManager : InnerSingleton<VipDataManager>
{
    public bool IsMonthCardOpened() => true;
}

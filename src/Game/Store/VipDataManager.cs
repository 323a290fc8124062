using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The month card.</summary>
public sealed class VipDataManager : InnerSingleton<VipDataManager>
{
    [Pending("store")]
    public bool IsMonthCardOpened() => true;
}

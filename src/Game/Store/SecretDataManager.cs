using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The mystery shop.</summary>
public sealed class SecretDataManager : InnerSingleton<SecretDataManager>
{
    [Pending("store")]
    public void InitLocalData()
    {
    }
}

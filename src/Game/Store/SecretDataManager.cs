using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The mystery shop.</summary>
[Pending("store")]
public sealed class SecretDataManager : InnerSingleton<SecretDataManager>
{
    public void InitLocalData()
    {
    }
}

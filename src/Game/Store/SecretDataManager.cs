using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The mystery shop.</summary>
public sealed class SecretDataManager : InnerSingleton<SecretDataManager>
{
    [Pending("store")]
    public void InitLocalData()
    {
    }

    [Pending("store")]
    public List<int> CurMysteryStoreKitId { get; } = [];

    [Pending("store")]
    public DateTime MysteryStoreStartDate => default;

    [Pending("store")]
    public bool IsMysteryStoreActived() => false;

    [Pending("store")]
    public bool IsMysteryStoreEnd() => false;
}

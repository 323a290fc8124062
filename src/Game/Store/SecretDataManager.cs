/*
 * Answers questions about the mystery shop with fixed values: false for each state and red point,
 * 0 for a price or shop id, and the default date as its start. RequestShopExchange and
 * InitLocalData have empty bodies, so calling them changes nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The mystery shop.</summary>
public sealed class SecretDataManager : InnerSingleton<SecretDataManager>
{
    [Pending("store")]
    public bool HasRewardRedPoint() => false;

    [Pending("store")]
    public bool HasNewSecretRed() => false;

    [Pending("store")]
    public int GetShopPriceNum(PuzzleName level, int type, int season) => 0;

    [Pending("store")]
    public int GetSecretShopIdByLevelId(PuzzleName level) => 0;

    [Pending("store")]
    public void RequestShopExchange(int shopId, bool isRetry)
    {
    }

    [Pending("store")]
    public void InitLocalData()
    {
    }

    /// <summary>
    /// The list is made once with the instance and handed out itself, so a caller that changes it
    /// changes it for other readers too.
    /// </summary>
    [Pending("store")]
    public List<int> CurMysteryStoreKitId { get; } = [];

    [Pending("store")]
    public DateTime MysteryStoreStartDate => default;

    [Pending("store")]
    public bool IsMysteryStoreActived() => false;

    [Pending("store")]
    public bool IsMysteryStoreEnd() => false;

    [Pending("store")]
    public bool IsMysteryStoreFinished() => false;
}

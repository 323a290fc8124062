namespace Brenvale.Game.Player;

/// <summary>An offer that sells one kit for coins for a limited time.</summary>
public interface ILimitedPurchase
{
    Kit CurLimitedPurchaseKit { get; }

    DateTime StartDate { get; }

    /// <summary>Whether this offer belongs to the current release.</summary>
    bool IsMustReleaseLimited();

    bool IsLimitedPurchaseKit(Kit kit);

    /// <summary>The kits of earlier offers.</summary>
    List<Kit> GetEndActivityKitId();

    /// <summary>Reports the kit once this level has made it complete.</summary>
    void SendLastUnlockAfData(PuzzleName level);

    /// <summary>Coins for each piece.</summary>
    int GetLimitedPurchaseKitPriceRate(Kit kit);

    void InitLocalData();

    bool IsActive();

    bool IsEnd();

    int GetActivityThemeId();

    string CurrentKitIapKey { get; }

    PayProductEnum CurrentKitPayProductEnum { get; }

    bool IsKitUnlockAll(Kit kit);

    string GetKitBuyLeftTime();
}

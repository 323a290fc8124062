namespace Brenvale.Game.Activities.Championships;

/// <summary>What the championships store.</summary>
internal static class ChampionshipKeys
{
    public const string Announced = "ChampionshipsIsShowPopPanelTimeKey";
    public const string Reported = "reprotChampionEnterKey";

    /// <summary>The packs that were started and not delivered, see <see cref="PackOrders"/>.</summary>
    public static StoredText PackOrders { get; } = new("ChampShipBuySuccessIdsKey");

    /// <summary>The room for which the last pack was started.</summary>
    public static StoredText Room { get; } = new("ChampshipsRoomIdKey");

    /// <summary>-1 until the prop that is used in the level was introduced.</summary>
    public static StoredInt PropGuide { get; } = new("ChampshipsShowPropKey", fallback: -1);

    public static StoredBool HasEntered { get; } = new("ChampshipsIsEnterActivityKey_15", KeyStore.Account);

    /// <summary>The player has looked at a guard, and needs no hint any more.</summary>
    public static StoredBool HasSeenGuard { get; } = new("RoleGuideClickedKey");

    /// <summary>The player goes on playing for the ranking although all models of a kit are won.</summary>
    public static StoredBool PlaysOn(int kit) => new($"champions_isShowAllUnLockKey_{kit}", KeyStore.Account);
}

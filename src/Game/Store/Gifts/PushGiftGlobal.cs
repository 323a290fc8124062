namespace Brenvale.Game.Store;

/// <summary>The numbers of the sky-drop offers.</summary>
public static class PushGiftGlobal
{
    /// <summary>From this sum of dollars on, only the larger offer of each kind is pushed.</summary>
    public const float LEVEL_BY_PRICE = 9.98f;

    /// <summary>From this sum of dollars on, the super offer is never pushed.</summary>
    public const float LEVE_SUPER_BY_PRICE = 1.98f;

    /// <summary>The pause after an offer's end before it is pushed again.</summary>
    public const double PERIOD_DAYS = 3;
    public const double EFFECTIVE_HOURS = 4;
    public const int GIFT_GOLD_01 = 1001;
    public const int GIFT_GOLD_02 = 1002;
    public const int GIFT_DIAMOND_01 = 2001;
    public const int GIFT_DIAMOND_02 = 2002;
    public const int GIFT_SUPER_01 = 3001;
}

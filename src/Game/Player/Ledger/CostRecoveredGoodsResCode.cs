namespace Brenvale.Game.Player;

/// <summary>The outcome of buying an item for diamonds.</summary>
public enum CostRecoveredGoodsResCode
{
    SERVER_DATA_ERROR = -999,
    USER_DATA_ERROR = -101,
    USER_CANCEL = -100,
    USER_DIAMOND_ACCOUNT_NOTEXIST = -1,
    OK = 0,
    NETWORK_ERROR = 1,
    USER_DIAMOND_NOTENOUGH = 18,
    USER_DIAMOND_INITDIAMONDERR = 21,
    USER_RESOURCE_NOTENOUGH = 70,
    USER_DIAMOND_NoConfigDATA = 100,
    DEFAULT = 1000,
}

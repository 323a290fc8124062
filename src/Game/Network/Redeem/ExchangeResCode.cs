namespace Brenvale.Game.Network;

/// <summary>The outcome of redeeming a gift code.</summary>
public enum ExchangeResCode
{
    DATA_ERROR = -999, // the reply could not be read
    OK = 0,
    NETWORK_ERROR = 1,
    INVALID_INPUT = 2,
    CODE_NOTEXIST = 12,
    CODE_USED = 13,
    CODE_SAME_TYPE_USED = 14,
}

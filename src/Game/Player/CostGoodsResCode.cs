namespace Brenvale.Game.Player;

/// <summary>The outcome of spending goods that the server keeps.</summary>
public enum CostGoodsResCode
{
    SERVER_DATA_ERROR = -999,
    USER_DATA_ERROR = -101,
    USER_CANCEL = -100,
    OK = 0,
    NETWORK_ERROR = 1,
    USER_DIAMOND_NOTENOUGH = 18,
    USER_DIAMOND_COSTNUMERR = 19,
    USER_DIAMOND_INITDIAMONDERR = 20,
    USER_DIAMOND_RESERVEHANDLE = 25, // the request was already carried out; it counts as paid
    USER_RESOURCE_NOTENOUGH = 70,
}

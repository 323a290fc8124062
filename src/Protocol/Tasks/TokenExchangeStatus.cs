namespace Brenvale.Protocol;

/// <summary>Whether weekly tokens can be exchanged for an item.</summary>
public enum TokenExchangeStatus
{
    UnExchange = 0,
    CanExchange = 1,
    Exchanged = 2,
}

namespace Brenvale.Protocol;

/// <summary>Whether a model was traded for, or can be.</summary>
public enum WorkShopModelExchangeStatus
{
    UnExchange = 0,
    Exchanged = 1,
    CanExchange = 2,
}

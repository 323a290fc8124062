namespace Brenvale.Protocol;

/// <summary>A model of the workshop, and whether it can be had.</summary>
public sealed record WorkShopLevel(int id, int levelId, List<CBagItem> fragmentList, WorkShopModelExchangeStatus isExchange);

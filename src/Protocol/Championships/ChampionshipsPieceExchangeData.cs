namespace Brenvale.Protocol;

/// <summary>A model that was exchanged for materials.</summary>
public sealed record ChampionshipsPieceExchangeData(int levelId, List<CBagItem> changeItemList) : IGoodsTotals;

namespace Brenvale.Protocol;

/// <summary>Asks who leads some rank lists.</summary>
public sealed record ActRankListTop1ReqData(List<ActRankListTop1ReqDataConfig> actRankListConfigs);

namespace Brenvale.Protocol;

/// <summary>The activities whose red points the game asks for.</summary>
public sealed record OverAllActivityRedPointReqData(List<OverAllActivityOpenStateReqDataConfig> actList);

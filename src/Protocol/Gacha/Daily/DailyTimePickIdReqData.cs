namespace Brenvale.Protocol;

/// <summary>Picks a <see cref="DailyTimeReOpenData"/> by its id.</summary>
public sealed record DailyTimePickIdReqData(int id);

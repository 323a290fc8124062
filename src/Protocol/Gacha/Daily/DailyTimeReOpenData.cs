namespace Brenvale.Protocol;

/// <summary>A kit that can be picked for the time-limited gacha, for <paramref name="eventTime"/> days.</summary>
public sealed record DailyTimeReOpenData(int id, int order, string desc, int themeId, int charId, int eventTime);

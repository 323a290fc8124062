namespace Brenvale.Protocol;

/// <summary>For analytics: the type of a new model or piece, and the round's draw that brought it.</summary>
public sealed record GachaHunchLog(int type, int hunchTimes);

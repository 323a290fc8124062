namespace Brenvale.Protocol;

/// <summary>Asks for the tasks of some kinds.</summary>
public sealed record MysteryConfigReqData(List<int> secretIdList, int id);

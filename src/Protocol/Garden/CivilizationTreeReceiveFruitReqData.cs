namespace Brenvale.Protocol;

/// <summary>Picks flowers.</summary>
/// <param name="minute">The minutes of growth that the player was offered.</param>
public sealed record CivilizationTreeReceiveFruitReqData(int Id, CTreeReceiveType type, int IsVip, int minute);

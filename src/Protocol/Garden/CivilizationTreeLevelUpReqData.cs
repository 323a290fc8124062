namespace Brenvale.Protocol;

/// <summary>Raises the garden's level in one property.</summary>
public sealed record CivilizationTreeLevelUpReqData(int Id, CTreeMainPropertiesType type, int IsVip);

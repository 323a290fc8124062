namespace Brenvale.Game.Pets;

/// <summary>How the choice panel of the small house opens.</summary>
public sealed record SmallHouseChoice(HouseBtnTypeEnum Tab, bool IsFromGuide = false);

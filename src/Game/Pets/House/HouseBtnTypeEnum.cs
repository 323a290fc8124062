namespace Brenvale.Game.Pets;

/// <summary>The tab that opens with the small house.</summary>
public enum HouseBtnTypeEnum
{
    None = -1,
    Ground = 0,
    Build = 1,
    Decorate = 2,
}

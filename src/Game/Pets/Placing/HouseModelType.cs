namespace Brenvale.Game.Pets;

/// <summary>What a model is in the small house.</summary>
public enum HouseModelType
{
    None = 0,
    Ground = 1,
    Build = 2,
    Decorate = 3,
}

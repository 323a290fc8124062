namespace Brenvale.Game.Pets;

/// <summary>The tabs of <see cref="AllBuildsPanel"/>.</summary>
public enum BuildType
{
    None = 0,
    Build = 1,
    Draw = 2,
    Decorate = 3,
}

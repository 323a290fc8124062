namespace Brenvale.Game.Pets;

/// <summary>The tabs for building on the pet island.</summary>
public enum BuildBtnTypeEnum
{
    None = -1,
    Build = 0,
    Sky = 1,
    Decorate = 2,
}

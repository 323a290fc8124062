namespace Brenvale.Game.Home;

/// <summary>The settings of the player's own world.</summary>
public enum MyWorldPersonalizedSettingEnum
{
    None = 0,
    ChangeMode = 1,
}

namespace Brenvale.Game.Profile;

/// <summary>Whose world is visited.</summary>
public enum EnterOtherWorldType
{
    None = -1,
    Other = 1,
    MySelf = 2,
}

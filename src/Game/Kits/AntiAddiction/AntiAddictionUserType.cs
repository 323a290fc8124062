namespace Brenvale.Game.Kits;

/// <summary>How old the anti-addiction kit takes the player for.</summary>
public enum AntiAddictionUserType
{
    USER_TYPE_NONE = -1,
    USER_TYPE_UNKNOWN = 0,
    USER_TYPE_CHILD = 1,
    USER_TYPE_TEEN = 2,
    USER_TYPE_YOUNG = 3,
    USER_TYPE_ADULT = 4,
    USER_TYPE_TWELVE = 5,
}

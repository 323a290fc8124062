namespace Brenvale.Game.Kits;

/// <summary>By which kind of id the anti-addiction kit knows the player.</summary>
public enum DeviceIdType
{
    DEVICE_ID_TYPE_DEVICE = 0,
    DEVICE_ID_TYPE_FACEBOOK = 1,
    DEVICE_ID_TYPE_GOOGLE_PLAY = 2,
    DEVICE_ID_TYPE_GAME_CENTER = 3,
}

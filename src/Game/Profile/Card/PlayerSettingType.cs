/*
 * Names the views for visitors; the values are not look flags, since flag 1 means PetHome, which
 * is 2 here.
 */
namespace Brenvale.Game.Profile;

public enum PlayerSettingType
{
    None = 0,
    MyWorld = 1,
    PetHome = 2,
}

namespace Brenvale.Game.Network;

/// <summary>What an answer of the account service is about.</summary>
internal enum AccountEvent
{
    GameData = 2,
    Login = 3,
    Conflict = 4,
    LastAccount = 5,
    AccountRemoved = 6,
    DeviceAndSocialData = 7,
    SocialData = 8,
    MessageBox = 9,
    MessageStatus = 11,
    Last = MessageStatus,
}

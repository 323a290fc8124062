namespace Brenvale.Game.Network;

/// <summary>Why the save of another account is being fetched.</summary>
internal enum ProtocolType
{
    none = 0,
    socialAccountToGetSocialAccountData = 2,
    takeTheInitiativeToClick = 3, // the player asked for it in the settings
}

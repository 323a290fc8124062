namespace Brenvale.Protocol;

/// <summary>The result codes that concern logins; the others stand in <see cref="NetWorkErrorCode"/>.</summary>
public static class AccountCode
{
    /// <summary>The token is no longer the account's: it was opened on another device.</summary>
    public const int StaleLogin = -999;

    /// <summary>Not bound: the social account already opens another account, and that one holds a save.</summary>
    public const int SocialAccountTaken = -209;

    /// <summary>This device has not signed in to the social account: it has to do so first, or log in as a device.</summary>
    public const int NotSignedIn = -212;

    /// <summary>Not bound: this account's save is empty and would replace the one that the social account holds.</summary>
    public const int NothingToUpload = -213;

    /// <summary>Not stored: the cloud save would exceed <see cref="NetLimits.SaveBytes"/> or <see cref="NetLimits.SaveKeys"/>.</summary>
    public const int SaveTooLarge = -220;
}

namespace Brenvale.Protocol;

/// <summary>
/// The account service: every path takes a POST with a JSON record and answers a <see cref="MessageDataTemplate{T}"/>.
/// All but the first four want the headers <see cref="NetHeaders.UserId"/> and <see cref="NetHeaders.Token"/> of a login.
/// </summary>
public static class AccountPaths
{
    /// <summary><see cref="LoginRequest"/> to <see cref="LoginData"/>: opens the account of a device or of a social account.</summary>
    public const string Login = "account/login";

    /// <summary><see cref="PhoneCodeRequest"/>: sends a code to a phone by text message.</summary>
    public const string PhoneCode = "account/phone-code";

    /// <summary><see cref="PhoneSignIn"/>: proves with the code that the phone belongs to whoever holds the device.</summary>
    public const string PhoneSignIn = "account/phone-sign-in";

    /// <summary><see cref="TestSignIn"/>: signs a device in with one of the identities that the server was given for tests.</summary>
    public const string TestSignIn = "account/test-sign-in";

    /// <summary><see cref="BindRequest"/> to <see cref="LoginData"/>: from now on the social account opens this account too.</summary>
    public const string Bind = "account/bind";

    /// <summary>
    /// <see cref="SaveUpload"/>: stores and removes keys of the cloud save. What was changed under a login that has ended since
    /// is refused with <see cref="AccountCode.StaleLogin"/>, because another device has played on: drop it.
    /// </summary>
    public const string Save = "account/save";

    /// <summary><see cref="SocialAccount"/> to a text: the cloud save of a social account, "{}" when it has none.</summary>
    public const string SocialSave = "account/social-save";

    /// <summary><see cref="SocialAccount"/>: notes which social account this device last played with.</summary>
    public const string LastAccount = "account/last-account";

    /// <summary>No record: forgets what <see cref="LastAccount"/> noted; no save is touched.</summary>
    public const string ForgetLastAccount = "account/forget-last-account";

    /// <summary>No record to <see cref="LastAccountData"/>: what <see cref="LastAccount"/> noted, with that account's save.</summary>
    public const string LastAccountData = "account/last-account-data";

    /// <summary><see cref="MailRequest"/> to a list of <see cref="MailEntry"/>: the player's mails.</summary>
    public const string Mails = "account/mails";

    /// <summary><see cref="MailStatus"/> to the same record: marks mails as read, claimed or deleted.</summary>
    public const string MailStatus = "account/mail-status";
}

/*
 * Records in AccountStore which social accounts a device has proved to hold. For a phone,
 * PhoneCode sends a code and PhoneSignIn trades it for the sign-in; TestSignIn skips the code for
 * identities listed in the options. The pending codes are shared by both phone handlers, so one
 * instance must serve both steps.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Lets a device prove that it holds a social account; without that proof the account can't be opened, bound or read.</summary>
internal sealed class SignInMessages : IMessages
{
    private const int PhoneDigits = 11;

    private readonly PhoneCodes codes = new();
    /// <summary>
    /// Set by Map, which must run before a handler does.
    /// </summary>
    private GameServerOptions options = null!;

    public void Map(MessageRoutes routes)
    {
        options = routes.Options;
        routes.On(AccountPaths.PhoneCode, PhoneCode);
        routes.On(AccountPaths.PhoneSignIn, PhoneSignIn);
        routes.On(AccountPaths.TestSignIn, TestSignIn);
    }

    private Reply PhoneCode(Visitor visitor, PhoneCodeRequest request)
    {
        if (request.PhoneNumber.Length != PhoneDigits || !request.PhoneNumber.All(char.IsAsciiDigit)) return NetWorkErrorCode.INVALID_PARAM;
        // Checked before a code is made, so that a server without a sender doesn't start the pause
        // between codes.
        if (options.SendTextMessage is not { } send) return NetWorkErrorCode.OUT_SERVER_ERROR;
        // Null means that the last code is less than 50 seconds old.
        if (codes.New(request.PhoneNumber, visitor.Now) is not { } code) return NetWorkErrorCode.SERVER_BUSY;

        // The server doesn't know the player's language, so the message has a line in each.
        send(request.PhoneNumber, $"您的验证码是 {code}，5 分钟内有效。\nYour code is {code}. It is valid for 5 minutes.");
        return NetWorkErrorCode.OK;
    }

    private Reply PhoneSignIn(Visitor visitor, PhoneSignIn request)
    {
        // Comes before Take, because Take counts a try and uses up a right code.
        if (!Secret.CanBe(request.DeviceId)) return NetWorkErrorCode.INVALID_PARAM;
        if (!codes.Take(request.PhoneNumber, request.Code, visitor.Now)) return NetWorkErrorCode.CHECK_ERROR;

        new AccountStore(visitor).SignIn(Secret.Hash(request.DeviceId), AccountKind.Phone, request.PhoneNumber);
        return NetWorkErrorCode.OK;
    }

    private Reply TestSignIn(Visitor visitor, TestSignIn request)
    {
        // Device accounts are opened by the device's own hash and never by a sign-in.
        if (!Secret.CanBe(request.DeviceId) || request.Kind == AccountKind.Device || !Enum.IsDefined(request.Kind))
            return NetWorkErrorCode.INVALID_PARAM;
        if (!options.TestIdentities.Contains(request.SocialId)) return NetWorkErrorCode.PERMISSION_DENIED;

        new AccountStore(visitor).SignIn(Secret.Hash(request.DeviceId), request.Kind, request.SocialId);
        return NetWorkErrorCode.OK;
    }
}

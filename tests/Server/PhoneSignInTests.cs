/*
 * Tests signing in with a code sent by text message. One test goes through the server, reading the
 * code from TextMessages and moving Clock; the other asks PhoneCodes directly and passes the times
 * in.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class PhoneSignInTests : ServerTest
{
    private const string Phone = "13800138000", Device = "the device of the phone's owner";

    [Fact]
    public async Task APhoneSignsInWithAFreshCodeAndFewTries()
    {
        var code = await NewCode();
        Assert.Equal(NetWorkErrorCode.SERVER_BUSY, (await Post<object>(AccountPaths.PhoneCode, new PhoneCodeRequest(Phone))).code);

        // Six minutes outlast the code's life of five, and also the wait before a new one may be
        // asked for.
        Clock.Now += TimeSpan.FromMinutes(6);
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));

        code = await NewCode();
        // Five wrong entries use the code up, so even the right one is refused afterwards.
        for (var i = 0; i < 5; i++) Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter("wrong"));
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));

        Clock.Now += TimeSpan.FromMinutes(1);
        code = await NewCode();
        Assert.Equal(0, await Enter(code));
        // A code works once; the sign-in before has consumed it.
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));
        Assert.Equal(0, (await Post<LoginData>(AccountPaths.Login, new LoginRequest(Device, AccountKind.Phone, Phone))).code);

        async Task<string> NewCode()
        {
            Assert.Equal(0, (await Post<object>(AccountPaths.PhoneCode, new PhoneCodeRequest(Phone))).code);
            var (to, text) = TextMessages.Last();
            Assert.Equal(Phone, to);
            // Takes the first six digits of the text, so no other digit may come before the code.
            return string.Concat(text.Where(char.IsAsciiDigit).Take(6));
        }

        async Task<int> Enter(string entered) =>
            (await Post<object>(AccountPaths.PhoneSignIn, new PhoneSignIn(Device, Phone, entered))).code;
    }

    /// <param name="next">When another code is asked for, in seconds after the first one; 0 for never.</param>
    /// <param name="entered">When the last code is entered.</param>
    [Theory]
    [InlineData(0, 300, true)]
    [InlineData(0, 301, false)]
    [InlineData(49, 50, false)]
    [InlineData(50, 51, true)]
    public void ACodeLivesForFiveMinutesAndTheNextOneComesAfterFiftySeconds(int next, int entered, bool isRight)
    {
        var (codes, start) = (new PhoneCodes(), Clock.Now);
        var code = codes.New(Phone, start)!;
        // New gives null during the wait. At 49 seconds the code becomes "none" and fails; at 50 a
        // new one is given and works.
        if (next > 0) code = codes.New(Phone, start.AddSeconds(next)) ?? "none";
        Assert.Equal(isRight, codes.Take(Phone, code, start.AddSeconds(entered)));
    }
}

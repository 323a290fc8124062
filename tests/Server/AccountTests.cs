/*
 * Sends account requests to a test server and checks which login may act on an account and which
 * save it then finds. LogIn opens a device's account and gives a player whose posts carry that
 * login, while the plain Post sends only the headers it is handed. A social account takes two
 * steps: SignIn ties it to a device, and only then do binding, reading its save or logging in with
 * it succeed. Restart and the clock show what outlives the running server and how long a token
 * counts.
 */
using System.Text;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class AccountTests : ServerTest
{
    /// <summary>
    /// Must stay long enough to be accepted as a device, since "a short device" is refused with
    /// INVALID_PARAM.
    /// </summary>
    private const string OtherDevice = "the device of another player";

    [Fact]
    public async Task ADeviceOpensItsOwnAccountAgainWithWhatWasSaved()
    {
        var first = await LogIn();
        var other = await LogIn(OtherDevice);
        Assert.Equal("{}", first.Login.UserData);
        Assert.NotEqual(first.Login.UserId, other.Login.UserId);

        // Entries apply in order: the second name replaces the first, and a city without a value
        // removes the city set before it. Only the name is left, and its quotes and foreign
        // letters must survive the restart.
        await first.Post(AccountPaths.Save,
            new SaveUpload([new("name", "Ada"), new("city", "9"), new("name", "Ada \"L\" 林"), new("city")]));
        Restart();

        var again = await LogIn();
        Assert.Equal(first.Login.UserId, again.Login.UserId);
        Assert.Equal("""{"name":"Ada \"L\" 林"}""", again.Login.UserData);
    }

    [Fact]
    public async Task OnlyTheCurrentLoginOfAnAccountCounts()
    {
        var player = await LogIn();
        var other = await LogIn(OtherDevice);
        var earlier = player.Login.Token;
        player = await LogIn();
        // A second login from the same device does not end the first one at once: the earlier
        // token still gives 0 here and turns stale only after two days and another login.
        Assert.Equal(0, await CodeWith(player.Login.UserId, earlier));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, other.Login.Token));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, ""));
        // Posted without the player's headers, so the server has no login to go by.
        Assert.Equal(AccountCode.StaleLogin, (await Post<object>(AccountPaths.Save, new SaveUpload([]))).code);

        Clock.Now += TimeSpan.FromDays(2);
        player = await LogIn();
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, earlier));

        await SignIn(OtherDevice, "ada");
        // This text is the device behind LogIn without an argument. The sign-in must name the same
        // one, or the Bind that follows is refused.
        await SignIn("the device of the first player", "ada");
        await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "ada"));
        // Logging in from another device through the shared social account ends the first device's
        // login at once, unlike a repeated login from the same device.
        await Post<LoginData>(AccountPaths.Login, new LoginRequest(OtherDevice, AccountKind.GooglePlay, "ada"));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, player.Login.Token));
    }

    [Fact]
    public async Task WhatOpensAnAccountIsNotInTheServersFiles()
    {
        var player = await LogIn();
        Restart();
        // The files are searched as raw bytes, so a token or device stored as plain UTF-8 text is
        // found whatever the file format; IndexOf gives -1 when there is no match.
        var files = Directory.GetFiles(Path.Combine(Folder, "data")).Select(File.ReadAllBytes).ToList();
        Assert.All(files, file => Assert.Equal(-1, file.AsSpan().IndexOf(Encoding.UTF8.GetBytes(player.Login.Token))));
        Assert.All(files, file => Assert.Equal(-1, file.AsSpan().IndexOf("the device of the first player"u8)));
    }

    [Fact]
    public async Task ASocialAccountIsClosedToDevicesThatHaveNotSignedIn()
    {
        // There is a valid login but no SignIn, so each path that names the social account has to
        // refuse it.
        var player = await LogIn();
        var ada = new SocialAccount(AccountKind.GooglePlay, "ada");
        var login = new LoginRequest("the device of the first player", ada.Kind, ada.SocialId);

        Assert.Equal(AccountCode.NotSignedIn, (await Post<LoginData>(AccountPaths.Login, login)).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.Bind, new BindRequest(ada.Kind, ada.SocialId))).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.SocialSave, ada)).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.LastAccount, ada)).code);
        // Unlike "ada" and "bob", "eve" is turned away at the sign-in itself, so a new test has to
        // use a name the server accepts.
        Assert.Equal(NetWorkErrorCode.PERMISSION_DENIED, await SignIn("the device of the first player", "eve"));
    }

    [Fact]
    public async Task ABoundSocialAccountBringsSaveAndGoodsToAnotherDevice()
    {
        var player = await LogIn();
        await player.Store("name", "Ada");
        await player.Add(Goods.Coin, 50);
        await SignIn("the device of the first player", "ada");
        // Signed in but not yet bound, the social account has no save, which reads as an empty
        // object and not as an error.
        Assert.Equal("{}", (await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "ada"))).data);
        Assert.Equal(0, (await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "ada"))).code);

        await SignIn(OtherDevice, "ada");
        var there = await Post<LoginData>(AccountPaths.Login, new LoginRequest(OtherDevice, AccountKind.GooglePlay, "ada"));
        Assert.Equal("""{"name":"Ada"}""", there.data!.UserData);
        // The reply of the social login is wrapped in a TestPlayer, so the goods are asked for
        // with the login of the new device.
        Assert.Equal(50, await new TestPlayer(this, there.data).Count(Goods.Coin));
    }

    [Fact]
    public async Task BindingReplacesAnotherSaveOnlyWhenAskedAndNeverByAnEmptyOne()
    {
        var owner = await LogIn(OtherDevice);
        await owner.Store("name", "Bob");
        await SignIn(OtherDevice, "bob");
        await owner.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob"));

        var player = await LogIn();
        await SignIn("the device of the first player", "bob");
        // The save of "bob" is protected twice: without replace the bind reports the account as
        // taken, and with replace it still fails while the player's own save is empty.
        Assert.Equal(AccountCode.SocialAccountTaken, await Bind(replace: false));
        Assert.Equal(AccountCode.NothingToUpload, await Bind(replace: true));

        await player.Store("name", "Ada");
        Assert.Equal(0, await Bind(replace: true));
        var social = await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "bob"));
        Assert.Equal("""{"name":"Ada"}""", social.data);
        // Replacing moves only the social account. The former owner's device still opens its own
        // account with its own save.
        Assert.Equal("""{"name":"Bob"}""", (await LogIn(OtherDevice)).Login.UserData);

        async Task<int> Bind(bool replace) =>
            (await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob", replace))).code;
    }

    [Fact]
    public async Task ADeviceRemembersItsLastSocialAccountUntilToldToForget()
    {
        var player = await LogIn();
        await player.Store("name", "Ada");
        await SignIn("the device of the first player", "ada");
        await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "ada"));
        await player.Post(AccountPaths.LastAccount, new SocialAccount(AccountKind.GooglePlay, "ada"));

        var last = await player.Post<LastAccountData>(AccountPaths.LastAccountData);
        // The reply joins the social id with the bound account's user id and save; after
        // forgetting, the same request gives an empty id, 0 and an empty object.
        Assert.Equal(new LastAccountData("ada", player.Login.UserId, """{"name":"Ada"}"""), last.data);

        await player.Post(AccountPaths.ForgetLastAccount);
        last = await player.Post<LastAccountData>(AccountPaths.LastAccountData);
        Assert.Equal(new LastAccountData("", 0, "{}"), last.data);
    }

    [Fact]
    public async Task AnotherDeviceTakesTheLostOnesPlaceWithItsSocialAccount()
    {
        // No device has logged in yet, so there is no place to take and the answer is false.
        Assert.False(Server.ReplaceDevice(OtherDevice));
        await LogIn("the device of an earlier player");
        // The minute gives the two logins different times. The user id compared below shows that
        // the new device takes the place of the one seen last, not of the earlier player.
        Clock.Now += TimeSpan.FromMinutes(1);
        var player = await LogIn();
        await player.Store("name", "Ada");
        await SignIn("the device of the first player", "ada");
        var ada = new SocialAccount(AccountKind.GooglePlay, "ada");
        await player.Post(AccountPaths.Bind, new BindRequest(ada.Kind, ada.SocialId));
        await player.Post(AccountPaths.LastAccount, ada);

        Assert.True(Server.ReplaceDevice(OtherDevice));
        // The device already holds the place it asked for, so a second call changes nothing and
        // gives false.
        Assert.False(Server.ReplaceDevice(OtherDevice));
        var there = await LogIn(OtherDevice);
        Assert.Equal(player.Login.UserId, there.Login.UserId);
        Assert.Equal("ada", (await there.Post<LastAccountData>(AccountPaths.LastAccountData)).data!.SocialId);
        // Without a sign-in this path answers NotSignedIn. That it works here shows that the
        // sign-in moved to the new device along with the account.
        Assert.Equal("""{"name":"Ada"}""", (await there.Post<string>(AccountPaths.SocialSave, ada)).data);
    }

    [Fact]
    public async Task NobodySignsInWithADeviceThatCouldBeGuessedOrWithWhatIsNoAccount()
    {
        const string guessable = "a short device", phone = "13800138000";
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.Login, new LoginRequest(guessable, AccountKind.Device)));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.PhoneSignIn, new PhoneSignIn(guessable, phone, "1")));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.PhoneCode, new PhoneCodeRequest("1380013800a")));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await SignIn(guessable, "ada"));
        // Device is not a kind of social account and 99 is only a cast number. Both are refused
        // although the device and the id would pass with GooglePlay.
        foreach (var kind in (AccountKind[])[AccountKind.Device, (AccountKind)99])
            Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.TestSignIn, new TestSignIn(OtherDevice, kind, "ada")));

        async Task<int> CodeOf(string path, object request) => (await Post<object>(path, request)).code;
    }

    [Fact]
    public async Task AnAccountWithoutASaveGivesWayWithoutAQuestion()
    {
        await SignIn(OtherDevice, "bob");
        // The owner binds without ever storing anything, so there is no save to lose and the later
        // bind succeeds without replace, where an account with a save would answer
        // SocialAccountTaken.
        await (await LogIn(OtherDevice)).Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob"));
        var player = await LogIn();
        await player.Store("name", "Ada");
        await SignIn("the device of the first player", "bob");
        Assert.Equal(0, (await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob"))).code);
        var social = await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "bob"));
        Assert.Equal("""{"name":"Ada"}""", social.data);
    }

    /// <summary>
    /// Gives the reply code for tests that expect a refusal; the others call it only for its
    /// effect.
    /// </summary>
    private async Task<int> SignIn(string device, string socialId) =>
        (await Post<object>(AccountPaths.TestSignIn, new TestSignIn(device, AccountKind.GooglePlay, socialId))).code;

    /// <summary>
    /// An empty upload changes no save, so this only probes whether the login is accepted. Writing
    /// the headers by hand lets a test pair any user id with any token.
    /// </summary>
    private async Task<int> CodeWith(int userId, string token) =>
        (await Post<object>(AccountPaths.Save, new SaveUpload([]), (NetHeaders.UserId, $"{userId}"), (NetHeaders.Token, token))).code;
}

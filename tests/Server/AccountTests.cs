using System.Text;
using System.Text.Json.Nodes;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class AccountTests : ServerTest
{
    private const string OtherDevice = "the device of another player";

    [Fact]
    public async Task ADeviceOpensItsOwnAccountAgainWithWhatWasSaved()
    {
        var first = await LogIn();
        var other = await LogIn(OtherDevice);
        Assert.Equal("{}", first.Login.UserData);
        Assert.NotEqual(first.Login.UserId, other.Login.UserId);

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
        Assert.Equal(0, await CodeWith(player.Login.UserId, earlier));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, other.Login.Token));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, ""));
        Assert.Equal(AccountCode.StaleLogin, (await Post<object>(AccountPaths.Save, new SaveUpload([]))).code);

        Clock.Now += TimeSpan.FromDays(2);
        player = await LogIn();
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, earlier));

        await SignIn(OtherDevice, "ada");
        await SignIn("the device of the first player", "ada");
        await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "ada"));
        await Post<LoginData>(AccountPaths.Login, new LoginRequest(OtherDevice, AccountKind.GooglePlay, "ada"));
        Assert.Equal(AccountCode.StaleLogin, await CodeWith(player.Login.UserId, player.Login.Token));
    }

    [Fact]
    public async Task WhatOpensAnAccountIsNotInTheServersFiles()
    {
        var player = await LogIn();
        Restart();
        var files = Directory.GetFiles(Path.Combine(Folder, "data")).Select(File.ReadAllBytes).ToList();
        Assert.All(files, file => Assert.Equal(-1, file.AsSpan().IndexOf(Encoding.UTF8.GetBytes(player.Login.Token))));
        Assert.All(files, file => Assert.Equal(-1, file.AsSpan().IndexOf("the device of the first player"u8)));
    }

    [Fact]
    public async Task ASocialAccountIsClosedToDevicesThatHaveNotSignedIn()
    {
        var player = await LogIn();
        var ada = new SocialAccount(AccountKind.GooglePlay, "ada");
        var login = new LoginRequest("the device of the first player", ada.Kind, ada.SocialId);

        Assert.Equal(AccountCode.NotSignedIn, (await Post<LoginData>(AccountPaths.Login, login)).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.Bind, new BindRequest(ada.Kind, ada.SocialId))).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.SocialSave, ada)).code);
        Assert.Equal(AccountCode.NotSignedIn, (await player.Post(AccountPaths.LastAccount, ada)).code);
        Assert.Equal(NetWorkErrorCode.PERMISSION_DENIED, await SignIn("the device of the first player", "eve"));
    }

    [Fact]
    public async Task ABoundSocialAccountBringsSaveAndGoodsToAnotherDevice()
    {
        var player = await LogIn();
        await player.Store("name", "Ada");
        await player.Add(Goods.Coin, 50);
        await SignIn("the device of the first player", "ada");
        Assert.Equal("{}", (await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "ada"))).data);
        Assert.Equal(0, (await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "ada"))).code);

        await SignIn(OtherDevice, "ada");
        var there = await Post<LoginData>(AccountPaths.Login, new LoginRequest(OtherDevice, AccountKind.GooglePlay, "ada"));
        Assert.Equal("""{"name":"Ada"}""", there.data!.UserData);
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
        Assert.Equal(AccountCode.SocialAccountTaken, await Bind(replace: false));
        Assert.Equal(AccountCode.NothingToUpload, await Bind(replace: true));

        await player.Store("name", "Ada");
        Assert.Equal(0, await Bind(replace: true));
        var social = await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "bob"));
        Assert.Equal("""{"name":"Ada"}""", social.data);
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
        Assert.Equal(new LastAccountData("ada", player.Login.UserId, """{"name":"Ada"}"""), last.data);

        await player.Post(AccountPaths.ForgetLastAccount);
        last = await player.Post<LastAccountData>(AccountPaths.LastAccountData);
        Assert.Equal(new LastAccountData("", 0, "{}"), last.data);
    }

    [Fact]
    public async Task AnotherDeviceTakesTheLostOnesPlaceWithItsSocialAccount()
    {
        Assert.False(Server.ReplaceDevice(OtherDevice));
        await LogIn("the device of an earlier player");
        Clock.Now += TimeSpan.FromMinutes(1);
        var player = await LogIn();
        await player.Store("name", "Ada");
        await SignIn("the device of the first player", "ada");
        var ada = new SocialAccount(AccountKind.GooglePlay, "ada");
        await player.Post(AccountPaths.Bind, new BindRequest(ada.Kind, ada.SocialId));
        await player.Post(AccountPaths.LastAccount, ada);

        Assert.True(Server.ReplaceDevice(OtherDevice));
        Assert.False(Server.ReplaceDevice(OtherDevice));
        var there = await LogIn(OtherDevice);
        Assert.Equal(player.Login.UserId, there.Login.UserId);
        Assert.Equal("ada", (await there.Post<LastAccountData>(AccountPaths.LastAccountData)).data!.SocialId);
        Assert.Equal("""{"name":"Ada"}""", (await there.Post<string>(AccountPaths.SocialSave, ada)).data);
    }

    [Fact]
    public async Task APhoneSignsInWithAFreshCodeAndFewTries()
    {
        const string phone = "13800138000";
        var code = await NewCode();
        Assert.Equal(NetWorkErrorCode.SERVER_BUSY, (await Post<object>(AccountPaths.PhoneCode, new PhoneCodeRequest(phone))).code);

        Clock.Now += TimeSpan.FromMinutes(6);
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));

        code = await NewCode();
        for (var i = 0; i < 5; i++) Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter("wrong"));
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));

        Clock.Now += TimeSpan.FromMinutes(1);
        code = await NewCode();
        Assert.Equal(0, await Enter(code));
        Assert.Equal(NetWorkErrorCode.CHECK_ERROR, await Enter(code));
        Assert.Equal(0, (await Post<LoginData>(AccountPaths.Login, new LoginRequest(OtherDevice, AccountKind.Phone, phone))).code);

        async Task<string> NewCode()
        {
            Assert.Equal(0, (await Post<object>(AccountPaths.PhoneCode, new PhoneCodeRequest(phone))).code);
            var (to, text) = TextMessages.Last();
            Assert.Equal(phone, to);
            return string.Concat(text.Where(char.IsAsciiDigit).Take(6));
        }

        async Task<int> Enter(string entered) =>
            (await Post<object>(AccountPaths.PhoneSignIn, new PhoneSignIn(OtherDevice, phone, entered))).code;
    }

    [Theory]
    [InlineData(0, 300, true)]
    [InlineData(0, 301, false)]
    [InlineData(49, 50, false)]
    [InlineData(50, 51, true)]
    public void ACodeLivesForFiveMinutesAndTheNextOneComesAfterFiftySeconds(int next, int entered, bool isRight)
    {
        var (codes, start) = (new PhoneCodes(), Clock.Now);
        var code = codes.New("13800138000", start)!;
        if (next > 0) code = codes.New("13800138000", start.AddSeconds(next)) ?? "none";
        Assert.Equal(isRight, codes.Take("13800138000", code, start.AddSeconds(entered)));
    }

    [Fact]
    public async Task NobodySignsInWithADeviceThatCouldBeGuessedOrWithWhatIsNoAccount()
    {
        const string guessable = "a short device", phone = "13800138000";
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.Login, new LoginRequest(guessable, AccountKind.Device)));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.PhoneSignIn, new PhoneSignIn(guessable, phone, "1")));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.PhoneCode, new PhoneCodeRequest("1380013800a")));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await SignIn(guessable, "ada"));
        foreach (var kind in (AccountKind[])[AccountKind.Device, (AccountKind)99])
            Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await CodeOf(AccountPaths.TestSignIn, new TestSignIn(OtherDevice, kind, "ada")));

        async Task<int> CodeOf(string path, object request) => (await Post<object>(path, request)).code;
    }

    [Fact]
    public async Task AnAccountWithoutASaveGivesWayWithoutAQuestion()
    {
        await SignIn(OtherDevice, "bob");
        await (await LogIn(OtherDevice)).Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob"));
        var player = await LogIn();
        await player.Store("name", "Ada");
        await SignIn("the device of the first player", "bob");
        Assert.Equal(0, (await player.Post(AccountPaths.Bind, new BindRequest(AccountKind.GooglePlay, "bob"))).code);
        var social = await player.Post<string>(AccountPaths.SocialSave, new SocialAccount(AccountKind.GooglePlay, "bob"));
        Assert.Equal("""{"name":"Ada"}""", social.data);
    }

    [Fact]
    public async Task AMailHasNoOtherStatesThanTheGameKnows()
    {
        Write("rules/Mails.json", """
            [{ "id": 7, "message": { "type": 3, "items": { "item_1": "30", "item_x": "5", "item_2": "many" } } }]
            """);
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Move("7", (RemoteMessageState)9));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Move("7,8", RemoteMessageState.HAD_GOT));
        Assert.Equal(0, await player.Count(Goods.Diamond));
        Assert.Equal((0, 30), (await Move("7", RemoteMessageState.HAD_GOT), await player.Count(Goods.Diamond)));

        async Task<int> Move(string ids, RemoteMessageState state) =>
            (await player.Post(AccountPaths.MailStatus, new MailStatus(ids, state))).code;
    }

    [Fact]
    public async Task AMailShowsInThePlayersLanguageAndPaysOnce()
    {
        Write("rules/Mails.json", """
            [{ "id": 7,
               "message": { "messageTitle": "Hello", "type": 3,
                 "items": { "item_1": "30", "bren_coin": "200", "AC_ICP": "1", "item_2": "-5" } },
               "languages": { "2": { "messageTitle": "你好" } } }]
            """);
        var player = await LogIn();

        var mail = Assert.Single((await player.Post<List<MailEntry>>(AccountPaths.Mails, new MailRequest(3))).data!);
        Assert.Equal(("7", RemoteMessageState.NOT_READ), (mail.id, mail.status));
        Assert.Equal("你好", (string?)JsonNode.Parse(mail.message)!["messageTitle"]);

        foreach (var status in new[] { RemoteMessageState.HAD_GOT, RemoteMessageState.HAD_READ, RemoteMessageState.HAD_GOT })
            Assert.Equal(0, (await player.Post(AccountPaths.MailStatus, new MailStatus("7", status))).code);

        Assert.Equal("",
            (await player.Post<MailStatus>(AccountPaths.MailStatus, new MailStatus("7", RemoteMessageState.HAD_GOT))).data!.ids);
        Assert.Equal(30, await player.Count(Goods.Diamond));
        Assert.Equal(200, await player.Count(Goods.Coin));
        mail = Assert.Single((await player.Post<List<MailEntry>>(AccountPaths.Mails, new MailRequest(0))).data!);
        Assert.Equal(RemoteMessageState.HAD_GOT, mail.status);
    }

    [Theory]
    [InlineData("""{ "type": 3, "itemsList": [{ "item_2": "7" }, { "TipsNum": 4 }] }""", 107, 4)]
    [InlineData("""{ "type": 4, "items": { "bren_coin": "7", "item_3": 4 } }""", 7, 4)]
    [InlineData("""{ "type": 4, "items": { "bren_coin": "0", "item_3": 4, "char_x": 1 } }""", 100, 4)]
    public async Task AMailAddsToWhatThePlayerOwnsAndARepairReplacesIt(string message, int coins, int tips)
    {
        Write("rules/Mails.json", $$"""[{ "id": 7, "message": {{message}} }]""");
        var player = await LogIn();
        await player.Add(Goods.Coin, 100);
        await player.Post(AccountPaths.MailStatus, new MailStatus("7", RemoteMessageState.HAD_GOT));
        Assert.Equal((coins, tips), (await player.Count(Goods.Coin), await player.Count(Goods.Tip)));
    }

    private async Task<int> SignIn(string device, string socialId) =>
        (await Post<object>(AccountPaths.TestSignIn, new TestSignIn(device, AccountKind.GooglePlay, socialId))).code;

    private async Task<int> CodeWith(int userId, string token) =>
        (await Post<object>(AccountPaths.Save, new SaveUpload([]), (NetHeaders.UserId, $"{userId}"), (NetHeaders.Token, token))).code;
}

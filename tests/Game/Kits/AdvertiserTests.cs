/*
 * Plays the attribution of a new player against a local server that stands for both the
 * attribution service and the advertising platforms. Each test prepares one answer with Answer or
 * Say, starts the attribution with Ask, runs the application until the expected requests have come
 * in, and then compares the addresses, the stored channel and the flags. The answer has to be set
 * before Ask, since the same text is served for the question and for the reports that follow it.
 * The stored flags and the list of requests carry over from one Ask to the next within a test,
 * which is how a second start is played.
 */
using System.Text;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Kits;

public sealed partial class AdvertiserTests : KitsTest
{
    /// <summary>
    /// Keys of two stored flags. The first becomes true when the question fails, as with status
    /// 502. The second lives in the device store and stands at true until an answer has been dealt
    /// with; even a body with code 500 turns it to false.
    /// </summary>
    private const string FirstTryFailed = "NewUserFirstGetOaidError", Undecided = "isNewUserCanReportThirdActive";
    /// <summary>
    /// xUnit makes a new instance for each test, so the requests are counted from zero every time.
    /// </summary>
    private readonly OddServer server = new();

    /// <summary>
    /// The base constructor has run by now and prepared the application, so its parts can be asked
    /// for here.
    /// </summary>
    public AdvertiserTests() => App.Get<Lockstep>().IsOn = true;

    /// <summary>
    /// Read from the store at each use, so an assertion sees the value of that moment; empty as
    /// long as no channel has been decided.
    /// </summary>
    private static string Channel => UserDataManager.Instance.GetString("CnUserFromChannel");

    /// <summary>
    /// The server belongs to this class and the application to the base class, so both calls are
    /// needed.
    /// </summary>
    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Follows one player through registration, a purchase, a second start and a contradicting
    /// answer. Type 2 leads to android_ks, and the reports go to the callback address out of the
    /// answer, with its own query moved to the end.
    /// </summary>
    [Fact]
    public void ThePlatformThatBroughtANewPlayerHearsOfThemAndNoOtherOne()
    {
        Answer(type: 2, "ks?callback=abc");
        Ask(isAgreed: true);
        // The purchase is reported after the registration has been noted, so that the order of the
        // four requests is fixed.
        App.RunUntil(() => UserDataManager.Instance.GetBoolean("KuaiShouRegisterReport"));
        KuaiShouAnalyticsUtils.Instance.TryReportKuaiShouPurchase(6);
        // The four are the question, the start (event_type=1), the registration (event_type=2) and
        // the purchase.
        App.RunUntil(() => server.Requests.Count == 4);
        Assert.Equal("/X3attribution/getPublicInfo", server.Requests[0]);
        Assert.Equal("/ks?event_type=1&event_time=77&callback=abc", server.Requests[1]);
        Assert.Equal("/ks?event_type=2&event_time=77&callback=abc", server.Requests[2]);
        Assert.EndsWith("&purchase_amount=6&callback=abc", server.Requests[3]);
        Assert.Equal(("android_ks", false), (Channel, UserDataManager.Instance.GetBoolean(FirstTryFailed)));

        // The next start is reported, but not the registration again.
        Ask(isAgreed: true);
        // Two more are due, the question and the start. Running until idle afterwards would bring
        // a repeated registration to light as a seventh.
        App.RunUntil(() => server.Requests.Count == 6);
        App.RunUntilIdle();
        Assert.Equal([server.Requests[0], server.Requests[1]], server.Requests[4..]);

        // Now the answer names the other platform, but the player already has a channel.
        Answer(type: 3, "sigmob");
        Ask(isAgreed: true);
        // Ask has set the flag to true, so its fall shows that the new answer was dealt with. The
        // extra frames leave time for a report that should not come: the seventh request is the
        // question alone.
        App.RunUntil(() => !UserDataManager.Instance.GetBoolean(Undecided, false, KeyStore.Device));
        App.Frames(5);
        Assert.Equal(7, server.Requests.Count);
        Assert.Equal("android_ks", Channel);
    }

    /// <summary>
    /// Type 3 leads to android_sigmob. The first start makes three requests: the question, the
    /// callback address and the login in the event log. The second start makes two, since the
    /// callback address is not called again.
    /// </summary>
    [Fact]
    public void TheOtherPlatformHearsOfANewPlayerOnceAndOfEachLogin()
    {
        // The event log of this platform has an address of its own in the settings, which has to
        // lead to the test server before anything is sent.
        App.Get<Settings>().Set("Kits.SigmobEventLog", server.Address.GetLeftPart(UriPartial.Authority));
        // This id comes back as _user_id=5 in the addresses below.
        UserDataManager.Instance.UserInfoData = new() { ["userId"] = 5 };
        Answer(type: 3, "sigmob");
        Ask(isAgreed: true);
        App.RunUntil(() => server.Requests.Count == 3);
        SigmobAnalyticsUtils.Instance.TryReportSigmobPurchase(6);
        App.RunUntil(() => server.Requests.Count == 4);
        Assert.Equal(("android_sigmob", false), (Channel, UserDataManager.Instance.GetBoolean(FirstTryFailed)));
        Ask(isAgreed: true);
        App.RunUntil(() => server.Requests.Count == 6);

        // The part that login and purchase have in common. The times are cut out before comparing,
        // as they differ from run to run.
        const string player = "/log?_uniq_key=sig_active&_ac_type=80&platform=android&_user_id=5&clickid=c&e=";
        string[] start = ["/X3attribution/getPublicInfo", $"{player}login&event_time="];
        // Read in order: question, callback, login, purchase, and then question and login of the
        // second start.
        Assert.Equal(
            [start[0], "/sigmob", start[1], $"{player}pay&event_time=&currency_type=CNY&currency_amount=6", .. start],
            server.Requests.Select(address => Time().Replace(address, "")));
    }

    /// <param name="code">That of the answer.</param>
    /// <param name="type">Who says to have brought the player.</param>
    /// <param name="status">Whether by a film of their own, or by another channel.</param>
    /// <param name="known">The player's channel so far.</param>
    /// <param name="id">The advertising id of the device.</param>
    /// <param name="isNew">Whether nobody has been asked about the player before.</param>
    /// <param name="channel">That of the player from then on.</param>
    [Theory]
    [InlineData(200, 2, 2, "", "", true, "android_sk")]
    [InlineData(200, 2, 2, "", "7-f", false, "android_official")]
    [InlineData(200, 2, 2, "android_sigmob", "", true, "android_sigmob")]
    [InlineData(200, 3, 2, "", "", true, "android_bs")]
    [InlineData(200, 3, 1, "", "7-f", false, "android_official")]
    [InlineData(200, 3, 2, "android_ks", "", true, "android_ks")]
    [InlineData(200, 4, 1, "", "", true, "android_official")]
    [InlineData(500, 2, 1, "", "", true, "")]
    [InlineData(500, 2, 1, "", "7-f", true, "android_official")]
    public void TheAnswerDecidesOnceFromWhichChannelAPlayerComes(
        int code, int type, int status, string known, string id, bool isNew, string channel)
    {
        // The code stands in the body, while the HTTP status remains 200, so the rows with 500 are
        // readable answers that report a failure.
        Answer(type, "ks?callback=abc", status, code);
        // A known channel wins over the answer: android_sigmob stays although type 2 would give
        // android_sk.
        UserDataManager.Instance.SetString("CnUserFromChannel", known);
        // The id has to be there before the question. Together with isNew = false it makes the
        // player android_official, whatever type the answer names; with code 500 the id alone does
        // so.
        KuaiShouAnalyticsUtils.Instance.OnOaidLoadedResult(id);
        Ask(isAgreed: true, isNew);
        App.RunUntil(() => server.Requests.Count == 1);
        App.RunUntilIdle();
        // The default is true here, so a flag that was never written would fail the test instead
        // of passing as decided.
        Assert.Equal((channel, false), (Channel, UserDataManager.Instance.GetBoolean(Undecided, true, KeyStore.Device)));
    }

    /// <param name="answer">In it, an @ is the address of the platform.</param>
    /// <param name="channel">That of the player from then on.</param>
    [Theory]
    [InlineData("""{"code":200,"data":{"type":2,"status":1,"callback":"@ks?callback=abc"}}""", "android_ks")]
    [InlineData("""{"code":200,"data":{"type":2,"status":1,"callback":"@ks?id=abc"}}""", "android_official")]
    [InlineData("""{"code":200,"data":{"type":2,"status":1,"callback":"@ks/callback=abc"}}""", "android_official")]
    [InlineData("""{"code":200,"data":{"type":2,"status":1,"callback":"nowhere?callback=abc"}}""", "android_official")]
    [InlineData("""{"code":200,"data":{"type":3,"status":1,"callback":"nowhere"}}""", "android_sigmob")]
    [InlineData("""{"code":200}""", "android_official")]
    [InlineData("<html>", "")]
    public void NobodyHearsOfAPlayerByAnUnusableAnswer(string answer, string channel)
    {
        // The first row is the usable one, for comparison. The others lack the callback parameter,
        // have no query, have no full address, have no data, or are no JSON at all.
        server.Say(200, answer.Replace("@", $"{server.Address}", StringComparison.Ordinal));
        Ask(isAgreed: true);
        App.RunUntil(() => server.Requests.Count > 0);
        App.RunUntilIdle();
        // Leaves time for a report that should not come, since the next assertions are about its
        // absence.
        App.Frames(5);
        Assert.Equal(channel, Channel);
        // The first request is the question, so more than one means that a platform was told. Type
        // 3 with the address "nowhere" still decides the channel but tells nobody.
        Assert.Equal(channel == "android_ks", server.Requests.Count > 1);
    }

    /// <summary>
    /// A 502 sets the flag for the failed try and leaves the channel empty, unlike a readable
    /// answer with code 500, which closes the matter.
    /// </summary>
    [Fact]
    public void WhenNobodyAnswersThePlayerStaysUndecided()
    {
        server.Say(502, "");
        KuaiShouAnalyticsUtils.Instance.OnOaidLoadedResult("7-f");
        // Stored before asking, so that the body has something to hide: 12345 goes out only as
        // imeiMD5, while 7-f goes out both as it is in oaId and as a digest in oaId2.
        UserDataManager.Instance.SetString("ImeiSaveKey", "12345", KeyStore.Device);
        Ask(isAgreed: true);
        App.RunUntil(() => UserDataManager.Instance.GetBoolean(FirstTryFailed));
        Assert.Equal("", Channel);

        // Whoever is asked gets only the digest of what could name the device, except for the id that is made for advertisers.
        Assert.Equal(
            """
            {"type":-1,"device":1,"idfaMD5":"","macMD5":"","imeiMD5":"827ccb0eea8a706c4c34a16891f84e7b","androidId2":"","oaId":"7-f",
            """ + $"\"oaId2\":\"{U2Utils.EncryptMd5("7-f", Encoding.UTF8, false)}\",\"fingerprintTime\":\"\",\"ua\":\"\",\"ip\":\"\"}}",
            server.LastBody);
    }

    /// <summary>
    /// A usable answer is ready, so a question sent in spite of the refusal would be recorded; the
    /// short run gives it the time to arrive.
    /// </summary>
    [Fact]
    public void NobodyIsAskedAboutAPlayerWhoRefused()
    {
        Answer(type: 2, "ks?callback=abc");
        Ask(isAgreed: false);
        App.Run(0.2f);
        Assert.Empty(server.Requests);
    }

    /// <summary>One answer for all questions: each reader takes its own part of it.</summary>
    private void Answer(int type, string callback, int status = 1, int code = 200) => server.Say(200, $$"""
        {
          "code": {{code}}, "result": "1",
          "data": { "type": {{type}}, "status": {{status}}, "time": 77, "clickId": "c", "callback": "{{server.Address}}{{callback}}" }
        }
        """);

    /// <summary>
    /// Plays one start of the game. The address and the flag have to be set before the consent
    /// event, which can already set the question going. The flag is written anew each time, so a
    /// second call asks again even after an earlier decision.
    /// </summary>
    private void Ask(bool isAgreed, bool isNew = true)
    {
        // Scheme, host and port without a path, as the path of the question is added to it.
        KitSettings.AttributionService = server.Address.GetLeftPart(UriPartial.Authority);
        UserDataManager.Instance.SetBoolean(Undecided, isNew, KeyStore.Device);
        SdkIntegrateManager.PellixGDPRUtils_OnGDPRAgreeEvent(isAgreed);
        KuaiShouAnalyticsUtils.Instance.ReportThirdPlatformActivate();
    }

    /// <summary>
    /// The lookbehind keeps the name and matches only the digits, so "event_time=123&amp;x" becomes
    /// "event_time=&amp;x".
    /// </summary>
    [GeneratedRegex(@"(?<=event_time=)\d+")]
    private static partial Regex Time();
}

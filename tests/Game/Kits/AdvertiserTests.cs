using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Kits;

public sealed class AdvertiserTests : KitsTest
{
    private readonly OddServer server = new();

    public AdvertiserTests() => App.Get<Lockstep>().IsOn = true;

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void ThePlatformThatBroughtANewPlayerHearsOfThemAndNoOtherOne()
    {
        Answer(type: 2, "ks?callback=abc");
        Ask(isAgreed: true);
        App.RunUntil(() => UserDataManager.Instance.GetBoolean("KuaiShouRegisterReport"));
        KuaiShouAnalyticsUtils.Instance.TryReportKuaiShouPurchase(6);
        App.RunUntil(() => server.Requests.Count == 4);
        Assert.Equal("/X3attribution/getPublicInfo", server.Requests[0]);
        Assert.Equal("/ks?event_type=1&event_time=77&callback=abc", server.Requests[1]);
        Assert.Equal("/ks?event_type=2&event_time=77&callback=abc", server.Requests[2]);
        Assert.EndsWith("&purchase_amount=6&callback=abc", server.Requests[3]);
        Assert.Equal("android_ks", UserDataManager.Instance.GetString("CnUserFromChannel"));

        Answer(type: 3, "sigmob");
        Ask(isAgreed: true);
        App.RunUntil(() => !UserDataManager.Instance.GetBoolean("isNewUserCanReportThirdActive", false, KeyStore.Device));
        App.Frames(5);
        Assert.Equal(5, server.Requests.Count);
        Assert.Equal("android_ks", UserDataManager.Instance.GetString("CnUserFromChannel"));
    }

    [Fact]
    public void NobodyIsAskedAboutAPlayerWhoRefused()
    {
        Answer(type: 2, "ks?callback=abc");
        Ask(isAgreed: false);
        App.Run(0.2f);
        Assert.Empty(server.Requests);
    }

    /// <summary>One answer for all questions: each reader takes its own part of it.</summary>
    private void Answer(int type, string callback) => server.Say(200, $$"""
        {
          "code": 200, "result": "1",
          "data": { "type": {{type}}, "status": 1, "time": 77, "clickId": "c", "callback": "{{server.Address}}{{callback}}" }
        }
        """);

    private void Ask(bool isAgreed)
    {
        KitSettings.AttributionService = server.Address.GetLeftPart(UriPartial.Authority);
        UserDataManager.Instance.SetBoolean("isNewUserCanReportThirdActive", true, KeyStore.Device);
        SdkIntegrateManager.PellixGDPRUtils_OnGDPRAgreeEvent(isAgreed);
        KuaiShouAnalyticsUtils.Instance.ReportThirdPlatformActivate();
    }
}

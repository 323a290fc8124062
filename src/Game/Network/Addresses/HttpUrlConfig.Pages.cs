using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>The web pages that the game opens. Their addresses stand in the content's web-pages.json under these names.</summary>
public static partial class HttpUrlConfig
{
    private static readonly AppLocal<Dictionary<string, string>> pages = new(ReadPages);

    public static string PrivacyPolicyUrl => Page();

    public static string TermsOfServiceUrl => Page();

    public static string OtherPrivacyPolicyUrl => Page();

    public static string OtherTermsOfServiceUrl => Page();

    public static string PrivacyPolicyCNUrl => Page();

    public static string TermsOfServiceCNUrl => Page();

    public static string PrivacyPolicyCNHuaweiUrl => Page();

    public static string TermsOfServiceCNHuaweiUrl => Page();

    public static string PrivacyPolicyCNXiaomiUrl => Page();

    public static string TermsOfServiceCNXiaomiUrl => Page();

    public static string PrivacyPolicyCNVivoUrl => Page();

    public static string TermsOfServiceCNVivoUrl => Page();

    public static string PrivacyPolicyCNOppoUrl => Page();

    public static string TermsOfServiceCNOppoUrl => Page();

    public static string PrivacyPolicyCNYybUrl => Page();

    public static string TermsOfServiceCNYybUrl => Page();

    public static string PrivacyPolicyCNVandrelUrl => Page();

    public static string TermsOfServiceCNVandrelUrl => Page();

    public static string PrivacyPolicyCNHonorUrl => Page();

    public static string TermsOfServiceCNHonorUrl => Page();

    /// <summary>From what age on the game may be played.</summary>
    public static string AgeRatingCNUrl => Page();

    /// <summary>The personal data that the game collects.</summary>
    public static string CnPersonalCollectUrl => Page();

    /// <summary>The kits of others that collect data.</summary>
    public static string CnThirdSdkCollectUrl => Page();

    public static string PersonalCollectUrl => Page();

    public static string ThirdSdkCollectUrl => Page();

    public static string FaceBookUrl => Page();

    public static string WeiboUrl => Page();

    public static string DiscordUrl => Page();

    public static string UpdateVersionUrl => Page();

    public static string UpdateVersionTornelUrl => Page();

    public static string Official_download_url => Page();

    public static string GameGPURL_ANDROID => Page();

    /// <summary>The page that an invitation leads to.</summary>
    public static string inviteShareUrl => Page();

    /// <summary>The outside shop that sells models to build at home.</summary>
    public static string ModelShopUrl => Page();

    /// <summary>A page without an address of its own is on the server of this edition.</summary>
    private static string Page([CallerMemberName] string name = "")
    {
        var address = pages.Value.GetValueOrDefault(name, "");
        return address == "" || address.Contains("://", StringComparison.Ordinal) ? address : CdnHost + address;
    }

    private static Dictionary<string, string> ReadPages()
    {
        var list = App.Current.Get<AssetStore>().ReadFile("web-pages.json");
        return list is null ? [] : Json.Read<Dictionary<string, string>>(System.Text.Encoding.UTF8.GetString(list));
    }
}

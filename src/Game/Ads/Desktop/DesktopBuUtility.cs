/*
 * Takes the utility's calls by method name and maps them to ad networks, one for each message
 * prefix, connected on first use. Events go back as messages named by prefix and step, to the
 * receiver that initTT gave; initTT therefore has to come first.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Gives <see cref="DesktopAds"/> the names of the BU network's native utility.</summary>
internal sealed class DesktopBuUtility : IAcceptsAnyCall
{
    /// <summary>
    /// Both interstitial kinds share one format, so the prefix is what keeps their ads in separate
    /// networks.
    /// </summary>
    private static readonly (BuMethods Methods, AdsStyles Format, string Prefix)[] Kinds =
    [
        (BuMethods.Interstitial, AdsStyles.Interstitial, "SDKBUInterstitial"),
        (BuMethods.StaticInterstitial, AdsStyles.Interstitial, "SDKBUStaticInterstitial"),
        (BuMethods.Video, AdsStyles.Video, "SDKBURewardVideo"),
    ];

    private readonly Dictionary<string, DesktopAdNetwork> networks = [];
    private string receiver = "";

    public object? Take(string method, object?[] arguments)
    {
        if (method == "initTT") receiver = (string)arguments[1]!;
        // Without a string as first argument the unit is null, and a show or readiness check
        // accepts any unit of the format.
        var unit = arguments.FirstOrDefault() as string;
        foreach (var (methods, format, prefix) in Kinds)
        {
            if (method == methods.IsReady || method == methods.IsUnitReady) return Network(prefix).IsReady(format, unit);
            if (method == methods.Show || method == methods.ShowUnit) Show(prefix, format, unit);
            // Only the text before the first bar names the unit: "12|x" loads "12". A request
            // needs a string here, since null would throw.
            if (method == methods.Request) Network(prefix).Load(format, unit!.Split('|')[0]);
        }

        return null;
    }

    /// <summary>
    /// Null means no message, as for revenue and for a video not watched to its end, which sends
    /// DidClose and nothing more.
    /// </summary>
    private static string? NameOf(AdEvent ad) => ad.Step switch
    {
        AdStep.Loaded => "DidLoad",
        AdStep.FailedToLoad => "DidFailToLoad",
        AdStep.Opening => ad.Format == AdsStyles.Video ? "DidShow" : "DidOpen",
        AdStep.Closed => "DidClose",
        AdStep.Click => "DidClick",
        AdStep.ShowFailed => "ShowFailed",
        AdStep.Rewarded when ad.ShouldReward => "DidReward",
        _ => null,
    };

    /// <summary>The utility's show gives no answer, so a refusal has to come as a message.</summary>
    private void Show(string prefix, AdsStyles format, string? unit)
    {
        if (!Network(prefix).Show(format, unit)) KitAnswer.Send(receiver, prefix + "ShowFailed", unit ?? "");
    }

    private DesktopAdNetwork Network(string prefix)
    {
        if (networks.TryGetValue(prefix, out var known)) return known;
        return networks[prefix] = App.Current.Get<DesktopAds>().Connect(ad =>
        {
            if (NameOf(ad) is { } name) KitAnswer.Send(receiver, prefix + name, ad.UnitId);
        });
    }
}

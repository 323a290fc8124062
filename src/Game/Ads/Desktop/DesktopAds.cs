using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Stands in for every ad network: it shows the game's own films and uses no network.</summary>
public sealed class DesktopAds : AppPart
{
    /// <summary>The code for an unknown region: the stand-in does not look where the player is.</summary>
    internal const string CountryCode = "ZZ";

    private readonly List<DesktopAdNetwork> networks = [];
    private int filmsShown;

    /// <summary>A change loads all ads again, so that it holds for the next one.</summary>
    public AdOutcome Outcome
    {
        get;
        set
        {
            field = value;
            foreach (var network in networks) network.Reload();
        }
    }

    /// <summary>The made-up US dollars that an ad earns at the kits that report revenue.</summary>
    public double Revenue { get; set; }

    /// <summary>From the start of a show to its close; the screen has room for one ad.</summary>
    internal bool IsShowing { get; set; }

    /// <summary>Opens the stand-in for one kit, which keeps its own ads.</summary>
    internal DesktopAdNetwork Connect(Action<AdEvent> listener)
    {
        networks.Add(new DesktopAdNetwork(this, listener));
        return networks[^1];
    }

    internal int NextFilm() => filmsShown++;
}

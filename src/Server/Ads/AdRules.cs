namespace Brenvale.Server;

/// <summary>Who sees interstitials. The file Rules/Ads.json can change it; when they show stands in the table IaaConfig.</summary>
internal sealed class AdRules
{
    /// <summary>Words joined by a vertical bar, of which the name of the campaign that brought a player must hold one.</summary>
    public string Campaigns { get; set; } = "ads";
}

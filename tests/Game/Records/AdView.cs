using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Records;

/// <summary>The ads that open by themselves, by the occasions for which the game knows them.</summary>
internal sealed class AdView
{
    private readonly List<string> shown = [];

    public AdView() => AdsMgr.Instance.InterstitialAdShowState.Add(isOpen =>
    {
        if (isOpen) shown.Add($"{AdsMgr.Instance.GetInterstitialScene()}");
    });

    /// <summary>What has opened since the last call.</summary>
    public List<string> Update()
    {
        List<string> ads = [.. shown];
        shown.Clear();
        return ads;
    }
}

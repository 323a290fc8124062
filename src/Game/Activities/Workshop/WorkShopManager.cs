using Brenvale.Game.Ads;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The workshop.</summary>
public sealed class WorkShopManager : InnerSingleton<WorkShopManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    [Pending("workshop")]
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    [Pending("workshop")]
    public bool IsActived() => false;

    [Pending("workshop")]
    public InterstitialScene GetInterstitialScene() => InterstitialScene.None;
}

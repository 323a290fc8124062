using Brenvale.Game.Ads;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The workshop.</summary>
[Pending("workshop")]
public sealed class WorkShopManager : InnerSingleton<WorkShopManager>
{
    /// <summary>The stored keys of earlier seasons.</summary>
    public IReadOnlyList<string> GetDeleteKeepAcountKeyList() => [];

    public bool IsActived() => false;

    public InterstitialScene GetInterstitialScene() => InterstitialScene.None;
}

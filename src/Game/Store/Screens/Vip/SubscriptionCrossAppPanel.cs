using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Tells that the subscription counts in the maker's other games, and leads to one.</summary>
public sealed class SubscriptionCrossAppPanel : Component
{
    /// <summary>Package ids; without one there is no button.</summary>
    public List<string> RecommendAppForAndroid = [];
    public SceneObject DetailBtn = null!;

    public void UrlToRecommendApp(int index) => App.Current.Get<Device>().Open($"market://details?id={RecommendAppForAndroid[index]}");

    public void OnClose() => Panels.HideUI(GameState.SubscriptionCrossAppPanel);

    protected override void OnCreated() => DetailBtn.SetActive(RecommendAppForAndroid.Count > 0);
}

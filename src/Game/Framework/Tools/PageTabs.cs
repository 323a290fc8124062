using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shows the page that belongs to the chosen tab: the first page for the first tab, and so on.</summary>
public sealed class PageTabs : Component
{
    public ToggleGroup? Tabs;

    /// <summary>Has the pages as its children.</summary>
    public SceneObject? Pages;

    /// <summary>Called when the selected tab changes.</summary>
    public void OnTab()
    {
        if (Tabs.OrNone()?.Chosen is not { } chosen || Pages == null) return;
        for (var i = 0; i < Pages.Children.Count; i++) Pages.Children[i].SetActive(i == chosen.Owner.Index);
    }

    protected override void OnStart() => OnTab();
}

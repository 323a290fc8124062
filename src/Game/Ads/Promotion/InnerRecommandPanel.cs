/*
 * Picks one card per opening from a turn stored on the device, and opens that card's link on a
 * click. While the panel is up, the ad manager is told that a video is shown; Reset takes this
 * back.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Promotes one of the maker's apps on the whole screen; each opening shows the next card.</summary>
public sealed class InnerRecommandPanel : DataPanelBase
{
    private const float SecondsBeforeClose = 5;
    private static readonly StoredInt nextTurn = new("RecommandDataKey", KeyStore.Device);

    /// <summary>Has one child for each promoted app.</summary>
    public SceneObject Cards = null!;

    public SceneObject CloseBtn = null!;

    private int currentRecommendIndex;

    public override void Init(object? data)
    {
    }

    public override void Reset() => AdsMgr.Instance.Videos.TellShown(false);

    public void GlobalClickHandler()
    {
        var links = KitSettings.PromotedAppLinks.Split('|', StringSplitOptions.RemoveEmptyEntries);
        // Links and cards are matched by position, so both must keep the same order. A card
        // without a link leads to the official download page.
        HttpUrlConfig.OpenURL(links.ElementAtOrDefault(currentRecommendIndex) ?? HttpUrlConfig.Official_download_url);
    }

    public void CloseBtnHandler()
    {
        UIManager.Instance.HideOwn(GameState.InnerRecommandPanel, this);
    }

    protected override void OnCreated()
    {
        // The remainder wraps the turn: with 3 cards a stored 3 gives card 0 and stores 1 for the
        // next opening. A negative value counts as 0, and there must be at least one card.
        currentRecommendIndex = Math.Max(nextTurn.Value, 0) % Cards.Children.Count;
        nextTurn.Value = currentRecommendIndex + 1;
        for (var i = 0; i < Cards.Children.Count; i++) Cards.Children[i].SetActive(i == currentRecommendIndex);
        CallLater(() => CloseBtn.SetActive(true), SecondsBeforeClose);
        AdsMgr.Instance.Videos.TellShown(true);
    }
}

/*
 * Places a gift on the progress bar, shows whether it is waiting or received, and opens its offer
 * on a click.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>A gift along the bar of the graffiti room.</summary>
public sealed class GraffitiChamberGiftItem : Component
{
    private GraffitiChamberGiftData? gift;

    public SceneObject Box = null!;
    public SceneObject Done = null!;
    public SceneObject ReadPoint = null!;
    public Text Number = null!;

    /// <param name="width">The length of the bar.</param>
    /// <param name="last">The progress at its end.</param>
    public void Show(GraffitiChamberGiftData shown, float width, int last)
    {
        gift = shown;
        // Positions count from the bar's middle: with a width of 600, gift 50 of 200 lies at 600 *
        // (0.25 - 0.5) = -150. The cast to float prevents an integer division.
        Owner.LocalPosition = Owner.LocalPosition with { X = width * (shown.giftExchageNum / (float)last - 0.5f) };
        Number.Text = $"{shown.giftExchageNum}";
        Done.SetActive(shown.openGiftState == OpenGiftState.HaveReceive);
        ReadPoint.SetActive(shown.openGiftState == OpenGiftState.CanReceive);
        Box.Get<Image>()!.Alpha = shown.openGiftState == OpenGiftState.HaveReceive ? 0.5f : 1;
    }

    private void OnClickGiftBtn()
    {
        // Nothing happens before Show has set a gift, or once it is received. A gift that is not
        // ready yet still opens.
        if (gift is { openGiftState: not OpenGiftState.HaveReceive }) GraffitiOffers.ShowGift(gift);
    }
}

/*
 * Draws a kit's box together with the signs of its activity or limited offer. Refresh lets the
 * base class draw the kit, gets the signs from ActivityKitStates and hands them to Show, which
 * sets each element whether on or off, so nothing from an earlier state lingers. The rank list is
 * refreshed separately.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The box of a kit that belongs to an activity or a limited offer, with the signs of its state.</summary>
public sealed class KitActivityItem : KitItem
{
    public SceneObject ActivityActive = null!;
    public Text ActivityActiveText = null!;
    public SceneObject RemainingTime = null!;
    public Text RemainingTimeText = null!;
    public Image KitActivityIcon = null!;
    public SceneObject ActivityEndImg = null!;
    public SceneObject ActivityEndUpImg = null!;
    public Text ActivityEndImgTxt = null!;
    public Text ActivityEndUpImgTxt = null!;
    public SceneObject Activity = null!;
    public SceneObject LimitedImg = null!;
    public KitRankEntrance RankList = null!;

    protected override bool CanBeBought => false;

    public override void Refresh()
    {
        if (IsDestroyed) return;
        base.Refresh();
        Show(ActivityKitStates.SignsOf(Kit));
        RankList.Show(Kit);
    }

    internal void Show(ActivityKitSigns signs)
    {
        ActivityActive.SetActive(signs.IsLive);
        ActivityActiveText.Text = Texts.Get(signs.BadgeText);
        RemainingTime.SetActive(signs.Countdown != "");
        RemainingTimeText.Text = signs.Countdown;
        ActivityEndImg.SetActive(signs.IsOver);
        ActivityEndUpImg.SetActive(signs.IsOver);
        ActivityEndImgTxt.Text = Texts.Get(signs.IsLater ? TextId.KitInLaterRound : TextId.KitNextTime);
        ActivityEndUpImgTxt.Text = Texts.Get(signs.IsLater ? TextId.KitLater : TextId.StoreEventEnded);
        Activity.SetActive(signs.HasMarker);
        LimitedImg.SetActive(signs.IsLimitedOffer);
        // An icon number from the activity goes before the kit's own: with Icon 7 the sprite is
        // KIT_ICON_7.png whatever the kit. Without a sprite the next line hides the icon.
        KitActivityIcon.Sprite = signs.HasIcon ? ActivityKits.GetAtlasImage(signs.Icon ?? (int)Kit) : null;
        KitActivityIcon.Owner.SetActive(KitActivityIcon.Sprite != null);
    }
}

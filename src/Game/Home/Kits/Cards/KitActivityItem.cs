using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The box of a kit that belongs to an activity or a limited offer, with the signs of its state.</summary>
public sealed class KitActivityItem : KitItem
{
    public SceneObject activityActive = null!;
    public Text activityActiveText = null!;
    public SceneObject remainingTime = null!;
    public Text remainingTimeText = null!;
    public Image KitActivityIcon = null!;
    public SceneObject activityEndImg = null!;
    public SceneObject activityEndUpImg = null!;
    public Text activityEndImgTxt = null!;
    public Text activityEndUpImgTxt = null!;
    public SceneObject activity = null!;
    public SceneObject limitedImg = null!;
    public KitRankEntrance RankList = null!;

    protected override bool CanBeBought => false;

    public override void refresh()
    {
        if (IsDestroyed) return;
        base.refresh();
        Show(ActivityKitStates.SignsOf(kit));
        RankList.Show(kit);
    }

    internal void Show(ActivityKitSigns signs)
    {
        activityActive.SetActive(signs.IsLive);
        activityActiveText.Text = Texts.Get(signs.BadgeText);
        remainingTime.SetActive(signs.Countdown != "");
        remainingTimeText.Text = signs.Countdown;
        activityEndImg.SetActive(signs.IsOver);
        activityEndUpImg.SetActive(signs.IsOver);
        activityEndImgTxt.Text = Texts.Get(signs.IsLater ? TextId.KitInLaterRound : TextId.KitNextTime);
        activityEndUpImgTxt.Text = Texts.Get(signs.IsLater ? TextId.KitLater : TextId.StoreEventEnded);
        activity.SetActive(signs.HasMarker);
        limitedImg.SetActive(signs.IsLimitedOffer);
        KitActivityIcon.Sprite = signs.HasIcon ? ActivityKits.GetAtlasImage(signs.Icon ?? (int)kit) : null;
        KitActivityIcon.Owner.SetActive(KitActivityIcon.Sprite != null);
    }
}

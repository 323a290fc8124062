/*
 * Draws one row of the gift track from a GachaGiftLook and the draws made so far. The gift's
 * status and kind decide which signs show and whether a tap, passed on to the callback from Show,
 * is possible.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>One gift of the track, with the draws that it needs.</summary>
public sealed class GachaGiftItem : Component
{
    public RewardPicture Icon = null!;
    public Text ItemNum = null!;
    public Text GiftDes = null!;
    public Text HunchNeedNum = null!;
    public Image Fill = null!;
    public SceneObject GotTextObj = null!;
    public SceneObject ReadyObj = null!;
    public SceneObject InfoSign = null!;

    private Action? onTap;

    public void Show(GachaGiftLook look, int draws, Action tapped)
    {
        var gift = look.Gift;
        (onTap, Owner.Name) = (tapped, $"Gift{gift.id}");
        Icon.Show(look.Icon);
        ItemNum.Text = look.Kind == GachaRewardType.GachaBox ? "" : Texts.Times(look.Count);
        (GiftDes.Text, HunchNeedNum.Text) = (look.Description, Texts.Get(TextId.DrawsNeeded, gift.needNum));
        // Max avoids a division by zero and Min caps the bar: 15 draws of 20 fill 0.75, and 25
        // fill 1.
        Fill.FillAmount = Math.Min(draws / (float)Math.Max(gift.needNum, 1), 1);
        GotTextObj.SetActive(gift.status == GachaGiftStatus.Claimed);
        ReadyObj.SetActive(gift.status == GachaGiftStatus.Claimable);
        var hasDetails = look.Kind is GachaRewardType.GachaBox or GachaRewardType.CharaterUnivPieceSelfChose;
        InfoSign.SetActive(!ReadyObj.ActiveSelf && hasDetails);
        // Boxes and self-chosen pieces stay tappable before and after the claim, because a tap
        // then shows their details.
        Get<Button>()!.Enabled = ReadyObj.ActiveSelf || hasDetails;
    }

    private void OnClickItem() => onTap?.Invoke();
}

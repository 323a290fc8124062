using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>One gift of the track, with the draws that it needs.</summary>
public sealed class GachaGiftItem : Component
{
    public RewardPicture icon = null!;
    public Text itemNum = null!;
    public Text giftDes = null!;
    public Text hunchNeedNum = null!;
    public Image Fill = null!;
    public SceneObject gotTextObj = null!;
    public SceneObject ReadyObj = null!;
    public SceneObject tanhaoObj = null!;

    private Action? onTap;

    public void Show(GachaGiftLook look, int draws, Action tapped)
    {
        var gift = look.Gift;
        (onTap, Owner.Name) = (tapped, $"Gift{gift.id}");
        icon.Show(look.Icon);
        itemNum.Text = look.Kind == GachaRewardType.GachaBox ? "" : Texts.Times(look.Count);
        (giftDes.Text, hunchNeedNum.Text) = (look.Description, Texts.Get(TextId.DrawsNeeded, gift.needNum));
        Fill.FillAmount = Math.Min(draws / (float)Math.Max(gift.needNum, 1), 1);
        gotTextObj.SetActive(gift.status == GachaGiftStatus.Claimed);
        ReadyObj.SetActive(gift.status == GachaGiftStatus.Claimable);
        var hasDetails = look.Kind is GachaRewardType.GachaBox or GachaRewardType.CharaterUnivPieceSelfChose;
        tanhaoObj.SetActive(!ReadyObj.ActiveSelf && hasDetails);
        Get<Button>()!.Enabled = ReadyObj.ActiveSelf || hasDetails;
    }

    private void OnClickItem() => onTap?.Invoke();
}

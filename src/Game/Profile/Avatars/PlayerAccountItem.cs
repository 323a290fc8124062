/*
 * Extends the own avatar with a red dot and a tap: a refresh of the looks also refreshes the dot,
 * while a dot event refreshes the dot alone, and a VIP start runs the base class's frame steps
 * before the card changes.
 */
using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The player's own avatar in the top bar, which opens the own card.</summary>
public sealed class PlayerAccountItem : PlayerHeader
{
    public SceneObject RedPoint = null!;

    public void OnClick() => Viewed.JumpToMySelf();

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(Me.RedDotChanged, RefreshRedDot);
    }

    protected override void RefreshPlayerInfo()
    {
        base.RefreshPlayerInfo();
        RefreshRedDot();
    }

    protected override void OnBecameVip()
    {
        base.OnBecameVip();
        PlayerHeadManager.Instance.ChangeUserVipCard();
    }

    private void RefreshRedDot() => RedPoint.SetActive(PlayerHeadManager.Instance.IsShowRedPoint());
}

/*
 * Redraws the own avatar when it is enabled and on each event it listens to. A VIP notice first
 * runs OnBecameVip if the effect is due, then refreshes, so the picture includes what that step
 * changed. Subclasses extend both steps by overriding them.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The player's own avatar in its frame, which follows every change.</summary>
public class PlayerHeader : PlayerAvatar
{
    protected override void OnCreated()
    {
        this.Listen(Me.DataLoaded, RefreshPlayerInfo);
        this.Listen(Me.HeadChanged, RefreshPlayerInfo);
        this.Listen(Me.FrameChanged, RefreshPlayerInfo);
        this.Listen(VipDataManager.Instance.StateChanged, OnVipNotice);
    }

    protected override void OnEnabled() => RefreshPlayerInfo();

    protected virtual void RefreshPlayerInfo() => ShowOwn();

    protected virtual void OnBecameVip()
    {
        VipDataManager.Instance.ChangeUserVipHeadBg();
        // The flag set below keeps a repeated notice from unlocking the frame again.
        if (Me.GetIsMonthCardOrVipSubscription()) return;

        Me.SetMonthCardOrVipSubscriptionVal();
        PlayerHeadManager.Instance.UnlockAvatarFrame(nameof(PlayerIconBg.IconBg02));
    }

    private void OnVipNotice()
    {
        if (VipDataManager.Instance.IsShowMonthTakeEffect()) OnBecameVip();
        RefreshPlayerInfo();
    }
}

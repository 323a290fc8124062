/*
 * Supplies the avatar frames to the shared list of looks, in order of their ids. The VIP frame's
 * id divides them: higher ids name a kit or event as their source, and lower ones show only their
 * name. Save keeps an ordinary choice and a VIP choice apart.
 */
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

internal sealed class FrameLooks() : LookKind("PlayerIconBgItemLocalRedPointKey")
{
    private const int VipFrame = (int)PlayerIconBg.IconBg02;

    public override int Current => (int)PlayerAvatar.OwnFrame;

    protected override bool IsVersionSeen => Catalogue.IsCurVerHeadBgNumMax();

    public override IEnumerable<Look> List() =>
        from frame in Catalogue.Frames
        where IsListed(frame)
        orderby frame.BgId
        let name = Texts.Get(frame.NameId)
        let source = frame.BgId > VipFrame ? SourceOf(frame.BgKitName) : Texts.Get(TextId.LookForVip)
        select new Look(frame.BgId, frame.BgName, frame.IsUnlocked, frame.IsNew,
            frame.BgId < VipFrame ? name : $"{name}\n{source}", source);

    public override void Save(Look look)
    {
        // The VIP frame is never saved as the ordinary choice. With VIP in effect another frame
        // goes into both places; without it, choosing the VIP frame stores nothing.
        if (look.Id != VipFrame) Me.SetPlayerIconBg((PlayerIconBg)look.Id, isVip: false);
        if (Me.IsVipInEffect()) Me.SetPlayerIconBg((PlayerIconBg)look.Id, isVip: true);
    }

    public override void ClearJustWon(Look look) => Me.RemovePlayerIconBgUnlock(look.Key);

    public override void MarkVersionSeen() => Me.UpdatePlayerIconBg();

    protected override bool IsJustWon(Look look) => Me.GetPlayerIconBgUnlock(look.Key);

    /// <summary>
    /// The held-back frame stays out of the list until the player owns it.
    /// </summary>
    private static bool IsListed(PlayerAvatarFrameData frame) =>
        frame.IsUnlocked || (PlayerIconBg)frame.BgId != LookRedDots.HeldBackFrame;
}

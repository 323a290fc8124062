/*
 * Supplies the avatar heads to the shared list of looks, ordered by id. Stored unlocks and won
 * marks are found by the icon name in Look.Key, while the chosen head is saved by its id.
 */
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

internal sealed class HeadLooks() : LookKind("PlayerIconItemLocalRedPointKey")
{
    private const int FreeHeads = 8;

    public override int Current => (int)Me.GetPlayerIcon();

    protected override bool IsVersionSeen => Catalogue.IsCurVerHeadNumMax();

    public override IEnumerable<Look> List() =>
        from head in Catalogue.Heads
        orderby head.HeadId
        let isFree = head.HeadId < FreeHeads
        let source = SourceOf(head.KitName)
        select new Look(
            head.HeadId, head.HeadIconName, isFree || Me.GetHeadLockState(head.HeadIconName), head.IsNew,
            Texts.Get(head.Name) + (isFree ? "" : $"\n{source}"), source);

    public override void Save(Look look) => Me.SetPlayerIcon((PlayerIcon)look.Id);

    public override void ClearJustWon(Look look) => Me.RemovePlayerIconUnlock(look.Key);

    public override void MarkVersionSeen() => Me.UpdatePlayerIcon();

    protected override bool IsJustWon(Look look) => Me.GetPlayerIconUnlock(look.Key);
}

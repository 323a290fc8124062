/*
 * Supplies the player cards to the shared list of looks: which one is worn, which exist, and how a
 * choice and its red dots are stored. List turns catalogue rows into Look records, and the other
 * members hand a Look back to the player's data by its id.
 */
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

internal sealed class CardLooks() : LookKind("PlayerCardItemLocalRedPointKey")
{
    public override int Current => ViewedPlayer.OwnCard();

    protected override bool IsVersionSeen => Catalogue.IsCurVerCardNumMax();

    public override IEnumerable<Look> List() =>
        from card in Catalogue.GetPlayerCardList()
        let source = card.CardGetType == PlayerCardData.Vip ? Texts.Get(TextId.LookForVip) : SourceOf(0)
        let needsSource = card.DescId < 1 && card.CardGetType != PlayerCardData.Free
        select new Look(
            card.CardId, $"{card.CardId}", card.IsUnlocked, card.IsNew,
            needsSource ? $"{card.CardDesc}\n{source}" : card.CardDesc, needsSource ? source : card.CardTipsStr);

    public override void Save(Look look) => Me.SetPlayCardKey(look.Id);

    public override void ClearJustWon(Look look) => Me.RemovePlayerCardUnlock(look.Id);

    public override void MarkVersionSeen() => Catalogue.UpdatePlayerCardNum();

    protected override bool IsJustWon(Look look) => Me.GetPlayerCardUnlock(look.Id);
}

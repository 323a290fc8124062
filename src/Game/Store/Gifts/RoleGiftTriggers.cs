/*
 * Matches new characters and forms to the gifts they bring up. The two unlock calls store a
 * character through Remember, but only when a gift could open for it at that moment. A screen
 * later calls TryShowUnlockOrActiveRoleSaleGift, which pairs the stored characters with the gifts
 * for that screen, opens the gift of the first pair and thins the list. The list lives in storage,
 * so each read of Roles parses it and each change writes it whole.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>The gifts that follow a new character or form. The character is stored, and its gift opens on a later screen.</summary>
public static class RoleGiftTriggers
{
    private static readonly StoredText stored = new("SaleGiftUnlockRoleDatasKey");

    private static List<SaleGiftRoleData> Roles
    {
        get => stored.ReadRecord<SaleGiftAllRoleData>()?.roleDatas ?? [];
        set => stored.Value = Json.Write(new SaleGiftAllRoleData(value));
    }

    extension(SaleGiftManager gifts)
    {
        public void UnlockNormalRole(int roleId, CharacterRarityLevel rarityLevel) => gifts.Remember(new(false, roleId, (int)rarityLevel));

        public void ActiveHeteroRole(int roleId, CharacterRarityLevel rarityLevel) => gifts.Remember(new(true, roleId, (int)rarityLevel));

        public bool CanShowRoleUnlockOrActive(int roleId, bool isHetero, CharacterRarityLevel rarityLevel) =>
            gifts.Gifts.Exists(gift => Matches(gift, new(isHetero, roleId, (int)rarityLevel)) && gifts.CanShowSaleGiftById(gift.id, out _));

        // Rarity is left out of the comparison: id and form are enough to drop a character.
        public void TryRemoveSpecifyRole(int roleId, bool isHetero) =>
            Roles = Roles.FindAll(role => (role.roleId, role.isHetero) != (roleId, isHetero));

        public bool TryShowPopUp() => gifts.TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene.MyWorld);

        /// <summary>
        /// Opens the first gift for a stored character. Of several characters for one type of gift, only the first is kept.
        /// </summary>
        public bool TryShowUnlockOrActiveRoleSaleGift(SaleGiftShowScene showScene)
        {
            if (!OfferPacing.AreOffersAllowed) return false;
            var roles = Roles;
            // Pairs follow the priority order of Gifts and, within a gift, the order in which the
            // characters were stored, so the first pair is the one to open.
            var picks = gifts.Gifts
                .Where(gift => IdList.Parse(gift.activateScene).Contains((int)showScene))
                .SelectMany(gift => roles.Where(role => Matches(gift, role)), (gift, role) => (Gift: gift, Role: role))
                .Where(pick => gifts.CanShowSaleGiftById(pick.Gift.id, out _))
                .ToList();
            // Without a pair the list stays as it is, and the characters wait for another call.
            if (picks is not [var (first, chosen), ..]) return false;

            // If one type of gift matches characters A, B and C, then B and C are dropped, even
            // where another type matches them too. Distinct is needed because a character that
            // matches two gifts of a type would otherwise be skipped past and dropped itself.
            Roles = [.. roles.Except(picks.GroupBy(pick => pick.Gift.giftType, pick => pick.Role)
                .SelectMany(type => type.Distinct().Skip(1)))];
            // The filter above discarded the id to show, so it is asked for again. It differs from
            // first.id when another gift of the same type is already running.
            gifts.CanShowSaleGiftById(first.id, out var shownId);
            gifts.ShowSaleGiftDialog(new SaleGiftPanelData
            {
                FromConfigId = first.id,
                ShowConfigId = shownId,
                RoleId = chosen.roleId,
                RarityLevel = (RarityLevel)chosen.rarityLevel,
                IsHetero = chosen.isHetero,
                IsShowScaleAnimation = showScene != SaleGiftShowScene.MyWorld,
            });
            return true;
        }

        private void Remember(SaleGiftRoleData role)
        {
            // Union compares the records by value, so the same character is stored once.
            if (gifts.CanShowRoleUnlockOrActive(role.roleId, role.isHetero, (CharacterRarityLevel)role.rarityLevel))
                Roles = [.. Roles.Union([role])];
        }
    }

    /// <summary>
    /// Trigger and form must agree: a second form never brings up a gift meant for a normal unlock,
    /// even with the same id.
    /// </summary>
    private static bool Matches(SaleGiftData gift, SaleGiftRoleData role) => ((SaleGiftActiveType)gift.activateType, role.isHetero) switch
    {
        (SaleGiftActiveType.UnlockSpecifyRarityNormalRole, false) or (SaleGiftActiveType.ActiveSpecifyRarityHeteroRole, true) =>
            SaleGiftTriggers.MatchesRarity(gift, role.rarityLevel),
        (SaleGiftActiveType.UnlockSpecifyIdNormalRole, false) or (SaleGiftActiveType.ActiveSpecifyIdHeteroRole, true) =>
            SaleGiftTriggers.Parameter(gift) == role.roleId,
        _ => false,
    };
}

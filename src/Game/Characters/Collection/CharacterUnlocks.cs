/*
 * Registers a granted character or head frame and passes the news on. UnlockCharacterById adds the
 * first form if the record has none, tells the festival and sale features, then signals the
 * pieces, reports, unlocks the form and raises UnlockChanged. It doesn't ask whether the form was
 * registered before, so the caller decides whether a grant is new; a second call repeats the
 * signals and reports.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Records unlocked characters and head frames on the device, and tells the features that care.</summary>
public static class CharacterUnlocks
{
    extension(CharacterDataManager manager)
    {
        /// <summary>Call it after a grant. Where the server sent a record, that must be applied first.</summary>
        public void UnlockCharacterById(int id)
        {
            if (manager.GetCharacterDataById(id) is not { } data) return;

            // Packs and mails grant on the device alone; the next login tells the server.
            if (!data.IsUnlocked()) data.AvatarUnlockList.Add(CharacterForm.First);

            // Read after the step above, which may just have added the first form.
            var form = data.CharacterLevel;
            var pieces = data.GetNeedPieceCount(form);
            manager.TellFeatures(data, isSecond: form == CharacterForm.Second);
            // This lowers no stock; it only tells the screens how many pieces went, and only for a
            // character with one form.
            manager.ChangeCharacterPieceCountById(id, -pieces);
            CharacterReports.Unlocked(data.CharacterEnum, form);
            data.UnLock(form);
            manager.UnlockChanged.Raise(id);
            // Counted last, so this character is included.
            ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_role, manager.UnlockedCharacterCount);
        }

        public void UnlockAllCharacter() => manager.AllCharacterDatas.ForEach(data => manager.UnlockCharacterById(data.Id));

        public void ChangeNormalHeadPieceCountBy(int id, int change) =>
            manager.GetCharacterDataById(id)?.ChangeNormalHeadPieceCount(change);

        public void ChangeHerHeadPieceCountBy(int id, int change) =>
            manager.GetCharacterDataById(id)?.ChangeHeterochromiaHeadPieceCount(change);

        public void UnlockCharacterNormalHeadById(int id) => manager.UnlockHead(id, isSecond: false);

        public void UnlockCharacterHeterochromiaHeadById(int id) => manager.UnlockHead(id, isSecond: true);

        private void UnlockHead(int id, bool isSecond)
        {
            if (manager.GetCharacterDataById(id) is not { } data) return;

            if (isSecond) data.UnlockHeterochromiaHead();
            else data.UnlockNormalHead();
            // Raised after the unlock, so that listeners read the new state.
            manager.HeadPiecesChanged.Raise(id);
            CharacterReports.HeadUnlocked(data.CharacterEnum, isSecond);
        }

        private void TellFeatures(CharacterData data, bool isSecond)
        {
            FestivalManager.Instance.WhenCharacterUnlock(data.Id, isSecond);
            if (isSecond)
            {
                // A second form only starts its own sale; the SSR gift and the first form's sale
                // below are left out.
                SaleGiftManager.Instance.ActiveHeteroRole(data.Id, data.Rarity);
                return;
            }

            // Only a character with levels has a second form still to be seen.
            data.SetUnseenSecondForm(data.IsLevelCharacter);
            if (data.Rarity == CharacterRarityLevel.SSR)
            {
                manager.AddUnlockNewSsrCharacter(data.Id);
                manager.OfferSsrGift();
            }

            SaleGiftManager.Instance.UnlockNormalRole(data.Id, data.Rarity);
        }
    }
}

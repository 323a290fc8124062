/*
 * Reads and writes a character's flags and counts in the player's save, through extension members
 * of CharacterData. Nothing is cached here: Key, FormKey and NewFormKey build a StoredInt from a
 * key name and the character, and the other members read or set it directly. These local unlocks
 * are separate from AvatarUnlockList, which CharacterData.IsUnlocked reads. The stored piece
 * counts serve as a starting value for the goods in PlayerDataManager.
 */
namespace Brenvale.Game.Characters;

/// <summary>What the player's save holds about a character: local unlocks, rewards, head frames and guides.</summary>
public static class CharacterFlags
{
    /// <summary>
    /// Despite the wording of the key, a set entry means unlocked; the same holds for the two head
    /// keys below. These texts are part of the save's keys, so changing one cuts players off from
    /// what they have stored.
    /// </summary>
    private const string Unlocked = "CharactorIsLockDataKey";
    private const string RewardTaken = "CharactorIsHadGetOpenInfoRewardDataKey";
    private const string Favourite = "CharactrorIsFavouriteDataKey";
    private const string Pieces = "CharactorHadPiecesCountDataKey";
    private const string NormalHeadPieces = "CharactorHadNormalHeadPiecesCountDataKey";
    private const string SecondHeadPieces = "CharactorHadHerHeadPiecesCountDataKey";
    private const string NormalHead = "CharactorNormalHeadIsLockDataKey";
    private const string SecondHead = "CharactorHeterochromiaIsLockDataKey";
    private const string Guide = "CharactorGuideHadFinishKey";
    private const string FirstGuide = "CharactorFirstGuideHadFinishKey";
    private const string SecondGuide = "CharactorSecondGuideHadFinishKey";
    private const string NewForm = "isShowCollectionRedDot";

    extension(CharacterData data)
    {
        /// <summary>Records an unlock in the save; the next login tells the server of it.</summary>
        public void UnLock(CharacterForm form)
        {
            data.FormKey(Unlocked, form).IsSet = true;
            // A character with one form counts as a first unlock whatever form is passed; the
            // second form has a counter of its own. The old flag is not consulted before 1 is
            // added, so call this once per unlock.
            if (!data.IsLevelCharacter || form == CharacterForm.First) PlayerDataManager.Instance.AddUnlockedCharacterCount(1);
            else if (form == CharacterForm.Second) PlayerDataManager.Instance.AddUnlockedHeterochromiaCharacterCount(1);
        }

        // False for a character with one form, even an unlocked one; IsUnlockedFromLocalData
        // covers that case.
        public bool IsUnlockByLevelFromLocalData(CharacterForm form) => data.IsLevelCharacter && data.FormKey(Unlocked, form).IsSet;

        public bool IsUnlockedFromLocalData() =>
            data.FormKey(Unlocked, CharacterForm.First).IsSet || data.FormKey(Unlocked, CharacterForm.Second).IsSet;

        public bool IsHadGetOpenInfoReward() => data.FormKey(RewardTaken, CharacterForm.First).IsSet;

        public void RecordHadGetOpenInfoReward(CharacterForm form) => data.FormKey(RewardTaken, form).IsSet = true;

        public bool IsFavourite() => data.Key(Favourite).IsSet;

        public void SetFavouriteFlag(int flag) => data.Key(Favourite).Value = flag;

        public int GetNormalHeadPieceCount() => data.Key(NormalHeadPieces).Value;

        public void ChangeNormalHeadPieceCount(int change) => Change(data.Key(NormalHeadPieces), change);

        public bool IsNormalHeadUnlocked() => data.Key(NormalHead).IsSet;

        // A need of 0 is met at once, since 0 >= 0. UnlockNormalHead neither repeats this test nor
        // deducts pieces, so both are up to the caller.
        public bool IsNormalHeadCanUnlock() =>
            !data.IsNormalHeadUnlocked() && data.GetNormalHeadPieceCount() >= data.NeedNormalHeadPieceCount;

        public void UnlockNormalHead() => data.Key(NormalHead).IsSet = true;

        public int GetHeterochromiaHeadPieceCount() => data.Key(SecondHeadPieces).Value;

        public void ChangeHeterochromiaHeadPieceCount(int change) => Change(data.Key(SecondHeadPieces), change);

        public bool IsHeterochromiaHeadUnlocked() => data.Key(SecondHead).IsSet;

        public bool IsHeterochromiaHeadCanUnlock() =>
            !data.IsHeterochromiaHeadUnlocked() && data.GetHeterochromiaHeadPieceCount() >= data.NeedHerHeadPieceCount;

        public void UnlockHeterochromiaHead() => data.Key(SecondHead).IsSet = true;

        public bool GetCharacterUnlockGuideFinishStatus() => data.Key(Guide).IsSet;

        // Finishing the whole guide also finishes its two parts, but finishing both parts does not
        // set the whole. The parts are kept in the Account store, the whole in the Synced one.
        public void SetCharacterUnlockGuideFinished()
        {
            data.SetCharUnlockFirstGuideFinished();
            data.SetCharUnlockSecondGuideFinished();
            data.Key(Guide).IsSet = true;
        }

        public bool GetCharUnlockFirstGuideFinishStatus() => data.Key(FirstGuide, KeyStore.Account).IsSet;

        public void SetCharUnlockFirstGuideFinished() => data.Key(FirstGuide, KeyStore.Account).IsSet = true;

        public bool GetCharUnlockSecondGuideFinishStatus() => data.Key(SecondGuide, KeyStore.Account).IsSet;

        public void SetCharUnlockSecondGuideFinished() => data.Key(SecondGuide, KeyStore.Account).IsSet = true;

        /// <summary>The first form was unlocked, and the player has not asked for the second one yet.</summary>
        public bool HasUnseenSecondForm() => data.NewFormKey().IsSet;

        public void SetUnseenSecondForm(bool isUnseen) => data.NewFormKey().IsSet = isUnseen;

        public int GetHadPieceCountFromLocalData(CharacterForm form) => data.FormKey(Pieces, form).Value;

        /// <summary>Seeds the piece goods from the counts of old saves; the login sync then replaces them.</summary>
        public void InitCharacterLocalGoodsCount()
        {
            data.SeedPieces(data.NormalUnlockType, CharacterForm.First);
            data.SeedPieces(data.HerUnlockType, CharacterForm.Second);
        }

        private void SeedPieces(List<GoodsType> types, CharacterForm form)
        {
            // The three excluded types are no pieces, and setting them to an old piece count would
            // overwrite the player's real balance. Except also drops repeated types; each type
            // left gets the form's full count, not a share of it.
            foreach (var type in types.Except([GoodsType.Diamond, GoodsType.Coin, GoodsType.BattleArenaTier]))
                PlayerDataManager.Instance.SetGoods(type, data.GetHadPieceCountFromLocalData(form));
        }

        // Built from the enum member's name, not the id as in Key, so renaming a member would lose
        // its flag.
        private StoredInt NewFormKey() => new($"{NewForm}_{data.CharacterEnum}", KeyStore.Account);

        private StoredInt Key(string name, KeyStore store = KeyStore.Synced) => new($"{name}_{data.Id}", store);

        // With id 7, a character with two forms uses name_7_First and name_7_Second; with one form
        // the form is dropped and both lead to name_7. Callers can therefore pass any form for
        // such a character.
        private StoredInt FormKey(string name, CharacterForm form) =>
            data.IsLevelCharacter ? new($"{name}_{data.Id}_{form}") : data.Key(name);
    }

    /// <summary>
    /// Keeps the count from falling below 0: with 3 pieces, a change of -5 gives 0 and a change of
    /// 2 gives 5.
    /// </summary>
    private static void Change(StoredInt count, int change) => count.Value = Math.Max(0, count.Value + change);
}

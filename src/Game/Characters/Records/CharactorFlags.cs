/*
 * Reads and writes small per-character values in the player's save, each through a StoredInt built
 * on demand from a key. Key, FormKey and NewFormKey decide the key's text and its store, and the
 * other members go through them, so no state is held here. These flags are separate from the
 * unlock list that the server fills: UnLock writes only the save and the player's counters. Saved
 * values are found by the exact key text, so the constants must keep their spelling.
 */
namespace Brenvale.Game.Characters;

/// <summary>What the player's save holds about a character: local unlocks, rewards, head frames and guides.</summary>
public static class CharactorFlags
{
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

    extension(CharactorData data)
    {
        /// <summary>Records an unlock in the save; the next login tells the server of it.</summary>
        public void UnLock(CharactorLevel form)
        {
            // The counters below rise on each call without a look at the earlier flag, so call
            // this once per form. For a character with two forms, CharactorLevel.None sets a flag
            // but raises no counter.
            data.FormKey(Unlocked, form).IsSet = true;
            if (!data.isLevelCharactor || form == CharactorLevel.First) PlayerDataManager.Instance.AddUnLockCharactorCount(1);
            else if (form == CharactorLevel.Second) PlayerDataManager.Instance.AddUnLockHeterochromiaCharactorCount(1);
        }

        // A character with one form gets false here even after its unlock; IsUnLockedFromLocalData
        // covers both kinds.
        public bool IsUnlockByLevelFromLocalData(CharactorLevel form) => data.isLevelCharactor && data.FormKey(Unlocked, form).IsSet;

        public bool IsUnLockedFromLocalData() =>
            data.FormKey(Unlocked, CharactorLevel.First).IsSet || data.FormKey(Unlocked, CharactorLevel.Second).IsSet;

        // With two forms, only the reward recorded for the first one counts. With one form,
        // FormKey ignores the form, so any recorded value is found.
        public bool IsHadGetOpenInfoReward() => data.FormKey(RewardTaken, CharactorLevel.First).IsSet;

        public void RecordHadGetOpenInfoReward(CharactorLevel form) => data.FormKey(RewardTaken, form).IsSet = true;

        public bool IsFavourite() => data.Key(Favourite).IsSet;

        public void SetFavouriteFlag(int flag) => data.Key(Favourite).Value = flag;

        public int GetNormalHeadPieceCount() => data.Key(NormalHeadPieces).Value;

        public void ChangeNormalHeadPieceCount(int change) => Change(data.Key(NormalHeadPieces), change);

        public bool IsNormalHeadUnLocked() => data.Key(NormalHead).IsSet;

        // Reaching the count only permits the unlock. UnLockNomalHead sets the flag and takes no
        // pieces, so spending them is a separate call to ChangeNormalHeadPieceCount.
        public bool IsNormalHeadCanUnLock() =>
            !data.IsNormalHeadUnLocked() && data.GetNormalHeadPieceCount() >= data.needNormalHeadPieceCount;

        public void UnLockNomalHead() => data.Key(NormalHead).IsSet = true;

        public int GetHeterochromiaHeadPieceCount() => data.Key(SecondHeadPieces).Value;

        public void ChangeHeterochromiaHeadPieceCount(int change) => Change(data.Key(SecondHeadPieces), change);

        public bool IsHeterochromiaHeadUnLocked() => data.Key(SecondHead).IsSet;

        public bool IsHeterochromiaHeadCanUnLock() =>
            !data.IsHeterochromiaHeadUnLocked() && data.GetHeterochromiaHeadPieceCount() >= data.needHerHeadPieceCount;

        public void UnLockHeterochromiaHead() => data.Key(SecondHead).IsSet = true;

        public bool GetCharactorUnlockGuideFinishStatus() => data.Key(Guide).IsSet;

        // Marks both forms' guides and the guide as a whole. The whole has its own flag, so
        // finishing the two forms separately does not set it.
        public void SetCharactorUnlockGuideFinished()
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

        public int GetHadPieceCountFromLocalData(CharactorLevel form) => data.FormKey(Pieces, form).Value;

        /// <summary>Seeds the piece goods from the counts of old saves; the login sync then replaces them.</summary>
        public void InitCharactorLocalGooodsCount()
        {
            data.SeedPieces(data.normalUnlockType, CharactorLevel.First);
            data.SeedPieces(data.herUnlockType, CharactorLevel.Second);
        }

        private void SeedPieces(List<GoodsType> types, CharactorLevel form)
        {
            // Coins, diamonds and the arena tier are left out because seeding overwrites the
            // amount, and a piece count would replace the player's balance. Each remaining type
            // receives the full count, not a share of it.
            foreach (var type in types.Except([GoodsType.Diamond, GoodsType.Coin, GoodsType.BattleArenaTier]))
                PlayerDataManager.Instance.SetGoods(type, data.GetHadPieceCountFromLocalData(form));
        }

        // Uses the enum's name instead of the id, as in isShowCollectionRedDot_LILI, so renaming
        // an enum member would lose its saved flag.
        private StoredInt NewFormKey() => new($"{NewForm}_{data.characterEnum}", KeyStore.Account);

        private StoredInt Key(string name, KeyStore store = KeyStore.Synced) => new($"{name}_{data.Id}", store);

        // Two forms give keys ending in id and form name, such as 12_First and 12_Second for id
        // 12; a single form gives just 12, whichever form is passed.
        private StoredInt FormKey(string name, CharactorLevel form) =>
            data.isLevelCharactor ? new($"{name}_{data.Id}_{form}") : data.Key(name);
    }

    /// <summary>
    /// The count stops at zero: 3 pieces with a change of -5 leave 0, and the caller is not told of
    /// the shortfall.
    /// </summary>
    private static void Change(StoredInt count, int change) => count.Value = Math.Max(0, count.Value + change);
}

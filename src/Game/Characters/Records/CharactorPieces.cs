using Brenvale.Game.Arena;

namespace Brenvale.Game.Characters;

/// <summary>A character's pieces, which are goods of the player, and what they can unlock.</summary>
public static class CharactorPieces
{
    /// <summary>The first character needs no pieces once this many levels are finished.</summary>
    private const int LevelsForFirstCharacter = 7;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    extension(CharactorData data)
    {
        /// <summary>The goods that unlock a form. For the arena's characters the tier comes first in the list.</summary>
        public GoodsType GetPieceGoodsType(CharactorLevel form = CharactorLevel.None)
        {
            if (!data.isLevelCharactor) return data.normalUnlockType.FirstOrDefault();

            var types = form == CharactorLevel.Second ? data.herUnlockType : data.normalUnlockType;
            return types.ElementAtOrDefault(data.GetManner == CharactorGetManner.Arena ? 1 : 0);
        }

        /// <summary>The pieces of a form, even when coins or tokens unlock it.</summary>
        public GoodsType GetRealPieceGoodsType(CharactorLevel form = CharactorLevel.None) =>
            (GoodsType)(form == CharactorLevel.Second ? data.metaData.CharShardSecond : data.metaData.CharShard);

        public int GetHadPieceCount(CharactorLevel form = CharactorLevel.None) => Player.GetGoods(data.GetPieceGoodsType(form));

        /// <summary>Draws give pieces of the second form before the first is unlocked; they are kept until then.</summary>
        public int GetWaitingPieceCount() =>
            data.isLevelCharactor && !data.IsUnLocked() ? data.GetHadPieceCount(CharactorLevel.Second) : 0;

        public int GetNeedPieceCount(CharactorLevel form = CharactorLevel.None) => form switch
        {
            CharactorLevel.First => data.firstLevelSliceCount,
            CharactorLevel.Second => data.SecondLevelSliceCount,
            _ => data.needMaxPieceCount,
        };

        public void ChangePieceCount(int change, CharactorLevel form = CharactorLevel.None) =>
            Player.SetGoods(data.GetPieceGoodsType(form), data.GetHadPieceCount(form) + change);

        public int GetPieceIconId(CharactorLevel form = CharactorLevel.None) =>
            GoodItemsManager.Instance.GetIconId(data.GetPieceGoodsType(form));

        public (int IconId, GoodsType Goods) GetPieceIconIdAndGoodsType(CharactorLevel form = CharactorLevel.None) =>
            (GoodItemsManager.Instance.GetIconId(data.GetRealPieceGoodsType(form)), data.GetRealPieceGoodsType(form));

        public CharactorLevel GetCharactorLevelByPieceId(GoodsType piece) =>
            !data.isLevelCharactor || piece == data.normalUnlockType.FirstOrDefault() ? CharactorLevel.First
            : piece == data.herUnlockType.FirstOrDefault() ? CharactorLevel.Second
            : CharactorLevel.None;

        public bool GetCanUnlockByFinishPuzzleCount() => Player.finishLevelNum >= LevelsForFirstCharacter;

        public bool IsCanUnLock() => data.IsCanUnLockOutLevel(out _);

        /// <summary>Whether a form can be unlocked now, and which one would be.</summary>
        public bool IsCanUnLockOutLevel(out CharactorLevel form)
        {
            if (data.isArenaCharactor()) return ArenaManager.Instance.IsCanUnLockArenaCharactor(data, out form);

            var isFirstCharacter = data.characterEnum == CharacterEnum.LILI;
            if (data.isLevelCharactor && !isFirstCharacter)
            {
                form = data.IsUnLockedByLevel(CharactorLevel.First) && data.IsCanUnlockSecondLevel() ? CharactorLevel.Second
                    : data.IsCanUnlockFirstLevel() ? CharactorLevel.First
                    : CharactorLevel.None;
                return form != CharactorLevel.None;
            }

            form = CharactorLevel.First;
            var isFree = isFirstCharacter && data.GetCanUnlockByFinishPuzzleCount();
            var isPaid = isFree || (data.GetHadPieceCount() >= data.needMaxPieceCount && !data.WaitsForItsKit());
            return isPaid && data.IsOpen() && !data.IsUnLocked();
        }

        public bool IsCanUnlockFirstLevel() => data.HasPiecesFor(CharactorLevel.First, data.firstLevelSliceCount);

        public bool IsCanUnlockSecondLevel() => data.HasPiecesFor(CharactorLevel.Second, data.SecondLevelSliceCount);

        /// <summary>Released, and not the character of an arena season that is still to come.</summary>
        public bool IsOpenWithArena() => data.IsOpen() && !data.IsAwaitingSeason();

        internal bool IsAwaitingSeason() =>
            data.Id == ArenaManager.Instance.GetNextSeasonCharacterId() && !ArenaManager.Instance.IsNextSeasonKitOpen();

        /// <summary>A character that costs coins is not for sale until all levels of its kit are unlocked.</summary>
        private bool WaitsForItsKit() =>
            data.normalUnlockType is [GoodsType.Coin, ..] && !Player.IsAllLevelUnLockInKit((Kit)data.MannerData);

        private bool HasPiecesFor(CharactorLevel form, int need) =>
            data.isLevelCharactor && data.GetHadPieceCount(form) >= need && !data.IsUnLockedByLevel(form);
    }
}

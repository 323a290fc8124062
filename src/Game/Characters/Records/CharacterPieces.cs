using Brenvale.Game.Arena;

namespace Brenvale.Game.Characters;

/// <summary>A character's pieces, which are goods of the player, and what they can unlock.</summary>
public static class CharacterPieces
{
    /// <summary>The first character needs no pieces once this many levels are finished.</summary>
    private const int LevelsForFirstCharacter = 7;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    extension(CharacterData data)
    {
        /// <summary>The goods that unlock a form. For the arena's characters the tier comes first in the list.</summary>
        public GoodsType GetPieceGoodsType(CharacterForm form = CharacterForm.None)
        {
            if (!data.IsLevelCharacter) return data.NormalUnlockType.FirstOrDefault();

            var types = form == CharacterForm.Second ? data.HerUnlockType : data.NormalUnlockType;
            return types.ElementAtOrDefault(data.GetManner == CharacterGetManner.Arena ? 1 : 0);
        }

        /// <summary>The pieces of a form, even when coins or tokens unlock it.</summary>
        public GoodsType GetRealPieceGoodsType(CharacterForm form = CharacterForm.None) =>
            (GoodsType)(form == CharacterForm.Second ? data.MetaData.CharShardSecond : data.MetaData.CharShard);

        public int GetHadPieceCount(CharacterForm form = CharacterForm.None) => Player.GetGoods(data.GetPieceGoodsType(form));

        /// <summary>Draws give pieces of the second form before the first is unlocked; they are kept until then.</summary>
        public int GetWaitingPieceCount() =>
            data.IsLevelCharacter && !data.IsUnlocked() ? data.GetHadPieceCount(CharacterForm.Second) : 0;

        public int GetNeedPieceCount(CharacterForm form = CharacterForm.None) => form switch
        {
            CharacterForm.First => data.FirstLevelSliceCount,
            CharacterForm.Second => data.SecondLevelSliceCount,
            _ => data.NeedMaxPieceCount,
        };

        public void ChangePieceCount(int change, CharacterForm form = CharacterForm.None) =>
            Player.SetGoods(data.GetPieceGoodsType(form), data.GetHadPieceCount(form) + change);

        public int GetPieceIconId(CharacterForm form = CharacterForm.None) =>
            GoodItemsManager.Instance.GetIconId(data.GetPieceGoodsType(form));

        public (int IconId, GoodsType Goods) GetPieceIconIdAndGoodsType(CharacterForm form = CharacterForm.None) =>
            (GoodItemsManager.Instance.GetIconId(data.GetRealPieceGoodsType(form)), data.GetRealPieceGoodsType(form));

        public CharacterForm GetCharacterLevelByPieceId(GoodsType piece) =>
            !data.IsLevelCharacter || piece == data.NormalUnlockType.FirstOrDefault() ? CharacterForm.First
            : piece == data.HerUnlockType.FirstOrDefault() ? CharacterForm.Second
            : CharacterForm.None;

        public bool GetCanUnlockByFinishPuzzleCount() => Player.FinishLevelNum >= LevelsForFirstCharacter;

        public bool IsCanUnlock() => data.IsCanUnlockOutLevel(out _);

        /// <summary>Whether a form can be unlocked now, and which one would be.</summary>
        public bool IsCanUnlockOutLevel(out CharacterForm form)
        {
            if (data.IsArenaCharacter()) return ArenaManager.Instance.IsCanUnlockArenaCharacter(data, out form);

            var isFirstCharacter = data.CharacterEnum == CharacterEnum.LILI;
            if (data.IsLevelCharacter && !isFirstCharacter)
            {
                form = data.IsUnlockedByLevel(CharacterForm.First) && data.IsCanUnlockSecondLevel() ? CharacterForm.Second
                    : data.IsCanUnlockFirstLevel() ? CharacterForm.First
                    : CharacterForm.None;
                return form != CharacterForm.None;
            }

            form = CharacterForm.First;
            var isFree = isFirstCharacter && data.GetCanUnlockByFinishPuzzleCount();
            var isPaid = isFree || (data.GetHadPieceCount() >= data.NeedMaxPieceCount && !data.WaitsForItsKit());
            return isPaid && data.IsOpen() && !data.IsUnlocked();
        }

        public bool IsCanUnlockFirstLevel() => data.HasPiecesFor(CharacterForm.First, data.FirstLevelSliceCount);

        public bool IsCanUnlockSecondLevel() => data.HasPiecesFor(CharacterForm.Second, data.SecondLevelSliceCount);

        /// <summary>Released, and not the character of an arena season that is still to come.</summary>
        public bool IsOpenWithArena() => data.IsOpen() && !data.IsAwaitingSeason();

        internal bool IsAwaitingSeason() =>
            data.Id == ArenaManager.Instance.GetNextSeasonCharacterId() && !ArenaManager.Instance.IsNextSeasonKitOpen();

        /// <summary>A character that costs coins is not for sale until all levels of its kit are unlocked.</summary>
        private bool WaitsForItsKit() =>
            data.NormalUnlockType is [GoodsType.Coin, ..] && !Player.IsAllLevelUnlockedInKit((Kit)data.MannerData);

        private bool HasPiecesFor(CharacterForm form, int need) =>
            data.IsLevelCharacter && data.GetHadPieceCount(form) >= need && !data.IsUnlockedByLevel(form);
    }
}

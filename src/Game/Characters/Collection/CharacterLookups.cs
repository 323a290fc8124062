namespace Brenvale.Game.Characters;

/// <summary>Finds characters by kit or pieces, and counts them.</summary>
public static class CharacterLookups
{
    extension(CharacterDataManager manager)
    {
        public int UnLockCharactorCount => manager.AllCharacterDatas.Count(data => data.IsUnLocked());

        public int TotalCharactorCount => manager.Released.Count();

        /// <summary>The characters that the player can use, in the table's order.</summary>
        public IEnumerable<CharacterData> Owned => manager.AllCharacterDatas.Where(data => data.IsUnLocked() && data.IsOpen());

        private IEnumerable<CharacterData> Released => manager.AllCharacterDatas.Where(data => data.IsOpenWithArena());

        public bool IsHaveUnlockCharator() => manager.UnLockCharactorCount > 0;

        public int GetMaxUnLockCharactorId() => manager.Owned.Select(data => data.Id).DefaultIfEmpty().Max();

        public bool IsHaveCharacterLevelBiggerThenLevel(int level) =>
            manager.AllCharacterDatas.Exists(data => data.IsUnLocked() && data.CurrentLevel >= level);

        public bool IsHaveCharacterStarBiggerThenStar(int star) =>
            manager.AllCharacterDatas.Exists(data => data.IsUnLocked() && data.StarLevel >= star);

        public CharacterData? GetCharactorDataByKit(Kit kit) => manager.AllCharacterDatas.FindLast(data => data.MannerData == (int)kit);

        public int GetKitIdByCharactor(int id) => manager.GetCharacterDataById(id)?.MannerData ?? -1;

        public CharacterData? GetCharactorByPieceType(GoodsType type) => manager.AllCharacterDatas.Find(data =>
            data.IsOpen()
                && (data.GetPieceGoodsType(CharacterForm.First) == type || data.GetPieceGoodsType(CharacterForm.Second) == type));

        /// <summary>Arena tokens never stand for a first form.</summary>
        public CharacterData? GetCharactorByPieceTypeOutLevel(GoodsType type, out CharacterForm form)
        {
            foreach (var data in manager.AllCharacterDatas.Where(data => data.IsOpen()))
            {
                var isFirst = data.GetManner != CharacterGetManner.Arena && data.GetPieceGoodsType(CharacterForm.First) == type;
                form = isFirst ? CharacterForm.First : CharacterForm.Second;
                if (data.GetPieceGoodsType(form) == type) return data;
            }

            form = CharacterForm.None;
            return null;
        }

        /// <summary>The universal piece of a main property.</summary>
        public GoodsType GetGoodsTypeByMainPropertyId(int mainPropertyId) => GoodsType.UniversalPiece_RW + mainPropertyId - 1;
    }
}

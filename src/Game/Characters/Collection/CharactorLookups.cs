using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>Finds characters by kit or pieces, and counts them.</summary>
public static class CharactorLookups
{
    extension(CharactorDataManager manager)
    {
        public int UnLockCharactorCount => manager.allCharactorDatas.Count(data => data.IsUnLocked());

        public int TotalCharactorCount => manager.Released.Count();

        public int TotalHeteroCharactorCount => manager.Released.Count(data => data.isLevelCharactor);

        public int TotalSsrCharactorCount => manager.Released.Count(data => data.rarityLevel == CharactorRarityLevel.SSR);

        public int TotalSrCharactorCount => manager.Released.Count(data => data.rarityLevel == CharactorRarityLevel.SR);

        /// <summary>The characters that the player can use, in the table's order.</summary>
        public IEnumerable<CharactorData> Owned => manager.allCharactorDatas.Where(data => data.IsUnLocked() && data.IsOpen());

        private IEnumerable<CharactorData> Released => manager.allCharactorDatas.Where(data => data.IsOpenWithArena());

        public List<CharactorData> GetAllCharactorDatas() => manager.allCharactorDatas;

        public bool IsHaveUnlockCharator() => manager.UnLockCharactorCount > 0;

        public int GetMaxUnLockCharactorId() => manager.Owned.Select(data => data.Id).DefaultIfEmpty().Max();

        public bool IsHaveCharacterLevelBiggerThenLevel(int level) =>
            manager.allCharactorDatas.Exists(data => data.IsUnLocked() && data.CurrentLevel >= level);

        public bool IsHaveCharacterStarBiggerThenStar(int star) =>
            manager.allCharactorDatas.Exists(data => data.IsUnLocked() && data.StarLevel >= star);

        public CharactorData? GetCharactorDataByKit(Kit kit) => manager.allCharactorDatas.FindLast(data => data.MannerData == (int)kit);

        public int GetCharactorIdByKit(Kit kit) => manager.allCharactorDatas.Find(data => data.MannerData == (int)kit)?.Id ?? 0;

        public int GetKitIdByCharactor(int id) => manager.GetCharactorDataById(id)?.MannerData ?? -1;

        public bool IsKitHasCharactor(Kit kit) => manager.GetCharactorIdByKit(kit) != 0;

        public CharactorData? GetCharactorByPieceType(GoodsType type) => manager.allCharactorDatas.Find(data =>
            data.IsOpen()
                && (data.GetPieceGoodsType(CharactorLevel.First) == type || data.GetPieceGoodsType(CharactorLevel.Second) == type));

        /// <summary>Arena tokens never stand for a first form.</summary>
        public CharactorData? GetCharactorByPieceTypeOutLevel(GoodsType type, out CharactorLevel form)
        {
            foreach (var data in manager.allCharactorDatas.Where(data => data.IsOpen()))
            {
                var isFirst = data.GetManner != CharactorGetManner.Arena && data.GetPieceGoodsType(CharactorLevel.First) == type;
                form = isFirst ? CharactorLevel.First : CharactorLevel.Second;
                if (data.GetPieceGoodsType(form) == type) return data;
            }

            form = CharactorLevel.None;
            return null;
        }

        public bool IsNormalCharactorByPieceType(GoodsType type) =>
            manager.GetCharactorByPieceType(type)?.GetPieceGoodsType(CharactorLevel.First) == type;

        /// <summary>The universal piece of a main property.</summary>
        public GoodsType GetGoodsTypeByMainPropertyId(int mainPropertyId) => GoodsType.UniversalPiece_RW + mainPropertyId - 1;

        public Sprite? GetUniversalRolePieceSpr(int mainPropertyId) =>
            IconManager.Instance.GetSpriteByIconId(
                GoodItemsManager.Instance.GetIconId(manager.GetGoodsTypeByMainPropertyId(mainPropertyId)));
    }
}

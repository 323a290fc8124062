/*
 * Extends CharactorDataManager with queries over allCharactorDatas that are computed when asked,
 * so the answers follow the present state of the rows. Searches lead from a kit, an id or a piece
 * type to a character or back, while counts and threshold checks filter by unlocked or open state.
 * A failed search shows as null, -1 or a None form, depending on the method.
 */
namespace Brenvale.Game.Characters;

/// <summary>Finds characters by kit or pieces, and counts them.</summary>
public static class CharactorLookups
{
    extension(CharactorDataManager manager)
    {
        // Counts unlocked rows whether open or not; Owned asks for both.
        public int UnLockCharactorCount => manager.allCharactorDatas.Count(data => data.IsUnLocked());

        public int TotalCharactorCount => manager.Released.Count();

        /// <summary>The characters that the player can use, in the table's order.</summary>
        public IEnumerable<CharactorData> Owned => manager.allCharactorDatas.Where(data => data.IsUnLocked() && data.IsOpen());

        private IEnumerable<CharactorData> Released => manager.allCharactorDatas.Where(data => data.IsOpenWithArena());

        public bool IsHaveUnlockCharator() => manager.UnLockCharactorCount > 0;

        // With no owned character, DefaultIfEmpty supplies 0, where Max on an empty sequence would
        // throw.
        public int GetMaxUnLockCharactorId() => manager.Owned.Select(data => data.Id).DefaultIfEmpty().Max();

        public bool IsHaveCharacterLevelBiggerThenLevel(int level) =>
            manager.allCharactorDatas.Exists(data => data.IsUnLocked() && data.CurrentLevel >= level);

        public bool IsHaveCharacterStarBiggerThenStar(int star) =>
            manager.allCharactorDatas.Exists(data => data.IsUnLocked() && data.StarLevel >= star);

        // When several rows share a kit, the last one in the table's order wins.
        public CharactorData? GetCharactorDataByKit(Kit kit) => manager.allCharactorDatas.FindLast(data => data.MannerData == (int)kit);

        public int GetKitIdByCharactor(int id) => manager.GetCharactorDataById(id)?.MannerData ?? -1;

        public CharactorData? GetCharactorByPieceType(GoodsType type) => manager.allCharactorDatas.Find(data =>
            data.IsOpen()
                && (data.GetPieceGoodsType(CharactorLevel.First) == type || data.GetPieceGoodsType(CharactorLevel.Second) == type));

        /// <summary>Arena tokens never stand for a first form.</summary>
        public CharactorData? GetCharactorByPieceTypeOutLevel(GoodsType type, out CharactorLevel form)
        {
            foreach (var data in manager.allCharactorDatas.Where(data => data.IsOpen()))
            {
                // An arena character skips the first-form test and is compared by its second piece
                // alone. For others a failed test selects Second, and the check below tries that
                // piece, so a type equal to both pieces yields First.
                var isFirst = data.GetManner != CharactorGetManner.Arena && data.GetPieceGoodsType(CharactorLevel.First) == type;
                form = isFirst ? CharactorLevel.First : CharactorLevel.Second;
                if (data.GetPieceGoodsType(form) == type) return data;
            }

            form = CharactorLevel.None;
            return null;
        }

        /// <summary>The universal piece of a main property.</summary>
        public GoodsType GetGoodsTypeByMainPropertyId(int mainPropertyId) => GoodsType.UniversalPiece_RW + mainPropertyId - 1;
    }
}

/*
 * Answers questions about the characters by searching AllCharacterDatas anew on each call; nothing
 * is cached or changed here. Owned asks for unlocked and open, UnlockedCharacterCount for unlocked
 * alone, and the total goes by IsOpenWithArena instead of IsOpen.
 */
namespace Brenvale.Game.Characters;

/// <summary>Finds characters by kit or pieces, and counts them.</summary>
public static class CharacterLookups
{
    extension(CharacterDataManager manager)
    {
        public int UnlockedCharacterCount => manager.AllCharacterDatas.Count(data => data.IsUnlocked());

        public int TotalCharacterCount => manager.Released.Count();

        /// <summary>The characters that the player can use, in the table's order.</summary>
        public IEnumerable<CharacterData> Owned => manager.AllCharacterDatas.Where(data => data.IsUnlocked() && data.IsOpen());

        private IEnumerable<CharacterData> Released => manager.AllCharacterDatas.Where(data => data.IsOpenWithArena());

        public bool HasUnlockedCharacter() => manager.UnlockedCharacterCount > 0;

        // DefaultIfEmpty puts in a 0, so without an owned character the answer is 0 instead of an
        // exception from Max.
        public int GetMaxUnlockedCharacterId() => manager.Owned.Select(data => data.Id).DefaultIfEmpty().Max();

        public bool IsHaveCharacterLevelBiggerThanLevel(int level) =>
            manager.AllCharacterDatas.Exists(data => data.IsUnlocked() && data.CurrentLevel >= level);

        public bool IsHaveCharacterStarBiggerThanStar(int star) =>
            manager.AllCharacterDatas.Exists(data => data.IsUnlocked() && data.StarLevel >= star);

        // If rows share a kit, the last one in the table wins.
        public CharacterData? GetCharacterDataByKit(Kit kit) => manager.AllCharacterDatas.FindLast(data => data.MannerData == (int)kit);

        public int GetKitIdByCharacter(int id) => manager.GetCharacterDataById(id)?.MannerData ?? -1;

        // Either form may match, and the result doesn't tell which;
        // GetCharacterByPieceTypeOutLevel does.
        public CharacterData? GetCharacterByPieceType(GoodsType type) => manager.AllCharacterDatas.Find(data =>
            data.IsOpen()
                && (data.GetPieceGoodsType(CharacterForm.First) == type || data.GetPieceGoodsType(CharacterForm.Second) == type));

        /// <summary>Arena tokens never stand for a first form.</summary>
        public CharacterData? GetCharacterByPieceTypeOutLevel(GoodsType type, out CharacterForm form)
        {
            foreach (var data in manager.AllCharacterDatas.Where(data => data.IsOpen()))
            {
                // An arena token that equals the first form's piece is not taken as First, so the
                // second form's piece decides below.
                var isFirst = data.GetManner != CharacterGetManner.Arena && data.GetPieceGoodsType(CharacterForm.First) == type;
                form = isFirst ? CharacterForm.First : CharacterForm.Second;
                if (data.GetPieceGoodsType(form) == type) return data;
            }

            // Set again because the loop leaves Second behind after a row that doesn't match.
            form = CharacterForm.None;
            return null;
        }

        /// <summary>The universal piece of a main property.</summary>
        public GoodsType GetGoodsTypeByMainPropertyId(int mainPropertyId) => GoodsType.UniversalPiece_RW + mainPropertyId - 1;
    }
}

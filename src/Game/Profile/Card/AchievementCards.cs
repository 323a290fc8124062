/*
 * Turns the card table and the viewed player's data into what an achievement card displays. Rows
 * picks and orders the cards of one list, GetCurCollectNum gives the count and total, and
 * GetAchievementTip builds its text on that same count. Totals come first from the visitor's own
 * catalogues, and for a few kinds of card the count comes from the own progress or from the
 * visited player's numbers, depending on whose data is viewed.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The counts, icons and tips of the achievement cards of the viewed player.</summary>
public static class AchievementCards
{
    /// <summary>
    /// Values of the table's BigType column, which splits the cards into two lists.
    /// </summary>
    private const int Overview = 1;
    private const int Details = 2;
    private const int ScoresPerLine = 3;

    extension(OtherPlayerDataManager viewed)
    {
        public List<AchievementCard_AchievementCard> GetOverviewAchievementCards() => Rows(Overview);

        public List<AchievementCard_AchievementCard> GetDetailsAchievementCards() => Rows(Details);

        public int GetCurCollectNum(AchievementCardType type, out int totalNum)
        {
            var entry = viewed.Entry(type);
            // The catalogue's size wins, even if it is 0; the sent maximum serves the types for
            // which CatalogueSize gives null, and without an entry the total is 0.
            var total = totalNum = CatalogueSize(type) ?? entry?.maxNum ?? 0;

            // Another player may have finished kits that the visitor's catalogue does not hold yet.
            int Count(string key, int own) => viewed.IsDataFromOtherUser() ? Math.Clamp(viewed.Number(key), 0, total) : own;
            // The first four types use Count: on a visit, 130 sent against a total of 120 gives
            // 120, while own counts are not clamped. Tree and furniture cards add up their partial
            // numbers, and the rest take the entry's single number, or 0 without an entry.
            return type switch
            {
                AchievementCardType.AllCityComplete => Count(ProfileKeys.Cities, Me.GetCityCompleteCountContainAllLevel()),
                AchievementCardType.FirstWorldCityComplete => Count(ProfileKeys.FirstWorldCities, Me.GetFirstWorldCityCompleteCount()),
                AchievementCardType.SecondWorldCityComplete => Count(ProfileKeys.SecondWorldCities, Me.GetSecondWorldCityCompleteCount()),
                AchievementCardType.KitComplete => Count(ProfileKeys.Kits, Me.GetKitCompleteCount()),
                AchievementCardType.TreeTotalLevel or AchievementCardType.FurnitureUnlock => entry?.curNumList?.Sum() ?? 0,
                _ => entry?.curNum ?? 0,
            };
        }

        // The grey suffix follows the extension: a type with value 3 gives "card_archieve3.png" or
        // "card_archieve3.png_gray".
        public Sprite? GetAchievementIconSprite(AchievementCardType type, bool isGray = false) => ResourcesManager.FindSprite(
            "TextureUI/A_ActivityCommon/ActivityCommon", $"card_archieve{(int)type}.png{(isGray ? "_gray" : "")}");

        /// <summary>Empty for a card without a tip.</summary>
        public string GetAchievementTip(AchievementCard_AchievementCard card)
        {
            if (card.TipsDesId < 1) return "";

            var (type, text) = ((AchievementCardType)card.Type, Texts.Get(card.TipsDesId));
            var (count, parts) = (viewed.GetCurCollectNum(type, out _), viewed.Entry(type)?.curNumList ?? []);
            // Furniture passes the sum and its first two parts, so [5, 7] fills in 12, 5 and 7,
            // with 0 for a missing part. A tree card in the overview fails the "when" test and
            // falls to the last arm, which shows the sum without the single scores. That arm fills
            // "{0}" if the text has it and otherwise puts the count behind the text as a label.
            return type switch
            {
                AchievementCardType.FurnitureUnlock =>
                    Texts.Get(card.TipsDesId, count, parts.ElementAtOrDefault(0), parts.ElementAtOrDefault(1)),
                AchievementCardType.TreeTotalLevel when card.BigType == Details =>
                    Texts.Labelled(card.TipsDesId, $"{count}{TreeScores(parts)}"),
                AchievementCardType.ArenaTier => Texts.Get(card.TipsDesId, TierName(count)),
                _ => text.Contains("{0}") ? Texts.Get(card.TipsDesId, count) : Texts.Labelled(card.TipsDesId, count),
            };
        }

        private PlayerCardInfo? Entry(AchievementCardType type) =>
            viewed.GetOtherPlayerDataMsgData()?.cardList.Find(entry => entry?.type == type);
    }

    private static List<AchievementCard_AchievementCard> Rows(int bigType) =>
    [
        .. LocalModelManager.Instance.AchievementCard_AchievementCard.GetAllBeans()
            .Where(row => row.BigType == bigType).OrderBy(row => row.Ord),
    ];

    /// <summary>
    /// For the arena card the count is a tier id, and 0 or less means that no tier was reached.
    /// </summary>
    private static string TierName(int tier) => tier > 0 ? ArenaManager.Instance.GetTierNameById(tier) : Texts.Get(TextId.ProfileNoTier);

    /// <summary>
    /// Starts a new line before scores 0, 3, 6 and so on, so four scores give a line of three and a
    /// line of one, both below the total. Tag ids start at 1, hence the index plus one.
    /// </summary>
    private static string TreeScores(List<int> scores) => string.Concat(scores.Select((score, index) =>
        $"{(index % ScoresPerLine == 0 ? "\n" : "")}{LevelTagManager.Instance.GetLevelTagName(index + 1)} {score} "));

    /// <summary>
    /// Null tells the caller that there is no catalogue to count, which differs from an empty one
    /// with size 0.
    /// </summary>
    private static int? CatalogueSize(AchievementCardType type)
    {
        // A deferred query: the characters are walked just in the arms that count them.
        var characters = CharacterDataManager.Instance.AllCharacterDatas.Where(character => character.IsOpen());
        return type switch
        {
            AchievementCardType.AllCityComplete => Me.CityDataDic.Count + Me.SecondCityDataDic.Count,
            AchievementCardType.FirstWorldCityComplete => Me.CityDataDic.Count,
            AchievementCardType.SecondWorldCityComplete => Me.SecondCityDataDic.Count,
            AchievementCardType.KitComplete => Me.ThemeDataDic.Values.Count(theme => theme.ThemeType != ThemeType.Level),
            AchievementCardType.CharactorUnlock => characters.Count(),
            AchievementCardType.SrCharactorUnlock => characters.Count(character => character.Rarity == CharacterRarityLevel.SR),
            AchievementCardType.SsrCharactorUnlock => characters.Count(character => character.Rarity == CharacterRarityLevel.SSR),
            AchievementCardType.HeteroCharactorUnlock => characters.Count(character => character.IsLevelCharacter),
            AchievementCardType.ArenaTier => LocalModelManager.Instance.BattleArea_ArenaPlayerTier.GetAllBeans().Count,
            AchievementCardType.PetUnlock => PetDataManager.Instance.GetTotalPetCount(),
            AchievementCardType.HomeMaxLevel => PetHomeManager.Instance.GetHomeMaxLevel(),
            AchievementCardType.FurnitureUnlock => PetHomeManager.Instance.GetBuildAndDecorateTotalCount(),
            _ => null,
        };
    }
}

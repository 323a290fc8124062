using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>What characters are worth in scored levels, and which of them the player has chosen.</summary>
public sealed partial class SecondWorldManager
{
    private const float Thousandths = 1000;

    private readonly Dictionary<int, CharacterScore> characterScores = [];
    private List<int> treeRateList = [];
    private List<int> treeLevelList = [];

    /// <summary>The characters of the level, in the order in which they were chosen.</summary>
    public List<int> UpCharacterList { get; private set; } = [];

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    /// <summary>A level's main property is its first tag; 0 without tags.</summary>
    public static int MainPropertyOf(PuzzleName level) => LevelTagManager.Instance.GetLevelTagsByLevelId(level).FirstOrDefault();

    public void SetUpCharacterList(IEnumerable<int> characters) => UpCharacterList = [.. characters];

    public void ResetUpCharacterList() => UpCharacterList = [];

    /// <summary>The first chosen character; 0 without any.</summary>
    public int GetFirstCharacterId() => UpCharacterList.FirstOrDefault();

    /// <summary>The garden's growth by main property in percent, as it was at the login.</summary>
    public void SetGardenAddition(List<int> rates) => treeRateList = [.. rates];

    public void SetGardenLevel(List<int> levels) => treeLevelList = [.. levels];

    public int GetGardenLevel(int mainProperty) => Math.Max(
        Garden.GetCivilizationTreeLevelUpGlobalData()?.ElementAtOrDefault(mainProperty - 1)?.currLevelNum ?? 0,
        treeLevelList.ElementAtOrDefault(mainProperty - 1));

    /// <summary>What the garden adds to each character of a second-world level.</summary>
    public float GetGardenAddition(int mainProperty)
    {
        var grown = Garden.GetCivilizationTreeGlobalData()?.mainProperDataList.Find(each => (int)each.civilizationTreeType == mainProperty);
        return CharacterScore.Garden(grown?.addition ?? treeRateList.ElementAtOrDefault(mainProperty - 1));
    }

    public CharacterTerms GetCharacterTerms(PuzzleName level) => new(GetLevelPropertyAdd(level), GetGardenAddition(MainPropertyOf(level)));

    public int CountUsableCharacters(PuzzleName level) => GetCharacterList(GetCharacterTerms(level)).Count;

    /// <summary>The player's characters that may come, best first. It also keeps their scores for the level.</summary>
    /// <param name="property">Only characters of this main property; 0 for all.</param>
    public List<CharacterData> GetCharacterList(CharacterTerms terms, int property = 0)
    {
        var fitting = CharacterDataManager.Instance.AllCharacterDatas.FindAll(character =>
            character.IsUnlocked() && (property == 0 || character.SpecialId == property) && terms.Shares.ContainsKey(character.SpecialId));
        foreach (var character in fitting) characterScores[character.Id] = ScoreOf(character, terms);
        return [.. fitting.OrderByDescending(character => GetCharacterTotalScore(character.Id))];
    }

    /// <summary>The character's score in the level that was asked about last; 0 when unknown.</summary>
    public float GetCharacterTotalScore(int character) => characterScores.GetValueOrDefault(character).Total;

    /// <summary>The part of it that is the character's own.</summary>
    public float GetCharacterScore(int character) => characterScores.GetValueOrDefault(character).Own;

    /// <summary>The level's share of the character's own score.</summary>
    public float GetChampionshipsCharacterScore(int character) => characterScores.GetValueOrDefault(character).InLevel;

    private static CharacterScore ScoreOf(CharacterData character, CharacterTerms terms)
    {
        var property = character.SpecialId;
        var score = CharacterScore.Of(
            character.BaseAttribList.ElementAtOrDefault(property - 1), character.CurViewAttributes.FirstOrDefault(),
            character.CurAstrologyAttributes, terms.Shares[property], terms.Garden);
        var favour = terms.Favoured is var (sign, bonus) && sign == character.CharacterConstellation ? bonus : 0;
        return score with
        {
            Own = score.Own * (favour / Thousandths + 1),
            Total = score.Total * ((terms.Guard + favour) / Thousandths + 1),
        };
    }
}

using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What the screens after a battle say about its models and scores.</summary>
internal static class ArenaScores
{
    private const string Hidden = "--";

    /// <summary>The building time, or that the model was finished by magic.</summary>
    public static string Time(MatchScoreData side) =>
        side.targetExpect == 1 ? Hidden
        : side.autoFinish == 1 ? Texts.Get(TextId.ArenaBuiltWithHelp)
        : U2TimeUtils.CommonTimeFormat((long)side.modelTime, colon: true);

    /// <summary>The model's name and rarity.</summary>
    public static string ModelOf(MatchScoreData side)
    {
        var model = (PuzzleName)side.modelId;
        return WithRarity(LevelNames.Of(model), RarityManager.Instance.GetRarityLevelByPuzzleName(model));
    }

    /// <summary>The character's name and rarity, or that none took part.</summary>
    public static string CharacterOf(MatchScoreData side) =>
        side.charactorId > 0 && CharacterDataManager.Instance.GetCharacterDataById(side.charactorId) is { } character
            ? WithRarity(character.GetName(), (RarityLevel)character.RarityLevel)
            : Texts.Get(TextId.ArenaNoCharacter);

    /// <summary>The text with the advice that would have helped most.</summary>
    public static int TipFor(MatchScoreData mine, MatchScoreData others)
    {
        var hasWeakerCharacter = mine.charactorScore < others.charactorScore;
        if (hasWeakerCharacter && mine.charactorId < 1) return TextId.ArenaTipTakeCharacter;
        if (mine.modelScore < others.modelScore) return TextId.ArenaTipModel;
        if (hasWeakerCharacter) return TextId.ArenaTipCharacter;
        return mine.timeScore < others.timeScore ? TextId.ArenaTipTime : TextId.ArenaTipWellBuilt;
    }

    /// <summary>The city or kit in which a model is found; null for one that the game no longer shows.</summary>
    public static SearchLevelNodeData? Find(PuzzleName model) =>
        SearchLevelAllScript.GetLevelDataListBySearchValue(LevelNames.Of(model)).Find(hit => hit.Level == model);

    public static string OriginOf(PuzzleName model) => Find(model) is { } place && SearchLevelNodeScript.PlaceOf(place) is { } name
        ? $"{LevelNames.Of(model)}\n{Texts.Labelled(place.Kit == Kit.None ? TextId.City : TextId.StoreKit, name)}"
        : Texts.Get(TextId.ArenaOriginUnknown);

    private static string WithRarity(string name, RarityLevel rarity) =>
        RarityManager.Instance.GetRarityName(rarity) is { Length: > 0 } letters ? $"{name} ({letters})" : $"{name} (R)";
}

using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>One character: its table row and its progress. Unlock rules, stored flags and red dots are extension members.</summary>
public sealed class CharacterData(Charactors_Charactor row) : CharacterProgress
{
    /// <summary>1 for a released character; the server may close it.</summary>
    public int OpenState = row.IsOpen;

    public Charactors_Charactor MetaData { get; } = row;

    public int Id => MetaData.Id;
    public CharacterEnum CharacterEnum => (CharacterEnum)Id;
    public CharacterRarityLevel Rarity => (CharacterRarityLevel)MetaData.RarityLevel;
    public int RarityLevel => MetaData.RarityLevel;
    public CharacterConstellation CharacterConstellation => (CharacterConstellation)MetaData.AstrologyId;

    /// <summary>The main property, which is also the gallery's tag.</summary>
    public int SpecialId => MetaData.MainProperty;

    /// <summary>Whether the character has two forms.</summary>
    public bool IsLevelCharacter => MetaData.IsLevelCharactor == 1;

    /// <summary>The pieces of all forms together.</summary>
    public int NeedMaxPieceCount => MetaData.SlicesCount;
    public int FirstLevelSliceCount => MetaData.FirstLevelSlicesCount;
    public int SecondLevelSliceCount => NeedMaxPieceCount - FirstLevelSliceCount;
    public int NeedNormalHeadPieceCount => MetaData.NormalHeadPieceCount;
    public int NeedHerHeadPieceCount => MetaData.HerHeadPieceCount;

    /// <summary>The goods that unlock the first or only form.</summary>
    public List<GoodsType> NormalUnlockType { get; } = Numbers(row.NormalUnlockType).ConvertAll(type => (GoodsType)type);
    public List<int> NormalUnlockNeedCount => NeedCounts(MetaData.NormalUnlockNeedCount, NormalUnlockType, CharacterForm.First);

    /// <summary>The goods that unlock the second form.</summary>
    public List<GoodsType> HerUnlockType { get; } = Numbers(row.HerUnlockType).ConvertAll(type => (GoodsType)type);
    public List<int> HerUnlockNeedCount => NeedCounts(MetaData.HerUnlockNeedCount, HerUnlockType, CharacterForm.Second);

    public int BaseInfoId => MetaData.DescBaseId;
    public int CharacterInfoId => MetaData.DescCharacterId;
    public int HobbyInfoId => MetaData.DescHobbyId;
    public int OpenInfoRewardCount => IdList.Number(MetaData.OpenInfoRewardCount);
    public List<int> BasePropertyScore => Numbers(MetaData.BasePropertyScore, ',');
    public int GetPetId => MetaData.PetId;
    public bool IsHavePet => GetPetId > 0;

    /// <summary>The character's pet, if the player has it.</summary>
    public PetEnum? OwnedPet =>
        IsHavePet && PetDataManager.Instance.GetPetDataByPetId((PetEnum)GetPetId) is { IsUnlocked: true } ? (PetEnum)GetPetId : null;

    /// <summary>The character's kit.</summary>
    public int MannerData => MetaData.GetMannerContent;
    public int GetMannerContent => MannerData;
    public int GetMannerInfoId => MetaData.GetMannerDescId;

    /// <summary>The first way to get the character.</summary>
    public CharacterGetManner GetManner => Ways is [var first, ..] ? first.Manner : (CharacterGetManner)MetaData.GetManner;

    /// <summary>The ways to get the character, in the table's order.</summary>
    public IReadOnlyList<CharacterWay> Ways { get; } = CharacterWay.Parse(row.GetMannerNew, row.GetMannerDescIdNew);
    public IReadOnlyList<CharacterWay> PieceWays { get; } = CharacterWay.Parse(row.GetMannerPiece, row.GetPiecerDescId);
    public IReadOnlyList<CharacterWay> KitWays { get; } = CharacterWay.Parse(row.GetMannerTheme, row.GetMannerThemeDescId);

    /// <summary>The form to show; none for a character with one form or a locked one.</summary>
    public CharacterForm CharacterLevel =>
        !IsLevelCharacter ? CharacterForm.None
        : IsUnlockedByLevel(CharacterForm.Second) ? CharacterForm.Second
        : IsUnlockedByLevel(CharacterForm.First) ? CharacterForm.First
        : CharacterForm.None;

    public CharacterDispatch Dispatch { get; } = new();

    public bool IsOpen() => OpenState == 1;

    public bool IsArenaCharacter() => Ways.Any(way => way.Manner == CharacterGetManner.Arena);

    public bool IsUnlockedByLevel(CharacterForm form) => AvatarUnlockList.Contains(form);

    public bool IsUnlocked() => IsUnlockedByLevel(CharacterForm.First) || (IsLevelCharacter && IsUnlockedByLevel(CharacterForm.Second));

    public bool IsAllLevelUnlocked() =>
        IsUnlockedByLevel(CharacterForm.First) && (!IsLevelCharacter || IsUnlockedByLevel(CharacterForm.Second));

    public string GetCommonName() => LanguageManager.Instance.GetInfoByID(MetaData.NameId);

    public string GetName(CharacterForm form = CharacterForm.None)
    {
        if (!IsLevelCharacter || form is not (CharacterForm.First or CharacterForm.Second)) return GetCommonName();

        var isFirst = form == CharacterForm.First;
        return CharacterEnum switch
        {
            CharacterEnum.PETRA => Texts.Get(isFirst ? TextId.PetraFirstName : TextId.PetraSecondName),
            CharacterEnum.NLZN => Texts.Get(isFirst ? TextId.NlznFirstName : TextId.NlznSecondName),
            CharacterEnum.LMOZLY => Texts.Get(isFirst ? TextId.LmozlyFirstName : TextId.LmozlySecondName),
            _ => Texts.Get(TextId.CharacterInForm, GetCommonName(),
                Texts.Get(isFirst ? TextId.CharacterFirstForm : TextId.CharacterSecondForm)),
        };
    }

    /// <summary>The price in coins. The cell holds a count, or the goods and a count.</summary>
    public int GetPriceNum() => IdList.Number(MetaData.PriceNumber.Split('_').Take(2).Last());

    public override string ToString() =>
        $"{Id} {GetCommonName()} ({CharacterEnum}), two forms: {IsLevelCharacter}, shown: {CharacterLevel}, kit {MannerData}, pieces "
        + $"{this.GetHadPieceCount(CharacterForm.First)}/{FirstLevelSliceCount} and "
        + $"{this.GetHadPieceCount(CharacterForm.Second)}/{SecondLevelSliceCount}, unlocked: {string.Join(' ', AvatarUnlockList)}";

    /// <summary>Empty parts are skipped, and -1 ends the list.</summary>
    internal static List<int> Numbers(string cell, char separator = '_') =>
        [.. cell.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(IdList.Number).TakeWhile(number => number != -1)];

    private List<int> NeedCounts(string cell, List<GoodsType> types, CharacterForm form) =>
    [
        .. Numbers(cell).Select((count, index) => types.ElementAtOrDefault(index) == GoodsType.BattleArenaTier
            ? ArenaManager.Instance.GetCharacterPieceExchangeNeedTierId(Id, form)
            : count),
    ];
}

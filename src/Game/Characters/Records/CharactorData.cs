using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>One character: its table row and its progress. Unlock rules, stored flags and red dots are extension members.</summary>
public sealed class CharactorData(Charactors_Charactor row) : CharactorProgress
{
    /// <summary>1 for a released character; the server may close it.</summary>
    public int isOpen = row.IsOpen;

    public Charactors_Charactor metaData { get; } = row;

    public int m_Id => metaData.Id;
    public int Id => metaData.Id;
    public CharacterEnum characterEnum => (CharacterEnum)Id;
    public CharactorRarityLevel rarityLevel => (CharactorRarityLevel)metaData.RarityLevel;
    public int RarityLevel => metaData.RarityLevel;
    public CharactorConstellation charactorConstellation => (CharactorConstellation)metaData.AstrologyId;

    /// <summary>The main property, which is also the gallery's tag.</summary>
    public int SpecailId => metaData.MainProperty;

    /// <summary>Whether the character has two forms.</summary>
    public bool isLevelCharactor => metaData.IsLevelCharactor == 1;

    /// <summary>The pieces of all forms together.</summary>
    public int needMaxPieceCount => metaData.SlicesCount;
    public int firstLevelSliceCount => metaData.FirstLevelSlicesCount;
    public int SecondLevelSliceCount => needMaxPieceCount - firstLevelSliceCount;
    public int needNormalHeadPieceCount => metaData.NormalHeadPieceCount;
    public int needHerHeadPieceCount => metaData.HerHeadPieceCount;

    /// <summary>The goods that unlock the first or only form.</summary>
    public List<GoodsType> normalUnlockType { get; } = Numbers(row.NormalUnlockType).ConvertAll(type => (GoodsType)type);
    public List<int> normalUnlockNeedCount => NeedCounts(metaData.NormalUnlockNeedCount, normalUnlockType, CharactorLevel.First);

    /// <summary>The goods that unlock the second form.</summary>
    public List<GoodsType> herUnlockType { get; } = Numbers(row.HerUnlockType).ConvertAll(type => (GoodsType)type);
    public List<int> herUnlockNeedCount => NeedCounts(metaData.HerUnlockNeedCount, herUnlockType, CharactorLevel.Second);

    public int BaseInfoId => metaData.DescBaseId;
    public int CharacterInfoId => metaData.DescCharacterId;
    public int HobbyInfoId => metaData.DescHobbyId;
    public int OpenInfoRewardCount => IdList.Number(metaData.OpenInfoRewardCount);
    public List<int> BasePropertyScore => Numbers(metaData.BasePropertyScore, ',');
    public int GetPetId => metaData.PetId;
    public bool IsHavePet => GetPetId > 0;

    /// <summary>The character's pet, if the player has it.</summary>
    public PetEnum? OwnedPet =>
        IsHavePet && PetDataManager.Instance.GetPetDataByPetId((PetEnum)GetPetId) is { IsUnLock: true } ? (PetEnum)GetPetId : null;

    /// <summary>The character's kit.</summary>
    public int MannerData => metaData.GetMannerContent;
    public int GetMannerContent => MannerData;
    public int GetMannerInfoId => metaData.GetMannerDescId;

    /// <summary>The first way to get the character.</summary>
    public CharactorGetManner GetManner => Ways is [var first, ..] ? first.Manner : (CharactorGetManner)metaData.GetManner;

    /// <summary>The ways to get the character, in the table's order.</summary>
    public IReadOnlyList<CharactorWay> Ways { get; } = CharactorWay.Parse(row.GetMannerNew, row.GetMannerDescIdNew);
    public IReadOnlyList<CharactorWay> PieceWays { get; } = CharactorWay.Parse(row.GetMannerPiece, row.GetPiecerDescId);
    public IReadOnlyList<CharactorWay> KitWays { get; } = CharactorWay.Parse(row.GetMannerTheme, row.GetMannerThemeDescId);

    /// <summary>The form to show; none for a character with one form or a locked one.</summary>
    public CharactorLevel CharactorLevel =>
        !isLevelCharactor ? CharactorLevel.None
        : IsUnLockedByLevel(CharactorLevel.Second) ? CharactorLevel.Second
        : IsUnLockedByLevel(CharactorLevel.First) ? CharactorLevel.First
        : CharactorLevel.None;

    public CharactorDispatch Dispatch { get; } = new();

    public bool IsOpen() => isOpen == 1;

    public bool isArenaCharactor() => Ways.Any(way => way.Manner == CharactorGetManner.Arena);

    public bool IsUnLockedByLevel(CharactorLevel form) => AvatarUnLockList.Contains(form);

    public bool IsUnLocked() => IsUnLockedByLevel(CharactorLevel.First) || (isLevelCharactor && IsUnLockedByLevel(CharactorLevel.Second));

    public bool IsAllLevelUnLocked() =>
        IsUnLockedByLevel(CharactorLevel.First) && (!isLevelCharactor || IsUnLockedByLevel(CharactorLevel.Second));

    public string GetCommonName() => LanguageManager.Instance.GetInfoByID(metaData.NameId);

    public string GetName(CharactorLevel form = CharactorLevel.None)
    {
        if (!isLevelCharactor || form is not (CharactorLevel.First or CharactorLevel.Second)) return GetCommonName();

        var isFirst = form == CharactorLevel.First;
        return characterEnum switch
        {
            CharacterEnum.PETRA => Texts.Get(isFirst ? TextId.PetraFirstName : TextId.PetraSecondName),
            CharacterEnum.NLZN => Texts.Get(isFirst ? TextId.NlznFirstName : TextId.NlznSecondName),
            CharacterEnum.LMOZLY => Texts.Get(isFirst ? TextId.LmozlyFirstName : TextId.LmozlySecondName),
            _ => Texts.Get(TextId.CharacterInForm, GetCommonName(),
                Texts.Get(isFirst ? TextId.CharacterFirstForm : TextId.CharacterSecondForm)),
        };
    }

    /// <summary>The price in coins. The cell holds a count, or the goods and a count.</summary>
    public int GetPriceNum() => IdList.Number(metaData.PriceNumber.Split('_').Take(2).Last());

    public override string ToString() =>
        $"{Id} {GetCommonName()} ({characterEnum}), two forms: {isLevelCharactor}, shown: {CharactorLevel}, kit {MannerData}, pieces "
        + $"{this.GetHadPieceCount(CharactorLevel.First)}/{firstLevelSliceCount} and "
        + $"{this.GetHadPieceCount(CharactorLevel.Second)}/{SecondLevelSliceCount}, unlocked: {string.Join(' ', AvatarUnLockList)}";

    /// <summary>Empty parts are skipped, and -1 ends the list.</summary>
    internal static List<int> Numbers(string cell, char separator = '_') =>
        [.. cell.Split(separator, StringSplitOptions.RemoveEmptyEntries).Select(IdList.Number).TakeWhile(number => number != -1)];

    private List<int> NeedCounts(string cell, List<GoodsType> types, CharactorLevel form) =>
    [
        .. Numbers(cell).Select((count, index) => types.ElementAtOrDefault(index) == GoodsType.BattleArenaTier
            ? ArenaManager.Instance.GetCharactorPieceExchangeNeedTierId(Id, form)
            : count),
    ];
}

using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>Links levels to the characters that can be placed in their finished models.</summary>
public sealed class CharacterSublimationManager : InnerSingleton<CharacterSublimationManager>
{
    /// <summary>Lets the next start pass: the player chose to play without placing the character.</summary>
    public bool TempLockNotPopWindow;

    public CharacterSublimationData CharacterSublimationData { get; } = new();

    public OrderedDictionary<PuzzleName, LevelToCharacterConfig> LevelToCharacterConfigs { get; } = [];

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public LevelToCharacterConfig? GetLevelToCharacterConfig(PuzzleName level) => LevelToCharacterConfigs.GetValueOrDefault(level);

    public CharacterEnum? GetCharacterOf(PuzzleName level) => GetLevelToCharacterConfig(level)?.CharacterId;

    /// <summary>The level's character, if it is open, unlocked and chosen to be shown in the player's world.</summary>
    public CharacterEnum? GetCharacterShownIn(PuzzleName level)
    {
        if (OpenLink(level) is not { } link || Owned(link) is not { } character) return null;

        var isShown = character.IsLevelCharacter
            ? CharacterSublimationData.GetLevelShowCharacterLevel(level) != CharacterForm.None
            : CharacterSublimationData.GetLevelShowCharacter(level);
        return isShown ? link.CharacterId : null;
    }

    public bool IsRedDotByEveryLevel(PuzzleName level) => VacantLink(level) is { } link && CanPlace(link);

    /// <summary>Whether the level's card shows its character mark.</summary>
    public bool IsRedDotByEveryLevelShowLog(PuzzleName level) =>
        Player.GetFinishStatus(level) && OpenLink(level) is { } link && Owned(link) is not null;

    /// <summary>The first finished level that waits for its character decides.</summary>
    public bool IsRedDotByKitPanel(Kit kit) =>
        Player.GetKitLevelList(kit).Select(level => (PuzzleName)level).Where(Player.GetFinishStatus).Select(VacantLink)
            .FirstOrDefault(link => link is not null) is { } first && CanPlace(first);

    /// <summary>Levels outside the kits do not count: the dot must lead to something on the kits tab.</summary>
    public bool IsRedDotByAllKit() => Player.KitDataDic.Keys.Any(IsRedDotByKitPanel);

    /// <summary>Opens the placement dialog in place of a finished level when it has something to say; true when it did.</summary>
    /// <param name="callBackGotoServer">Starts the level.</param>
    public bool StopOpenLevelOne(PuzzleName level, Action? callBackGotoServer, Kit kit)
    {
        if (GetLevelToCharacterConfig(level) is not { } link || Characters.GetCharacterDataById(link.CharacterId) is not { } character)
            return false;

        var hasPass = TempLockNotPopWindow;
        TempLockNotPopWindow = false;
        if (hasPass || VacantLink(level) is null || !Player.GetIsUnlocked(level) || !Player.GetFinishStatus(level)) return false;
        if (!(character.IsUnlocked() ? CanPlace(link) : TakeNotice(link, character, kit))) return false;

        object[] input = [link.CharacterId, level, kit, link.ActivityTypeCharacterEnum];
        var dialog = UIManager.Instance.ShowUIWithInputData(GameState.CharacterDialogSublimation, UIGroup.SECOND, input);
        if (dialog == null) return false;

        dialog.Get<CharacterDialogSublimation>()!.OnClickGoToLevel = callBackGotoServer;
        return true;
    }

    protected override void InitSingleton()
    {
        foreach (var row in LocalModelManager.Instance.LevelConfigCharactor_LevelCharacter.GetAllBeans())
        {
            LevelToCharacterConfigs[(PuzzleName)row.Id] = new(
                (PuzzleName)row.Id, (CharacterEnum)row.CharactorId, row.IsOpen == 1,
                    (ActivityTypeCharacterEnum)row.ActivityType, row.LimitLevel);
        }
    }

    private static CharacterData? Owned(LevelToCharacterConfig link) =>
        Characters.GetCharacterDataById(link.CharacterId) is { } character && character.IsUnlocked() ? character : null;

    private static bool CanPlace(LevelToCharacterConfig link) =>
        Player.GetFinishStatus(link.LevelId) && Owned(link)?.CurrentLevel >= link.LimitLevel;

    private LevelToCharacterConfig? OpenLink(PuzzleName level) => GetLevelToCharacterConfig(level) is { IsOpen: true } link ? link : null;

    private LevelToCharacterConfig? VacantLink(PuzzleName level) =>
        OpenLink(level) is { } link && !CharacterSublimationData.GetLevelSublimateState(level) ? link : null;

    /// <summary>A character that the player lacks is mentioned once, and once more when it can no longer be completed.</summary>
    private bool TakeNotice(LevelToCharacterConfig link, CharacterData character, Kit kit)
    {
        var (flags, level) = (CharacterSublimationData, link.LevelId);
        var (isRunning, isEnded) = link.CharacterId == CharacterEnum.LILI
            ? (true, false)
            : CharacterSources.StateOf(link.ActivityTypeCharacterEnum, link.CharacterId, kit);
        if (!isRunning) return false;
        if (!flags.GetLevelShowGoToActivity(level))
        {
            flags.SetLevelShowGoToActivity(level, true);
            return true;
        }

        if (!isEnded || character.GetHadPieceCount() >= character.NeedMaxPieceCount || flags.GetLevelShowCharacterNoWayGet(level))
            return false;

        flags.SetLevelShowCharacterNoWayGet(level, true);
        return true;
    }
}

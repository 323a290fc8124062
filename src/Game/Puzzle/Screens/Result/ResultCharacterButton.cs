using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Puzzle;

/// <summary>For levels that a character belongs to: places it on the model, then shows, hides or changes its form.</summary>
public sealed class ResultCharacterButton : Component
{
    public Text buttonCharacterText = null!;

    private static PuzzleName Level => PuzzleManager.Instance.currentLevel;

    private static LevelToCharacterConfig? Link => CharacterSublimationManager.Instance.GetLevelToCharacterConfig(Level);

    private static CharacterSublimationData Choices => CharacterSublimationManager.Instance.characterSublimationData;

    private static CharacterLoadManager Models => CharacterLoadManager.Instance;

    private PuzzleResultPanel Panel => Owner.GetAbove<PuzzleResultPanel>(withInactive: true)!;

    /// <summary>A preview always shows the character.</summary>
    public void Show()
    {
        var (link, isPreview) = (Link, PuzzleManager.Instance.isPreviewMode);
        Owner.SetActive(link is not null && (link.isOpen || isPreview));
        if (link is null || !Owner.ActiveSelf) return;

        var isShown = Choices.GetLevelSublimateState(Level) && Choices.GetLevelShowCharacter(Level);
        if (isPreview || CharacterOf(link) is { isLevelCharactor: true }) LoadModel(link);
        else if (isShown && Models.currentGameObject != null) Models.currentGameObject.SetActive(true);
        else if (isShown) LoadModel(link);
        RefreshLabel(link);
    }

    internal static CharactorLevel NextForm(CharactorLevel form, bool hasSecondForm) => form switch
    {
        CharactorLevel.None => hasSecondForm ? CharactorLevel.Second : CharactorLevel.First,
        CharactorLevel.Second => CharactorLevel.First,
        CharactorLevel.First => CharactorLevel.None,
        _ => form,
    };

    private static CharactorData? CharacterOf(LevelToCharacterConfig link) =>
        CharactorDataManager.Instance.GetCharactorDataById((int)link.charactorId);

    private static void LoadModel(LevelToCharacterConfig link) => Models.LoadCharacterAndInstantiate(link.charactorId, Level, null, true);

    private static CharacterDialogSublimation? ShowPlacingDialog(LevelToCharacterConfig link)
    {
        object[] input = [link.charactorId, Level, link.activityTypeCharacterEnum];
        var dialog = UIManager.Instance.ShowUIWithInputData(GameState.CharacterDialogSublimation, UIGroup.FIRST, input);
        return dialog.OrNone()?.Get<CharacterDialogSublimation>();
    }

    private void SetCharacter()
    {
        if (Link is not { } link) return;
        var character = CharacterOf(link);
        if (!link.isOpen) ShowPlacingDialog(link);
        else if (character is null || !character.IsUnLocked()) ShowPlacingDialog(link).OrNone()?.OnClickCallBack = Panel.PayAndExit;
        else if (Choices.GetLevelSublimateState(Level)) ChangeChoice(character);
        else if (character.CurrentLevel < link.limitLevel) OfferLevelUp(link, character);
        else ShowPlacingDialog(link).OrNone()?.OnClickLoadCharacter = LoadCharacter;
    }

    private void ChangeChoice(CharactorData character)
    {
        Choices.SetLevelShowCharacterState(Level, !Choices.GetLevelShowCharacter(Level));
        if (character.isLevelCharactor)
        {
            var next = NextForm(Choices.GetLevelShowCharacterLevel(Level), character.IsUnLockedByLevel(CharactorLevel.Second));
            Choices.SetLevelShowCharacterLevelState(Level, next);
            Models.SetSoundActive(false);
        }

        LoadCharacter();
    }

    private void LoadCharacter()
    {
        if (Link is not { } link) return;
        var hasForms = CharacterOf(link) is { isLevelCharactor: true };
        var isShown = hasForms
            ? Choices.GetLevelShowCharacterLevel(Level) != CharactorLevel.None
            : Choices.GetLevelSublimateState(Level) && Choices.GetLevelShowCharacter(Level);
        if (isShown) LoadModel(link);
        else Models.SetCurrentCharacterShowState(false, link.charactorId, CharactorLevel.None);
        if (!hasForms) Choices.SetLevelShowCharacterState(Level, isShown);
        RefreshLabel(link);
    }

    private void RefreshLabel(LevelToCharacterConfig link) => buttonCharacterText.Text = Texts.Get(CharacterOf(link) switch
    {
        _ when !Choices.GetLevelSublimateState(Level) => TextId.CharacterPlace,
        { isLevelCharactor: true } character => Choices.GetLevelShowCharacterLevel(Level) switch
        {
            CharactorLevel.First => TextId.CharacterHide,
            CharactorLevel.None when character.IsUnLockedByLevel(CharactorLevel.Second) => TextId.CharacterSecondForm,
            _ => TextId.CharacterFirstForm,
        },
        _ => Choices.GetLevelShowCharacter(Level) ? TextId.CharacterHide : TextId.CharacterShow,
    });

    private void OfferLevelUp(LevelToCharacterConfig link, CharactorData character) => UIManager.Instance.ShowDialog(new()
    {
        Body = Texts.Get(TextId.CharacterNeedsLevel, character.GetName(), link.limitLevel),
        IsQuestion = true,
        OnYes = () => Panel.Reward.PayOwed(() =>
        {
            UIManager.Instance.HideUI(GameState.puzzleResultPanel);
            PuzzleManager.Instance.DestroyCallBack();
            PuzzleManager.Instance.ExitBattle(false, false, true);
            UIManager.Instance.ShowCharactorsPanelByEnterType((int)link.charactorId);
        }),
    });
}

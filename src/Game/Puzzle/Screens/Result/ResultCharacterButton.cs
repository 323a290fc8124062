/*
 * Runs a button whose tap leads, step by step, from placing a level's character to changing how it
 * is shown. Show sets up button, model and label when the result opens. SetCharacter picks the
 * step for a tap: a dialog, an offer to level up, or a change of the stored choice. Choices is the
 * shared state: ChangeChoice writes it first, and LoadCharacter then reads it to bring model and
 * label into line.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Puzzle;

/// <summary>For levels that a character belongs to: places it on the model, then shows, hides or changes its form.</summary>
public sealed class ResultCharacterButton : Component
{
    public Text ButtonCharacterText = null!;

    private static PuzzleName Level => PuzzleManager.Instance.CurrentLevel;

    private static LevelToCharacterConfig? Link => CharacterSublimationManager.Instance.GetLevelToCharacterConfig(Level);

    private static CharacterSublimationData Choices => CharacterSublimationManager.Instance.CharacterSublimationData;

    private static CharacterLoadManager Models => CharacterLoadManager.Instance;

    private PuzzleResultPanel Panel => Owner.GetAbove<PuzzleResultPanel>(withInactive: true)!;

    /// <summary>A preview always shows the character.</summary>
    public void Show()
    {
        var (link, isPreview) = (Link, PuzzleManager.Instance.IsPreviewMode);
        // Hidden without a link, and outside a preview also while the link is not open.
        Owner.SetActive(link is not null && (link.IsOpen || isPreview));
        if (link is null || !Owner.ActiveSelf) return;

        // Both must hold: the character is placed and is set to be shown. A preview and a
        // character with forms load the model without asking this; others reuse a model that is
        // already there.
        var isShown = Choices.GetLevelSublimateState(Level) && Choices.GetLevelShowCharacter(Level);
        if (isPreview || CharacterOf(link) is { IsLevelCharacter: true }) LoadModel(link);
        else if (isShown && Models.CurrentGameObject != null) Models.CurrentGameObject.SetActive(true);
        else if (isShown) LoadModel(link);
        RefreshLabel(link);
    }

    /// <summary>
    /// One tap moves one step. With the second form unlocked the round is None, Second, First,
    /// None; without it None, First, None.
    /// </summary>
    internal static CharacterForm NextForm(CharacterForm form, bool hasSecondForm) => form switch
    {
        CharacterForm.None => hasSecondForm ? CharacterForm.Second : CharacterForm.First,
        CharacterForm.Second => CharacterForm.First,
        CharacterForm.First => CharacterForm.None,
        _ => form,
    };

    private static CharacterData? CharacterOf(LevelToCharacterConfig link) =>
        CharacterDataManager.Instance.GetCharacterDataById((int)link.CharacterId);

    private static void LoadModel(LevelToCharacterConfig link) => Models.LoadCharacterAndInstantiate(link.CharacterId, Level, null, true);

    /// <summary>
    /// Null when the dialog or its component is not there, so callers check before they attach a
    /// callback.
    /// </summary>
    private static CharacterDialogSublimation? ShowPlacingDialog(LevelToCharacterConfig link)
    {
        object[] input = [link.CharacterId, Level, link.ActivityTypeCharacterEnum];
        var dialog = UIManager.Instance.ShowUIWithInputData(GameState.CharacterDialogSublimation, UIGroup.FIRST, input);
        return dialog.OrNone()?.Get<CharacterDialogSublimation>();
    }

    /// <summary>
    /// The first case that fits wins. A closed link or a locked character gets the dialog, and for
    /// the locked one its button pays what is owed and leaves. A placed character changes its look
    /// without a check of its level. One not yet placed must reach LimitLevel: with a limit of 5,
    /// level 4 brings the offer to level up and level 5 the placing dialog.
    /// </summary>
    private void SetCharacter()
    {
        if (Link is not { } link) return;
        var character = CharacterOf(link);
        if (!link.IsOpen) ShowPlacingDialog(link);
        else if (character is null || !character.IsUnlocked()) ShowPlacingDialog(link).OrNone()?.OnClickCallBack = Panel.PayAndExit;
        else if (Choices.GetLevelSublimateState(Level)) ChangeChoice(character);
        else if (character.CurrentLevel < link.LimitLevel) OfferLevelUp(link, character);
        else ShowPlacingDialog(link).OrNone()?.OnClickLoadCharacter = LoadCharacter;
    }

    private void ChangeChoice(CharacterData character)
    {
        Choices.SetLevelShowCharacterState(Level, !Choices.GetLevelShowCharacter(Level));
        if (character.IsLevelCharacter)
        {
            // Computed from the stored form, then stored, before LoadCharacter reads it below.
            var next = NextForm(Choices.GetLevelShowCharacterLevel(Level), character.IsUnlockedByLevel(CharacterForm.Second));
            Choices.SetLevelShowCharacterLevelState(Level, next);
            Models.SetSoundActive(false);
        }

        LoadCharacter();
    }

    private void LoadCharacter()
    {
        if (Link is not { } link) return;
        // With forms, the form alone decides, and None means hidden. Without forms, the character
        // must be placed and its show flag set.
        var hasForms = CharacterOf(link) is { IsLevelCharacter: true };
        var isShown = hasForms
            ? Choices.GetLevelShowCharacterLevel(Level) != CharacterForm.None
            : Choices.GetLevelSublimateState(Level) && Choices.GetLevelShowCharacter(Level);
        if (isShown) LoadModel(link);
        else Models.SetCurrentCharacterShowState(false, link.CharacterId, CharacterForm.None);
        // Turns off a show flag that was set for a character that is not placed.
        if (!hasForms) Choices.SetLevelShowCharacterState(Level, isShown);
        RefreshLabel(link);
    }

    /// <summary>
    /// Names what the next tap does, so it must keep step with NextForm: at First it offers to
    /// hide, at Second the first form, at None the second form if unlocked, else the first. A
    /// character not yet placed comes before all of these.
    /// </summary>
    private void RefreshLabel(LevelToCharacterConfig link) => ButtonCharacterText.Text = Texts.Get(CharacterOf(link) switch
    {
        _ when !Choices.GetLevelSublimateState(Level) => TextId.CharacterPlace,
        { IsLevelCharacter: true } character => Choices.GetLevelShowCharacterLevel(Level) switch
        {
            CharacterForm.First => TextId.CharacterHide,
            CharacterForm.None when character.IsUnlockedByLevel(CharacterForm.Second) => TextId.CharacterSecondForm,
            _ => TextId.CharacterFirstForm,
        },
        _ => Choices.GetLevelShowCharacter(Level) ? TextId.CharacterHide : TextId.CharacterShow,
    });

    /// <summary>
    /// Does not go through ResultExit. Once the owed coins are paid, it hides the result, ends the
    /// battle and then opens the characters' panel at this character.
    /// </summary>
    private void OfferLevelUp(LevelToCharacterConfig link, CharacterData character) => UIManager.Instance.ShowDialog(new()
    {
        Body = Texts.Get(TextId.CharacterNeedsLevel, character.GetName(), link.LimitLevel),
        IsQuestion = true,
        OnYes = () => Panel.Reward.PayOwed(() =>
        {
            UIManager.Instance.HideUI(GameState.puzzleResultPanel);
            PuzzleManager.Instance.Loading.StopListening();
            PuzzleManager.Instance.ExitBattle();
            UIManager.Instance.ShowCharactersPanelByEnterType((int)link.CharacterId);
        }),
    });
}

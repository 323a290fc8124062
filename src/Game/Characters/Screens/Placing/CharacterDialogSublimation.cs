/*
 * Offers one step for the character of a level: place it, go to the gallery, or go to the activity
 * that gives it. Init reads the input and lets Choose settle on a Choice, which then decides the
 * texts, the button and what OnClickBtn does. Each route has two versions: during a running level
 * it is handed to PuzzleManager or a callback, otherwise it is taken at once. The callbacks are
 * optional and come from the opener.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Characters;

/// <summary>Places a character in its finished level, or leads to where the character is won.</summary>
public sealed class CharacterDialogSublimation : CharacterDialog
{
    public Color NotReach;
    public Color Reach;
    public CharacterPortrait HeadIcon = null!;
    public Text NameText = null!;
    public Text OwnedText = null!;
    public Text DescText = null!;
    public Button ActionBtn = null!;
    public Text ActionText = null!;

    /// <summary>Leaves the level for the place where the character is won.</summary>
    [NotStored]
    public Action<bool>? OnClickCallBack;

    /// <summary>The character was placed from within its level.</summary>
    [NotStored]
    public Action? OnClickLoadCharacter;

    /// <summary>Goes on with opening the level.</summary>
    [NotStored]
    public Action? OnClickGoToLevel;

    private PlacementSource source = null!;
    private CharacterData character = null!;
    private PuzzleName level;
    private Kit kit;
    private Choice choice;

    private enum Choice
    {
        None,
        Place,
        Gallery,
        Source,
    }

    protected override GameState State => GameState.CharacterDialogSublimation;

    private static UIManager Ui => UIManager.Instance;

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private static CharacterSublimationManager Links => CharacterSublimationManager.Instance;

    /// <summary>
    /// The first character counts as won in the gallery whatever her manner is.
    /// </summary>
    private bool IsWonInGallery =>
        character.GetManner is CharacterGetManner.Arena or CharacterGetManner.CoinAndProp || character.CharacterEnum == CharacterEnum.LILI;

    /// <param name="data">A list of the character, the level, the kit and the source, in any order.</param>
    public override void Init(object? data)
    {
        // Values are picked by type, so a missing one becomes its default. A List<int> would not
        // match here, because variance does not cover value types. Without a record the dialog
        // keeps its former state.
        if (data is not IEnumerable<object?> input
            || CharacterUi.RecordOf(input.OfType<CharacterEnum>().FirstOrDefault()) is not { } record)
            return;
        (character, level, kit) = (record, input.OfType<PuzzleName>().FirstOrDefault(), input.OfType<Kit>().FirstOrDefault());
        // Choose reads level, character and source, and ShowTexts reads choice, so this order
        // matters.
        source = new PlacementSource(input.OfType<ActivityTypeCharacterEnum>().FirstOrDefault(), character, kit);
        choice = Choose();

        HeadIcon.Show(CharacterPictures.Header(character, CharacterForm.First));
        ShowTexts();
        ActionBtn.Interactable = choice != Choice.None;
    }

    public void OnClickBtn()
    {
        if (choice == Choice.None) return;
        // Read before Close and run last, once the route is set up. It is called after placing
        // too, with false in each case.
        var leaveLevel = OnClickCallBack;
        Close();
        if (choice == Choice.Place) SublimateCharacter();
        else if (choice == Choice.Gallery) GoToGallery();
        else if (Puzzle.IsEnterBattle) source.PrepareReturn();
        else source.GotoActivityCenter();
        leaveLevel?.Invoke(false);
    }

    public void OnClickCancel()
    {
        Close();
        if (Puzzle.IsEnterBattle) return;
        // Set before OpenLevel, so that the code behind the callback already finds the flag.
        Links.TempLockNotPopWindow = true;
        OpenLevel();
    }

    /// <summary>
    /// The first match wins. An owned character can be placed even if its activity is over, but not
    /// if the level's entry is missing or closed. With 30 of 30 pieces and a running activity the
    /// answer is Gallery, even if IsActivityEnd would be true, since the pieces are tested first.
    /// </summary>
    private Choice Choose()
    {
        if (Links.GetLevelToCharacterConfig(level) is not { IsOpen: true }) return Choice.None;
        if (character.IsUnlocked()) return Choice.Place;
        if (IsWonInGallery) return Choice.Gallery;
        if (!source.IsActivityActivated()) return Choice.None;
        if (character.GetHadPieceCount() >= character.NeedMaxPieceCount) return Choice.Gallery;
        return source.IsActivityEnd() ? Choice.None : Choice.Source;
    }

    private void ShowTexts()
    {
        var namesItsForm = character.CharacterEnum is CharacterEnum.NLZN or CharacterEnum.LMOZLY;
        var name = namesItsForm ? character.GetName(CharacterForm.First) : character.GetCommonName();
        NameText.Text = Texts.Labelled(TextId.PlacingCharacter, name);
        OwnedText.Text = Texts.Get(choice == Choice.Place ? TextId.PlacingOwned : TextId.PlacingNotOwned);
        OwnedText.Color = choice == Choice.Place ? Reach : NotReach;
        // The arms are tried from the top, so the invitation to place outranks the texts for
        // single characters.
        DescText.Text = character.CharacterEnum switch
        {
            _ when choice == Choice.Place => Texts.Get(TextId.PlacingInvite, name),
            _ when character.GetManner == CharacterGetManner.CoinAndProp => Texts.Get(TextId.PlacingCoinCharacter, name),
            CharacterEnum.LILI => Texts.Get(TextId.PlacingFirstCharacter),
            CharacterEnum.ALICE => Texts.Get(TextId.PlacingSecondCharacter),
            _ => Texts.Get(TextId.PlacingAnyCharacter, name),
        };
        // A character with all its pieces has the choice Gallery but keeps the label PlacingGet
        // unless IsWonInGallery holds.
        ActionText.Text = Texts.Get(choice switch
        {
            Choice.None => TextId.CharacterWayEnded,
            Choice.Place => TextId.PlacingPlace,
            _ => IsWonInGallery ? TextId.CharacterGo : TextId.PlacingGet,
        });
    }

    /// <summary>
    /// A level character is stored with its present level, others with a plain flag. All flags are
    /// written before the callback runs, so the level that loads or opens can read them.
    /// </summary>
    private void SublimateCharacter()
    {
        var flags = Links.CharacterSublimationData;
        if (character.IsLevelCharacter) flags.SetLevelShowCharacterLevelState(level, character.CharacterLevel);
        else flags.SetLevelShowCharacterState(level, true);
        flags.SetLevelSublimateState(level, true);
        HomeUi.PlaySound("stamp");
        if (Puzzle.IsEnterBattle) OnClickLoadCharacter?.Invoke();
        else OpenLevel();
    }

    private void OpenLevel() => OnClickGoToLevel?.Invoke();

    private void ShowInGallery() => Ui.ShowCharactersPanelByEnterType(character.Id);

    /// <summary>
    /// A running level is not left from here: the gallery is handed over as the place to lead to.
    /// </summary>
    private void GoToGallery()
    {
        if (Puzzle.IsEnterBattle) Puzzle.LeadTo(ShowInGallery);
        else ShowInGallery();
    }
}

/*
 * Shows a character's second form and what can be done about it. Init sets exactly one of three
 * objects active: the unlock button when the form is ready, the button to its pieces when a way to
 * them exists, or the notice that it is not open.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Shows a character's second form, and unlocks it or leads to its pieces.</summary>
public sealed class CharacterUnlockSecondDialog : CharacterDialog
{
    public CharacterPortrait Figure = null!;
    public Text NameText = null!;
    public Text DescText = null!;
    public PieceProgress Pieces = null!;
    public SceneObject GotoBtn = null!;
    public SceneObject UnlockBtn = null!;
    public SceneObject NotOpenObj = null!;

    private CharacterData currentData = null!;
    /// <summary>
    /// Null when WayToSecondForm finds none; the button to the pieces is then hidden and its
    /// handler returns.
    /// </summary>
    private CharacterWay? way;

    protected override GameState State => GameState.CharacterUnlockSecondDialog;

    public override void Init(object? data)
    {
        if (CharacterUi.RecordOf(data) is not { } character) return;
        (currentData, way) = (character, CharacterWays.WayToSecondForm(character));
        var (first, second) = (character.GetName(CharacterForm.First), character.GetName(CharacterForm.Second));
        var isReady = character.IsCanUnlockSecondLevel();
        Figure.Show(CharacterPictures.FullBody(character, CharacterForm.Second));
        NameText.Text = second;
        DescText.Text = Texts.Get(TextId.SecondFormStory, first, second, Texts.Get(way?.DescId ?? character.GetMannerInfoId), second);
        Pieces.Show(character, CharacterForm.Second, isReady);

        UnlockBtn.SetActive(isReady);
        GotoBtn.SetActive(!isReady && way is not null);
        // Reads the state set in the line above, so the order matters; the story is shown only
        // together with that button.
        DescText.Owner.SetActive(GotoBtn.ActiveSelf);
        NotOpenObj.SetActive(!isReady && !GotoBtn.ActiveSelf);
    }

    /// <summary>
    /// The dialog closes when the reply arrives, not at the tap.
    /// </summary>
    public void OnUnlockBtnClick() => Characters.RequestCharacterUnlock(currentData.Id, _ => Close());

    public void OnGotoBtnClick()
    {
        // The way is copied to a local for the action passed on below, which can then use it
        // without another null check.
        if (way is not { } chosen) return;
        Close();
        // This dialog and the characters panel are both closed before the route is handed to
        // LeaveShowFor.
        HomeUi.Close(GameState.CharactorsPanel);
        CharacterUi.LeaveShowFor(() => CharacterWayRoutes.Open(chosen, currentData));
    }
}

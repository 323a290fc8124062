/*
 * Announces a character to a player who has it and then asks for the gift. Init looks up the
 * record, marks its first guide as finished and draws the picture. The confirm button works on the
 * record that Init kept, so Init has to run first.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The guide's gift for a player who owns the first character already.</summary>
public sealed class CharactorGuidePanel : CharacterDialog
{
    public CharacterPortrait Figure = null!;
    public Text ContentText = null!;

    private CharacterData? currentData;

    protected override GameState State => GameState.CharactorGuidePanel;

    public override void Init(object? data)
    {
        ContentText.Text = CharacterUi.Lines(TextId.FirstCharacterMovedIn);
        currentData = CharacterUi.RecordOf(data);
        // Without a record only the text is shown, and the confirm button then does no more than
        // close the dialog.
        if (currentData is null) return;
        currentData.SetCharUnlockFirstGuideFinished();
        Figure.Show(CharacterPictures.FullBody(currentData));
    }

    public void ConfirmBtnClickCallback()
    {
        Close();
        if (currentData is not { } data) return;
        RequestDialogs.WhenOnline(() => Characters.RequestFreeCharacterOrPiece(
            data.Id, _ => UIManager.Instance.ShowToast(Texts.Get(TextId.CharacterGiftReceived), yPos: -300)));
    }
}

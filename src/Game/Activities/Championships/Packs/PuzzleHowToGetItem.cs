/*
 * Shows one way as a row and, on a tap, closes the dialog before it runs the way's own action, so
 * that the dialog does not stay over the next screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A way to a model, with the button that leads there.</summary>
public sealed class PuzzleHowToGetItem : Component
{
    private PuzzleWay? way;

    public Image Picture = null!;
    public Text NameText = null!;
    public Text NoteText = null!;

    internal void Show(PuzzleWay shown)
    {
        way = shown;
        Picture.Sprite = shown.Picture;
        (NameText.Text, NoteText.Text) = (shown.Name, shown.Note);
        NoteText.Owner.SetActive(shown.Note != "");
    }

    private void OnGotoBtnHandler()
    {
        HomeUi.Close(GameState.PuzzleHowToGetNeedDialog);
        way?.Go();
    }
}

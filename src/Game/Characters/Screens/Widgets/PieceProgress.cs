/*
 * Show picks the words by whether the form is ready and how the character is got, then adds the
 * bar and the line on second form pieces. ShowWords can also be called alone and then leaves both
 * of those hidden.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>How far the pieces of a character's next form are collected, in words and as a bar.</summary>
public sealed class PieceProgress : Component
{
    public Text PiecesText = null!;
    public Text SecondPiecesText = null!;
    public SceneObject PieceBar = null!;
    public Image PieceImg = null!;
    public Image Fill = null!;
    public Text PieceCount = null!;
    public Text SecondFormText = null!;

    public void Show(CharacterData data, CharacterForm form, bool isReady)
    {
        var (name, have, need) = (data.GetName(form), data.GetHadPieceCount(form), data.GetNeedPieceCount(form));
        if (!isReady) ShowWords(Texts.Get(TextId.CharacterNotMet, name), Texts.Get(TextId.CharacterCollectPieces, need));
        else if (data.GetManner == CharacterGetManner.Direct_Purchase) ShowWords(Texts.Get(TextId.CharacterReadyToUnlock, name));
        else ShowWords(Texts.Get(TextId.CharacterReady, name, have));

        // Must follow ShowWords, which has just hidden the bar.
        PieceBar.SetActive(true);
        PieceImg.Sprite = CharacterUi.IconOf(data.GetPieceGoodsType(form));
        // A need of 0 counts as 1 to avoid dividing by zero, and the bar stops at full: 5 of 20
        // gives 0.25, 30 of 20 gives 1, though the text still reads 30/20.
        Fill.FillAmount = Math.Min(1, have / (float)Math.Max(1, need));
        PieceCount.Text = $"{have}/{need}";

        // The second form line appears only while pieces are waiting; with 0 it stays hidden.
        var waiting = data.GetWaitingPieceCount();
        SecondFormText.Owner.SetActive(waiting > 0);
        SecondFormText.Text =
            Texts.Get(TextId.CharacterSecondFormPieces, waiting, data.SecondLevelSliceCount, data.GetName(CharacterForm.Second));
    }

    /// <summary>Words alone, for a character that needs no pieces.</summary>
    public void ShowWords(string first, string second = "")
    {
        (PiecesText.Text, SecondPiecesText.Text) = (first, second);
        SecondPiecesText.Owner.SetActive(second != "");
        PieceBar.SetActive(false);
        SecondFormText.Owner.SetActive(false);
    }
}

/*
 * Adds a progress text to the shared yes/no dialog, whose base class fills in the question and
 * buttons and hides the dialog before it runs the chosen callback.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A yes/no dialog with a progress text.</summary>
public sealed class CommonProgressDialog : QuestionDialog
{
    public Text ProgressText = null!;

    protected override GameState State => GameState.CommonProgressDialog;

    public void Init(
        string bodyInfoText, string progressText, string yesText, string noText, Action? sureBtnCallBack = null,
            Action? cancelBtnCallBack = null)
    {
        Ask(bodyInfoText, yesText, noText, sureBtnCallBack, cancelBtnCallBack);
        ProgressText.Text = progressText;
    }
}

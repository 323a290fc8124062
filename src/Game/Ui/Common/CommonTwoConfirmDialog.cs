/*
 * Extends the shared question dialog with a checkbox whose state is kept only in the active flag
 * of the check mark. Each click flips the mark and reports the new state at once, whatever the
 * player answers later.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A yes/no dialog with a checkbox: "don't ask again".</summary>
public sealed class CommonTwoConfirmDialog : QuestionDialog
{
    public Text TipsText = null!;
    public SceneObject CheckMark = null!;

    private Action<bool>? tipsClickActionCB;

    protected override GameState State => GameState.CommonTwoConfirmDialog;

    /// <param name="tipsClickAction">Told whenever the player ticks the box or clears it.</param>
    public void Init(
        string bodyInfoText,
        string tipsText,
        string yesText,
        string noText,
        Action? sureBtnCallBack = null,
        Action? cancelBtnCallBack = null,
        Action<bool>? tipsClickAction = null)
    {
        Ask(bodyInfoText, yesText, noText, sureBtnCallBack, cancelBtnCallBack);
        TipsText.Text = tipsText;
        tipsClickActionCB = tipsClickAction;
    }

    public void OnClickCheckBox()
    {
        CheckMark.SetActive(!CheckMark.ActiveSelf);
        tipsClickActionCB?.Invoke(CheckMark.ActiveSelf);
    }

    /// <summary>
    /// Clears the box without telling the callback, which hears nothing until the first click.
    /// </summary>
    protected override void OnStart() => CheckMark.SetActive(false);
}

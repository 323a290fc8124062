using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>What dialogs that ask for a yes or a no have in common.</summary>
public abstract class QuestionDialog : Component
{
    public Text BodyText = null!;
    public Text ConfirmText = null!;
    public Text CancelText = null!;
    public DialogEmblem Emblem = null!;

    private Action? sureBtnCB;
    private Action? cancelBtnCB;

    protected abstract GameState State { get; }

    public void OnClickYes() => Answer(sureBtnCB);

    public void OnClickNo() => Answer(cancelBtnCB);

    public void OnClickClose() => UIManager.Instance.HideUI(State);

    protected void Ask(string question, string yes, string no, Action? onYes, Action? onNo)
    {
        BodyText.Text = question;
        Emblem.Show(question);
        ConfirmText.Text = yes != "" ? yes : Texts.Get(TextId.Ok);
        CancelText.Text = no != "" ? no : Texts.Get(TextId.Cancel);
        (sureBtnCB, cancelBtnCB) = (onYes, onNo);
    }

    /// <summary>The answer comes last: it may open the next dialog.</summary>
    private void Answer(Action? callback)
    {
        OnClickClose();
        callback?.Invoke();
    }
}

using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Player;

/// <summary>
/// Asks about failed requests one at a time, because the game has only one common dialog. A question that another dialog
/// pushes aside comes back, so every caller gets an answer.
/// </summary>
internal sealed class FailureDialogs
{
    private readonly List<Question> questions = [];
    private bool isRunning;
    private bool isAnswering;

    private static bool IsDialogOpen => UIManager.Instance.GetObjByGameState(GameState.CommonDialog) != null;

    /// <param name="onNo">Null for a dialog with one button.</param>
    public void Ask(int text, Action onYes, Action? onNo = null, string yesText = "", string noText = "")
    {
        // A question that follows from an answer comes before those of other requests.
        questions.Insert(isAnswering ? 0 : questions.Count, new Question(text, onYes, onNo, yesText, noText));
        if (!isRunning) NetWorkManager.Instance.StartRoutine(Run());
    }

    /// <summary>Drops the questions about an account that is no longer logged in.</summary>
    public void Clear() => questions.Clear();

    private IEnumerator Run()
    {
        isRunning = true;
        while (questions.Count > 0)
        {
            if (!IsDialogOpen) Show(questions[0]);
            yield return null;
        }

        isRunning = false;
    }

    private void Show(Question question) => UIManager.Instance.ShowCommonDialog(
        question.OnNo is null ? CommonDialogEnumType.OnlyYes : CommonDialogEnumType.YesAndNo,
        question.YesText,
        question.NoText,
        Texts.Get(question.Text),
        () => Answer(question, question.OnYes),
        () => Answer(question, question.OnNo));

    private void Answer(Question question, Action? answer)
    {
        if (!questions.Remove(question)) return;

        isAnswering = true;
        answer.Raise();
        isAnswering = false;

        // A repeated request is told the count of its first booking, and one that is given up may have been booked all the same.
        DailyGoodsSync.FetchCounts();
    }

    private sealed record Question(int Text, Action OnYes, Action? OnNo, string YesText, string NoText);
}

using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>
/// Asks about failed requests one at a time, because the game has only one common dialog. A question that another dialog
/// pushes aside comes back, and the next login ends what is still open, so every caller gets an answer.
/// Features use <see cref="RequestDialogs"/>.
/// </summary>
internal sealed class FailureDialogs
{
    private readonly List<Question> questions = [];
    private bool isRunning;
    private bool isAnswering;
    private bool isOver;

    /// <summary>How many questions wait for an answer.</summary>
    public int Count => questions.Count;

    private static bool IsDialogOpen => UIManager.Instance.GetObjByGameState(GameState.CommonDialog) != null;

    /// <param name="onYes">Null for news that nobody waits for: it waits for its turn, but doesn't come back.</param>
    /// <param name="onNo">Null for a dialog with one button.</param>
    /// <param name="onOver">Runs in place of the last button's action when the login is over.</param>
    public void Ask(string text, Action? onYes, Action? onNo = null, string yesText = "", string noText = "", Action? onOver = null)
    {
        var question = new Question(text, onYes, onNo, yesText, noText, onOver ?? onNo ?? onYes);
        if (questions.Contains(question)) return;
        if (isOver)
        {
            question.OnOver?.Invoke();
            return;
        }

        // A question that follows from an answer comes before those of other requests.
        questions.Insert(isAnswering ? 0 : questions.Count, question);
        if (!isRunning) NetWorkManager.Instance.StartRoutine(Run());
    }

    /// <summary>The login is over: what belongs to it can't be repeated any more.</summary>
    public void End()
    {
        isOver = true;
        Question[] open = [.. questions];
        questions.Clear();
        foreach (var question in open) question.OnOver.Raise();
    }

    private IEnumerator Run()
    {
        isRunning = true;
        while (questions.Count > 0)
        {
            if (!IsDialogOpen) ShowFirst();
            yield return null;
        }

        isRunning = false;
    }

    private void ShowFirst()
    {
        var first = questions[0];
        Show(first);
        if (first.OnYes is null && IsDialogOpen) questions.Remove(first);
    }

    private void Show(Question question) => UIManager.Instance.ShowDialog(new(question.Text)
    {
        IsQuestion = question.OnNo is not null,
        YesText = question.YesText,
        NoText = question.NoText,
        OnYes = () => Answer(question, question.OnYes),
        OnNo = () => Answer(question, question.OnNo),
    });

    private void Answer(Question question, Action? answer)
    {
        if (!questions.Remove(question)) return;

        isAnswering = true;
        answer.Raise();
        isAnswering = false;

        // A repeated request is told the count of its first booking, and one that is given up may have been booked all the same.
        if (question.OnNo is not null) LostReplies.Note();
    }

    private sealed record Question(string Text, Action? OnYes, Action? OnNo, string YesText, string NoText, Action? OnOver);
}

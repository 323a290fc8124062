/*
 * Tests how questions about failed requests share the one common dialog with other messages. Ask
 * puts a question whose buttons run Retry or GiveUp, these write to answers, and Question reads
 * what the player sees. The tests compare both, to show which dialog is open and which callbacks
 * have run.
 */
using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Network;

public sealed class RequestDialogTests : IDisposable
{
    private const string News = "News";
    private readonly PanelStage stage = new();
    private readonly List<string> answers = [];

    private static string Question =>
        UIManager.Instance.GetObjByGameState(GameState.CommonDialog)?.Get<CommonDialog>()!.BodyInfoText.Text ?? "";

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("YesBtnObj", "retry")]
    [InlineData("CancelBtnObj", "give up")]
    public void AQuestionThatAnotherDialogPushesAsideComesBack(string button, string answer)
    {
        Ask();
        stage.Panels.ShowDialog(new(News));
        Assert.Equal(News, Question);
        stage.Hand.Click("YesBtnObj");
        // Closing the news brings the question back, and being pushed aside hasn't counted as an
        // answer.
        Assert.Equal((Texts.Get(TextId.RequestFailed), 0), (Question, answers.Count));

        // Hiding all panels doesn't answer it either: after a short run its buttons can be pressed
        // again.
        stage.Panels.HideAllUI();
        stage.App.Run(0.5f);
        stage.Hand.Click(button);
        Assert.Equal((answer, ""), (Assert.Single(answers), Question));
    }

    [Fact]
    public void ThePlayerAnswersOneAfterTheOtherAndEachOnce()
    {
        stage.Panels.ShowDialog(new(News));
        Ask();
        // This equal question adds no dialog of its own: five calls lead to four texts and a
        // single "retry".
        Ask();
        RequestDialogs.Tell("Sold out");
        RequestDialogs.Tell("Gone", () => answers.Add("read"));
        foreach (var text in new[] { News, Texts.Get(TextId.RequestFailed), "Sold out", "Gone" })
        {
            Assert.Equal(text, Question);
            stage.Hand.Click("YesBtnObj");
        }

        Assert.Equal(["retry", "read"], answers);
        Assert.Equal("", Question);
    }

    [Fact]
    public void AQuestionThatFollowsFromAnAnswerComesBeforeTheNextOne()
    {
        // "Sure?" is told from within the answer, when the failed request is already waiting, and
        // still goes ahead of it.
        RequestDialogs.Ask(News, () => RequestDialogs.Tell("Sure?"));
        Ask();
        stage.Hand.Click("YesBtnObj");
        Assert.Equal("Sure?", Question);
        stage.Hand.Click("YesBtnObj");
        Assert.Equal(Texts.Get(TextId.RequestFailed), Question);
    }

    [Fact]
    public void ThePlayerReadsWhenTheDeviceHasNoNetwork()
    {
        // Set before asking, since the text is NoNetwork then, though Ask passes RequestFailed.
        stage.App.Get<Device>().IsCutOff = true;
        Ask();
        Assert.Equal(Texts.Get(TextId.NoNetwork), Question);
    }

    [Fact]
    public void AnotherLoginDropsThem()
    {
        Ask();
        // Ends the open question without an answer: the click that follows runs neither Retry nor
        // GiveUp.
        CurrencyVerificationManager.Instance.EndQuestions();
        stage.Hand.Click("YesBtnObj");
        Assert.Equal((0, ""), (answers.Count, Question));
    }

    [Fact]
    public void AQuestionOfAnEarlierLoginIsGivenUpUnasked()
    {
        // Must be fetched before EndQuestions. Asked afterwards, it runs GiveUp at once and opens
        // no dialog, so the caller isn't left waiting.
        var earlier = CurrencyVerificationManager.Instance.Dialogs;
        CurrencyVerificationManager.Instance.EndQuestions();
        earlier.Ask(News, Retry, GiveUp);
        Assert.Equal(("give up", ""), (Assert.Single(answers), Question));
    }

    private void Ask() => RequestDialogs.AskToRetry(TextId.RequestFailed, Retry, GiveUp);

    private void Retry() => answers.Add("retry");

    private void GiveUp() => answers.Add("give up");
}

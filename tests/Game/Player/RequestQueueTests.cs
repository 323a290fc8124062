namespace Brenvale.Game.Tests.Player;

public sealed class RequestQueueTests
{
    private readonly RequestQueue queue = new();
    private readonly List<string> sent = [];

    [Fact]
    public void ARequestWaitsForTheAnswerOfTheOneBefore()
    {
        Action? answerFirst = null, answerSecond = null;
        queue.Enqueue(done => (answerFirst, _) = (done, Note("first")));
        queue.Enqueue(done => (answerSecond, _) = (done, Note("second")));
        queue.Enqueue(_ => Note("third"));
        Assert.Equal(["first"], sent);

        // The same answer can come twice, such as after a retry.
        answerFirst!();
        answerFirst();
        Assert.Equal(["first", "second"], sent);
        answerSecond!();
        Assert.Equal(["first", "second", "third"], sent);
    }

    [Fact]
    public void ARequestThatCannotBeSentHoldsUpNoOther()
    {
        Assert.Throws<InvalidOperationException>(() => queue.Enqueue(_ => throw new InvalidOperationException()));
        queue.Enqueue(_ => Note("next"));
        Assert.Equal(["next"], sent);
    }

    private bool Note(string request)
    {
        sent.Add(request);
        return true;
    }
}

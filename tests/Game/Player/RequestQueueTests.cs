/*
 * Checks that RequestQueue sends one request at a time: Enqueue passes a callback to the request,
 * and calling it releases the next.
 */
namespace Brenvale.Game.Tests.Player;

public sealed class RequestQueueTests
{
    private readonly RequestQueue queue = new();
    private readonly List<string> sent = [];

    [Fact]
    public void ARequestWaitsForTheAnswerOfTheOneBefore()
    {
        List<Action> answers = [];
        foreach (var request in new[] { "first", "second", "third" })
        {
            queue.Enqueue(answer =>
            {
                sent.Add(request);
                answers.Add(answer);
            });
        }

        Assert.Equal(["first"], sent);

        // The same answer can come twice, such as after a retry.
        answers[0]();
        // If this repeat counted, "third" would go out while "second" is still unanswered.
        answers[0]();
        Assert.Equal(["first", "second"], sent);
        answers[1]();
        Assert.Equal(["first", "second", "third"], sent);
    }

    [Fact]
    public void ARequestThatCannotBeSentHoldsUpNoOther()
    {
        // The exception reaches the caller, but the queue must not go on waiting for an answer
        // that can't come.
        Assert.Throws<InvalidOperationException>(() => queue.Enqueue(_ => throw new InvalidOperationException()));
        queue.Enqueue(_ => sent.Add("next"));
        Assert.Equal(["next"], sent);
    }
}

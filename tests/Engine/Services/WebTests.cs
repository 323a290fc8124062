namespace Brenvale.Engine.Tests.Services;

public sealed class WebTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("no address")]
    [InlineData("file:///")]
    [InlineData("file:///nowhere/at/all")]
    public void ARequestThatCannotWorkStillEnds(string address)
    {
        using var request = WebRequest.Get(address).Send();
        app.RunUntil(() => request.IsDone);
        Assert.True(request.HasFailed);
    }

    [Fact]
    public void InLockstepEvenSlowWorkHasEndedByTheNextFrame()
    {
        app.Get<Lockstep>().IsOn = true;
        var work = app.Get<BackgroundWork>().Run(() => Thread.Sleep(50));
        using var request = WebRequest.Get("file:///nowhere").Send();
        Assert.False(request.IsDone);

        app.Frames();
        Assert.True(work.IsCompleted && request.IsDone);
    }

    [Fact]
    public void GivingARequestUpTwiceDoesNoHarm()
    {
        var request = WebRequest.Get("file:///nowhere").Send();
        request.Dispose();
        request.Abort();
        request.Dispose();
        app.RunUntil(() => request.IsDone);
        Assert.True(request.HasFailed);
    }
}

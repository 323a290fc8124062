using System.Runtime.CompilerServices;

namespace Brenvale.Game.Tests;

/// <summary>One process may run many games, one after another.</summary>
public sealed class EndedGameTests
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void AnEndedGameIsFreed()
    {
        var (game, timer) = PlayOnce();
        FailOnGameFaultsAttribute.Forget();
        Assert.True(SpinWait.SpinUntil(() => IsFreed(game), patience));
        GC.KeepAlive(timer);
    }

    /// <summary>The timer stands for those of libraries, which live on and keep the context of the task that started them.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Game, Timer Timer) PlayOnce()
    {
        using var game = new TestGame(PlayerStage.Rich);
        return (new WeakReference(game.App), new Timer(_ => { }));
    }

    private static bool IsFreed(WeakReference game)
    {
        GC.Collect();
        return !game.IsAlive;
    }
}

using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks.Limits;

/// <summary>The game without a window, at the home screen of a prepared player.</summary>
internal sealed class MeasuredGame : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("brenvale-benchmark-");

    public MeasuredGame(PlayerStage stage)
    {
        var options = new AppOptions { ContentFolder = TableStart.Content, DataFolder = data.FullName };
        PreparedPlayers.Create(stage, options);
        App = new App(options);
        App.Get<LocalServer>().Start();
        GameStart.Open(App);
        App.RunUntil(() => PreparedPlayers.HasLanded, 60);
        Settle();
    }

    public App App { get; }

    /// <summary>Lets replies and pictures arrive and animations end.</summary>
    public void Settle()
    {
        App.RunUntilIdle();
        App.Run(3);
        App.RunUntilIdle();
    }

    /// <summary>The milliseconds of an action together with the frame that shows its result.</summary>
    public double FrameWith(Action action) => Measure.Milliseconds(() =>
    {
        action();
        App.Frames();
    });

    /// <summary>The bytes of a frame in which a list moves but no new row comes into sight.</summary>
    public double ScrollingBytes(RecyclingList list)
    {
        var (start, turn) = (list.MaxOffset / 2, 0);
        list.Offset = start;
        Settle();
        return Measure.SteadyBytes(() =>
        {
            list.Offset = start + ++turn % 4;
            App.Frames();
        });
    }

    public void Dispose()
    {
        App.Dispose();
        data.Delete(recursive: true);
    }
}

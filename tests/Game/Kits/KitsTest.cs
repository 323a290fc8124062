using Brenvale.Engine;

namespace Brenvale.Game.Tests.Kits;

/// <summary>An application with the desktop's kits, and the event log that the player could read.</summary>
public abstract class KitsTest : IDisposable
{
    private const int LengthOfTime = 21;

    protected KitsTest() => GameStart.Prepare(App);

    protected App App { get; } = new(new AppOptions { ContentFolder = TestContent.Folder });

    public virtual void Dispose()
    {
        App.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>What the event log holds, without the times; empty when there is none.</summary>
    internal static string[] EventsOf(App app)
    {
        app.Run(1.1f);
        app.RunUntilIdle();
        var file = Path.Combine(app.Files.Data, "events.log");
        return File.Exists(file) ? [.. File.ReadLines(file).Select(line => line[LengthOfTime..])] : [];
    }
}

using System.Collections.Concurrent;
using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests;

/// <summary>Collects the errors in a game's log and the faults on its screen. Those that the test did not expect fail it.</summary>
public sealed class GameWatch : AppPart
{
    private static readonly string[] warningsOfMissingThings = ["There is no ", "has no method", "多语言id"];
    private static readonly string[] serverExceptions = [" failed: System.", " failed: Microsoft."];
    private readonly ConcurrentQueue<string> logged = [];
    private readonly List<string> expected = [];
    private ScreenInspector screen = null!;

    public IEnumerable<string> Faults => All.Where(fault => !expected.Exists(fault.Contains)).Distinct();

    private IEnumerable<string> All => logged.Concat(screen.Faults);

    /// <summary>Asserts that a fault with these words has occurred, and lets it pass.</summary>
    public void Expect(string words)
    {
        Assert.Contains(All, fault => fault.Contains(words));
        Allow(words);
    }

    /// <summary>Lets faults with these words pass, whether they occur or not.</summary>
    public void Allow(string words) => expected.Add(words);

    protected override void OnStart()
    {
        screen = App.Get<ScreenInspector>();
        App.Log.Written.Add(line =>
        {
            if (IsFault(line)) logged.Enqueue(line.Text);
        });
        UIManager.PanelOpened.Add(SeenPanels.Add);
        FailOnGameFaultsAttribute.Watch(this);
    }

    private static bool IsFault(LogLine line) => line.Level == LogLevel.Error
        || (line.Level == LogLevel.Warning && warningsOfMissingThings.Concat(serverExceptions).Any(line.Text.Contains));
}

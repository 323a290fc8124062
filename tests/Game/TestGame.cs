using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests;

/// <summary>The whole game without a window, from its first scene on.</summary>
public sealed class TestGame : IDisposable
{
    /// <param name="prepare">Runs before the game starts: for settings and stand-ins.</param>
    /// <param name="consent">What the player has answered to the question of consent; null when they are still to be asked.</param>
    public TestGame(Action<App>? prepare = null, bool? consent = true)
    {
        App = new App(new AppOptions { ContentFolder = TestContent.Folder, Seed = 1 });
        EmptyPanels.Add();
        if (consent is not null) App.Get<DesktopKits>().Consent = consent;
        prepare?.Invoke(App);
        GameStart.Open(App);
        App.Frames(3);
    }

    public App App { get; }

    public IEnumerable<string> Errors => App.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    public void Dispose() => App.Dispose();
}

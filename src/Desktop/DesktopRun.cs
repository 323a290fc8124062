using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;

namespace Brenvale.Desktop;

/// <summary>Opens what was asked for, in a window or without one, and takes the picture if one is wanted.</summary>
internal sealed class DesktopRun(App app, DesktopOptions options)
{
    private const float HeadlessFrame = 1f / 60;

    public int Run()
    {
        if (options.Server is null) app.Get<LocalServer>().Prepare(options.Account is { } account ? [account] : []);
        using var window = options.IsHeadless ? null : new WindowHost(app);
        FindServer();
        Open();
        while (window?.RunFrame() ?? StepAlone())
        {
            if (options.Capture is not { } file || app.Clock.RealTime < options.After) continue;
            Painter.Current.ReadWindow().SavePng(file);
            app.Quit();
        }

        return 0;
    }

    /// <summary>The first scene already asks the server for the time.</summary>
    private void FindServer()
    {
        if (options.Server is { } address) app.Get<ServerHosts>().UseForAll(address);
        else app.Get<LocalServer>().Start();
        if (options.Account is { } account) app.Get<DesktopKits>().SignIn(account);
    }

    private bool StepAlone()
    {
        app.Step(HeadlessFrame);
        return !app.IsQuitting;
    }

    private void Open()
    {
        if (options.Show is not { } name)
        {
            GameStart.Open(app);
            return;
        }

        GameStart.Prepare(app);
        if (name == nameof(TestScene))
        {
            TestScene.Open();
            return;
        }

        var template = Resources.Load<SceneObject>(name) ?? Resources.Load<SceneObject>("prefab/" + name);
        if (template is null) OpenScene(name);
        else template.Copy(template.Rect is null || template.Get<Canvas>() is not null ? null : new SceneObject("Canvas").Add<Canvas>().Owner);
    }

    // Levels are not installed with the game but come in bundles, which bear their names.
    private void OpenScene(string name)
    {
        if (app.Files.Content is { } content) Bundle.Open(Path.Combine(content, "bundles", name.ToLowerInvariant()));
        app.Get<Scenes>().Load(name);
    }
}

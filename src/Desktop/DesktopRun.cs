using System.Diagnostics;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Assets;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop;

/// <summary>Opens what was asked for, in a window or without one, and takes the picture if one is wanted.</summary>
internal sealed class DesktopRun(App app, DesktopOptions options)
{
    private const float HeadlessFrame = 1f / 60;

    // By then everything that starts with the screen has started, however slow the machine is.
    private const int SettledFrame = 5;

    private bool isStartTold;
    private float? readyAt;

    public int Run()
    {
        if (options.Player is { } stage and not PlayerStage.New) Prepare(stage);
        app.Clock.DeviceOffset = TimeSpan.FromDays(options.Days);
        if (options.IsDebug) app.Get<ContentWatcher>();
        app.Get<AssetBundleManager>().IsInstalledWhole = Directory.Exists(Path.Combine(app.Files.Content ?? "", BundleList.Folder));
        if (options.Server is null) app.Get<LocalServer>().Prepare(options.Account is { } account ? [account] : []);

        RememberTime();
        using var window = options.IsHeadless ? null : new WindowHost(app, Look, Start);
        if (window is null) Start();
        if (options.Script is { } script)
            return new ScriptRun(app, window).Play(script == "-" ? Console.In : File.OpenText(script), StartsAtPlace ? OpenPlace : null);

        while (window?.RunFrame() ?? StepAlone())
        {
            if (options.Show is null && app.Clock.Frame < SettledFrame && !GameStart.IsRunning) throw StartFailure.DamagedContent;
            if (options.IsDebug) TellStart();
            readyAt ??= GetReady();
            if (options.Capture is not { } file || !IsPictureDue) continue;
            Painter.Current.ReadWindow().SavePng(file);
            app.Quit();
        }

        return 0;
    }

    private WindowOptions Look => new()
    {
        Splash = app.Get<AssetStore>().FileOf("splash.png"),
        Icon = app.Get<AssetStore>().FileOf("icon.png"),
        FitsMonitor = IsPlayed && !options.HasSize,
        SavesPower = IsPlayed,
        SkipsIncompleteFrames = IsPlayed,
        HasSound = IsPlayed,
        TellFailure = () => FailureReport.Show(StartFailure.MissingGraphics, options),
    };

    private bool StartsAtPlace => options is { Open: not null } or { Level: not null };

    private bool IsPlayed => options is { Capture: null, Script: null };

    private bool IsPictureDue => app.Clock.RealTime >= readyAt + options.After && app.Clock.Frame >= SettledFrame;

    /// <summary>The time from which the wait for the picture counts; null while a player who was asked for has not landed.</summary>
    private float? GetReady()
    {
        if ((options.Player is null && !StartsAtPlace) || options.Show is not null) return 0;
        if (!PreparedPlayers.IsReady(app)) return null;
        OpenPlace();
        return app.Clock.RealTime;
    }

    /// <summary>Opens the panel or the level that was asked for; the player has landed.</summary>
    private void OpenPlace()
    {
        if (options.Open is { } state) PreparedPlayers.Open(state);
        if (options.Level is not { } level) return;

        if (!PuzzleManager.Instance.IsEnterBattle) new LevelDebugOptions { LevelId = (int)level }.StartLevel();
        else Log.Warning("--level needs a player who has finished the first level, such as --player FirstCity.");
    }

    private void Prepare(PlayerStage stage)
    {
        // The last visit takes some minutes, which must be over by now.
        var start = app.Options.StartTime.AddMinutes(-10);
        PreparedPlayers.Create(stage, app.Options with { DataFolder = app.Files.Data, Debug = false, Calendar = null, StartTime = start });

        // The folder has seen today's time before that of --days.
        RememberTime();
    }

    private void RememberTime()
    {
        var memory = app.Get<ClockMemory>();
        if (AttributionCounts.FirstStart is > 0 and var first) memory.Saw(DateTimeOffset.FromUnixTimeMilliseconds(first));
    }

    private void Start()
    {
        if (options.Channel is { } channel) KitSettings.Channel = channel;
        // Nobody answers the game's first question before a picture is taken, or before a script begins somewhere inside the game.
        if (options.Capture is not null || (options.Script is not null && StartsAtPlace)) app.Get<DesktopKits>().Consent ??= false;
        Open();
    }

    /// <summary>The first scene asks the server for the time, which it does with the first frame.</summary>
    private void FindServer()
    {
        if (options.Server is { } address) app.Get<ServerHosts>().UseForAll(address);
        else app.Get<LocalServer>().Start();
        if (options.Account is { } account) app.Get<DesktopKits>().SignIn(account);
    }

    private void TellStart()
    {
        if (isStartTold) return;
        isStartTold = true;
        using var process = Process.GetCurrentProcess();
        var start = DateTime.Now - process.StartTime;
        Log.Info($"First picture after {start.TotalMilliseconds:0} ms, with {process.WorkingSet64 >> 20} MB of memory.");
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
            FindServer();
            GameStart.OpenCloudSave(app);
            return;
        }

        GameStart.PrepareAlone(app);
        FindServer();
        if (name == nameof(TestScene))
        {
            TestScene.Open();
            return;
        }

        var template = Resources.Load<SceneObject>(name) ?? Resources.Load<SceneObject>("prefab/" + name);
        if (template is null) OpenScene(name);
        else if (template.Rect is null || template.Get<Canvas>() is not null) template.Copy();
        else OpenPanel(template, name);
    }

    /// <summary>A panel opens as it does in the game, so that it can be closed and may open others.</summary>
    private static void OpenPanel(SceneObject template, string name)
    {
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        var panel = PanelTable.All.FirstOrDefault(panel => panel.Template.EndsWith(name, StringComparison.Ordinal));
        if (panel is null) template.Copy(UIManager.Instance.UiCanvasList[(int)UIGroup.BASE].Owner);
        else UIManager.Instance.ShowUI(panel.State, UIGroup.SECOND);
    }

    // Levels are not installed with the game but come in bundles, which have the same names.
    private void OpenScene(string name)
    {
        if (app.Files.Content is { } content) Bundle.Open(Path.Combine(content, "bundles", name.ToLowerInvariant()));
        app.Get<Scenes>().Load(name);
    }
}

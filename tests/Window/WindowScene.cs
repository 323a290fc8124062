using Brenvale.Desktop.Scripting;
using Brenvale.Engine;
using Brenvale.Engine.Tests.Records;

// A process has only one window.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brenvale.WindowTests;

/// <summary>One of the scenes whose drawing is recorded, in a real window.</summary>
internal sealed class WindowScene : IDisposable
{
    public const int Width = 360;
    public const int Height = 640;
    private readonly ScriptCommands player;
    private bool showsSteps;

    public WindowScene(string name, WindowOptions? options = null)
    {
        App = new App(new AppOptions { Name = name, ContentFolder = AppContext.BaseDirectory, Width = Width, Height = Height, Seed = 1 });
        App.Log.ThrowsErrors = true;
        Window = new WindowHost(App, options ?? new WindowOptions { HasSound = false });
        player = new ScriptCommands(App, Window);
        SampleScene.Prepare(App, File.ReadAllText(Path.Combine(Folder, $"{name}.xml")));
        Root = SampleScene.Open();
    }

    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "../../../../tests/Engine/Records/Drawings");

    public App App { get; }

    public WindowHost Window { get; }

    public SceneObject Root { get; }

    public T Find<T>(string name) where T : Component => Root.FindDeep(name)!.Get<T>()!;

    /// <summary>Runs frames as players get them.</summary>
    public void RunFrames(int count = 3)
    {
        for (var i = 0; i < count; i++) Window.RunFrame();
    }

    /// <summary>Shows frames of an even length, so that whatever moves is always seen in the same place.</summary>
    public void ShowSteps()
    {
        if (!showsSteps) Window.ShowSteps();
        showsSteps = true;
        App.Frames(3);
    }

    /// <summary>Uses the scene with the system's mouse and keyboard.</summary>
    public void Play(string script)
    {
        foreach (var command in ScriptLine.Split(script)) player.Run(command);
    }

    public void Dispose()
    {
        Window.Dispose();
        App.Dispose();
    }
}

using BenchmarkDotNet.Attributes;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Ui;

/// <summary>The dialog that opens most of all: from the call to the end of its first frame, and its closing (at most 2 ms).</summary>
[MemoryDiagnoser]
public class DialogShowing
{
    private App app = null!;

    [GlobalSetup]
    public void Start()
    {
        app = new App(new AppOptions { ContentFolder = Path.Combine(AppContext.BaseDirectory, "../../../content") });
        GameStart.Prepare(app);
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        UIManager.Instance.Init();
        UserDataManager.LoadDataComplete.Raise(true);
    }

    [Benchmark]
    public void ShowAndClose()
    {
        UIManager.Instance.ShowDialog(new("Leave the game?") { IsQuestion = true });
        app.Frames();
        UIManager.Instance.HideUI(GameState.CommonDialog);
    }

    [GlobalCleanup]
    public void End() => app.Dispose();
}

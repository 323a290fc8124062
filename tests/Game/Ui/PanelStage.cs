using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>The panels of the game without the game around them. The player's data counts as loaded.</summary>
public sealed class PanelStage : IDisposable
{
    public PanelStage(int width = 720, int height = 1280)
    {
        App = new App(new AppOptions { ContentFolder = TestContent.Folder, Width = width, Height = height, Seed = 1 });
        App.Get<Lockstep>().IsOn = true;
        App.Get<ServerHosts>().UseForAll(TestGame.NoServer);
        GameStart.Prepare(App);
        App.Get<GameWatch>();
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        Panels.Init();
        UserDataManager.LoadDataComplete.Raise(true);
        Hand = new Hand(App);
    }

    public App App { get; }

    public Hand Hand { get; }

    public UIManager Panels => UIManager.Instance;

    public IEnumerable<string> Errors => App.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text);

    /// <summary>Opens a panel over the others with the data that it needs.</summary>
    public T Open<T>(GameState panel, object? data = null)
        where T : Component => Panels.ShowUIWithInputData(panel, UIGroup.SECOND, data)!.Get<T>()!;

    /// <summary>The component of an open panel.</summary>
    public T Find<T>(GameState panel)
        where T : Component => Panels.GetObjByGameState(panel)!.Get<T>()!;

    /// <summary>What a text of an open panel says.</summary>
    public string Read(GameState panel, string text) => Panels.GetObjByGameState(panel)!.FindDeep(text)!.Get<Text>()!.Text;

    public string Say(int id) => LanguageManager.Instance.GetInfoByID(id);

    public void Dispose() => App.Dispose();
}

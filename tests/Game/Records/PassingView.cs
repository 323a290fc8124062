using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What opened panels said that are closed again: short messages, and what was answered on the way.</summary>
internal sealed class PassingView
{
    /// <summary>A panel's texts arrive with its first replies.</summary>
    private const float SecondsToRead = 0.6f;

    /// <summary>They come and go with most steps.</summary>
    private static readonly GameState[] usual =
        [GameState.MyWorld, GameState.FunctionEnterPanel, GameState.Loading, GameState.NetLoadingPanel, GameState.DownLoadPanel];

    private readonly App app;
    private readonly Dictionary<GameState, float> opened = [];
    private readonly Dictionary<GameState, string> reading = [];
    private readonly SortedSet<string> said = new(StringComparer.Ordinal);

    public PassingView(App app)
    {
        this.app = app;
        UIManager.PanelOpened.Add(Begin);
        app.Each(FramePhase.End, Read);
    }

    /// <summary>What has passed since the last call.</summary>
    public List<string> Update()
    {
        foreach (var panel in reading.Keys.Except(UIManager.Instance.OpenStates).ToList()) End(panel);
        List<string> passed = [.. said];
        opened.Clear();
        reading.Clear();
        said.Clear();
        return passed;
    }

    /// <summary>Leaves out a panel that the record tells otherwise.</summary>
    public void Forget(GameState panel)
    {
        opened.Remove(panel);
        reading.Remove(panel);
    }

    private void Begin(GameState panel)
    {
        if (usual.Contains(panel)) return;
        End(panel);
        opened[panel] = app.Clock.RealTime;
    }

    private void Read()
    {
        foreach (var (panel, time) in opened.ToList())
        {
            if (app.Clock.RealTime > time + SecondsToRead) opened.Remove(panel);
            else if (PageView.SubjectOf(panel) is not "" and var subject) reading[panel] = subject;
        }
    }

    private void End(GameState panel)
    {
        if (reading.Remove(panel, out var subject)) said.Add($"{panel} ({subject})");
    }
}

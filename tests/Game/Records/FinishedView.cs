using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the level's screen still shows around the finished model, before the result takes its place.</summary>
internal sealed class FinishedView
{
    /// <summary>Well within the shortest time for which a finished model is shown.</summary>
    private const float SecondsToLook = 0.15f;

    private readonly App app;
    private readonly List<string> seen = [];
    private BattlePanel? level;
    private float since;

    public FinishedView(App app)
    {
        this.app = app;
        app.Each(FramePhase.End, Look);
    }

    /// <summary>The screens of the levels that were finished since the last call.</summary>
    public List<string> Update()
    {
        List<string> screens = [.. seen];
        seen.Clear();
        return screens;
    }

    private void Look()
    {
        if (BattlePanel.Current.OrNone() is not { HasFinished: true, FinishHide.Owner.ActiveSelf: false } now) return;
        if (now != level) (level, since) = (now, app.Clock.GameTime);
        if (float.IsNaN(since) || app.Clock.GameTime < since + SecondsToLook) return;
        since = float.NaN;
        seen.AddRange(PageView.Read(now.Owner).Select(text => $"{text.Key}: {text.Value}"));
    }
}

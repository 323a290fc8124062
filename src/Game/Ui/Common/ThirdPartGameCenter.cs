using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ui;

/// <summary>Opens the channel's own game centre, on channels that have one.</summary>
public sealed class ThirdPartGameCenter : Component
{
    public SceneObject? OppoGameCenter;

    public void OppoGameCenterHandler() => CNChannelTools.Instance.ShowThirdPartGameCenter();

    protected override void OnStart() => OppoGameCenter.OrNone()?.SetActive(CNChannelTools.Instance.IsShowThirdPartGameCenter());
}

using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Keeps its object where another one is, for a while.</summary>
public sealed class FollowTarget : Component
{
    private SceneObject? followTargetTran;
    private float followTime;
    private float currentTime;
    private int currentTimes;
    private bool isFollow;

    /// <summary>How often it may be started; -1 for any number of times.</summary>
    public int FollowTimes = 1;

    /// <summary>Follows for some seconds, or for good when they are negative.</summary>
    public void BeginFollow(SceneObject? followTrans, float ftime)
    {
        (followTargetTran, followTime, currentTime) = (followTrans, ftime, 0);
        if (FollowTimes != -1 && currentTimes >= FollowTimes) return;
        currentTimes++;
        isFollow = true;
    }

    protected override void OnFrame()
    {
        if (!isFollow || followTargetTran == null) return;
        Owner.Position = followTargetTran!.Position;
        if (followTime < 0) return;
        currentTime += App.Current.Clock.FrameTime;
        if (currentTime >= followTime) isFollow = false;
    }
}

using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Runs calls some frames later. On a faster display the frames count for less, so that the wait is no shorter there.</summary>
[ObjectName("MethodInvokerInstanceObject")]
public sealed class MethodInvoker : KeptSingleton<MethodInvoker>
{
    private const float FramesASecond = 60;
    private readonly List<ActionToCall> actions = [];

    public delegate void Method(object?[]? arguments);

    /// <summary>0 frames to wait means the next one. Of calls that are due together, the latest runs first.</summary>
    public void CallAfterFrames(Method? actionToCall, int framesToWait, object?[]? args = null)
    {
        if (actionToCall is null) return;
        actions.Add(new ActionToCall(actionToCall, framesToWait + 1, args));
        Enabled = true;
    }

    /// <summary>Drops the latest pending call of a method.</summary>
    public void RemoveInvokedMethod(Method actionToRemove)
    {
        var latest = actions.FindLastIndex(call => call.Action == actionToRemove);
        if (latest >= 0) actions.RemoveAt(latest);
    }

    protected override void OnFrame()
    {
        // What runs here may queue and drop calls.
        foreach (var call in Enumerable.Reverse(actions))
        {
            if (!actions.Contains(call) || !call.Count()) continue;
            actions.Remove(call);
            call.Invoke();
        }

        Enabled = actions.Count > 0;
    }

    private sealed class ActionToCall(Method action, int frames, object?[]? arguments)
    {
        private float left = frames;

        public Method Action => action;

        /// <summary>True in the frame in which the call is due.</summary>
        public bool Count() => (left -= MathF.Min(App.Current.Clock.UnscaledFrameTime * FramesASecond, 1)) < 0.5f;

        public void Invoke() => action(arguments);
    }
}

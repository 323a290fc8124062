namespace Brenvale.Engine;

/// <summary>A tween that only waits and then invokes its callback.</summary>
internal sealed class CallMotion : Motion
{
    public CallMotion(float seconds) => Time = seconds;

    protected override void Begin() { }

    protected override void Apply(float part) { }
}

namespace Brenvale.Engine;

/// <summary>Lets time pass and then calls.</summary>
internal sealed class CallMotion : Motion
{
    public CallMotion(float seconds) => Time = seconds;

    protected override void Begin() { }

    protected override void Apply(float part) { }
}

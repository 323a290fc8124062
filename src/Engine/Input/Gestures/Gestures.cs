namespace Brenvale.Engine;

/// <summary>Runs all gesture recognisers, after the events of the canvases; one switch silences them together.</summary>
public sealed class Gestures : AppPart
{
    private readonly List<Recogniser> running = [];

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            if (!value) BreakAll();
        }
    } = true;

    /// <summary>Holds all gestures back for a while, whatever <see cref="IsOn"/> is set to meanwhile.</summary>
    public bool IsSuspended
    {
        get;
        set
        {
            field = value;
            if (value) BreakAll();
        }
    }

    internal void Add(Recogniser recogniser) => running.Add(recogniser);

    internal void Remove(Recogniser recogniser) => running.Remove(recogniser);

    protected override void OnStart()
    {
        App.Get<PointerEvents>();
        App.Each(FramePhase.Input, Step);
    }

    private void BreakAll()
    {
        for (var i = 0; i < running.Count; i++) running[i].Break();
    }

    private void Step()
    {
        if (!IsOn || IsSuspended) return;
        for (var i = 0; i < running.Count; i++) running[i].Step();
    }
}

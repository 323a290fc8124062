namespace Brenvale.Engine;

/// <summary>Remembers which rectangles changed, so that only their layout groups work before the next picture.</summary>
public sealed class LayoutQueue : AppPart
{
    private readonly HashSet<UiRect> changed = [];

    public void Add(UiRect rect) => changed.Add(rect);

    protected override void OnStart() => App.Each(FramePhase.Layout, Settle);

    private void Settle() => changed.Clear();
}

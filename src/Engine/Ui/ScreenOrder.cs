using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// All that canvases show, back to front. The painter draws this list and the pointer is tested against it from its end, so
/// that what is seen on top is also what is touched.
/// </summary>
public sealed class ScreenOrder : AppPart
{
    private readonly List<ScreenItem> items = [];

    public ReadOnlySpan<ScreenItem> Items => CollectionsMarshal.AsSpan(items);

    protected override void OnStart() => App.Each(FramePhase.Layout, Refresh);

    /// <summary>Lists everything anew, as it stands now.</summary>
    public void Refresh() => items.Clear();
}

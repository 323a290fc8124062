namespace Brenvale.Engine;

/// <summary>The canvases that are switched on, in the order of the hierarchy; fits them again when the window changes its size.</summary>
internal sealed class Canvases : AppPart
{
    public List<Canvas> Running { get; } = [];

    public void Add(Canvas canvas)
    {
        var next = Running.FindIndex(other => ComesBefore(canvas.Owner, other.Owner));
        Running.Insert(next < 0 ? Running.Count : next, canvas);
    }

    protected override void OnStart() => App.Screen.Resized.Add(FitAll);

    protected override void OnStop() => App.Screen.Resized.Remove(FitAll);

    private static bool ComesBefore(SceneObject one, SceneObject other)
    {
        if (one.IsBelow(other)) return false;
        if (other.IsBelow(one)) return true;
        while (one.Parent is { } parent && !other.IsBelow(parent)) one = parent;
        while (!ReferenceEquals(one.Parent, other.Parent)) other = other.Parent!;
        return one.Index < other.Index;
    }

    private void FitAll()
    {
        foreach (var canvas in Running) canvas.Fit();
    }
}

namespace Brenvale.Engine;

/// <summary>The canvases that are switched on; fits them again when the window changes its size.</summary>
internal sealed class Canvases : AppPart
{
    public List<Canvas> Running { get; } = [];

    protected override void OnStart() => App.Screen.Resized += FitAll;

    protected override void OnStop() => App.Screen.Resized -= FitAll;

    private void FitAll()
    {
        foreach (var canvas in Running) canvas.Fit();
    }
}

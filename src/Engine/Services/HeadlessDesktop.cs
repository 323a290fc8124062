namespace Brenvale.Engine;

/// <summary>A desktop for applications without a window: it remembers what was asked of it.</summary>
public sealed class HeadlessDesktop(AppFiles files) : IDesktop
{
    public List<Uri> Opened { get; } = [];

    public bool HasBrowser { get; set; } = true;

    public string PicturesFolder => Path.Combine(files.Data, "pictures");

    public string Clipboard { get; set; } = "";

    public void Open(Uri address, Action onMissing)
    {
        if (HasBrowser) Opened.Add(address);
        else onMissing();
    }
}

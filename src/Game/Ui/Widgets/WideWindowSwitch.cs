using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shows one object where the window has room beside the column, and another one where it has none.</summary>
public sealed class WideWindowSwitch : Component
{
    // Beside a narrower window's column, a picture would be little more than a stripe.
    private const float SmallestRoom = 0.2f;

    public SceneObject Wide = null!;
    public SceneObject? Narrow;

    protected override void OnCreated()
    {
        var screen = App.Current.Screen;
        this.Listen(screen.Resized, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        var screen = App.Current.Screen;
        var isWide = screen.Width > screen.ColumnWidth * (1 + SmallestRoom);
        Wide.SetActive(isWide);
        if (Narrow != null) Narrow.SetActive(!isWide);
    }
}

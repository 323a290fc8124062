using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Makes a dialog higher until its lists show all their rows. It never shrinks while it is open, so that no row moves away from the finger.
/// </summary>
public sealed class GrowWithList : Component
{
    private List<ScrollView> lists = [];
    private float least;

    public float Tallest { get; set; } = 1130;

    protected override void OnCreated() => least = Rect!.Height;

    protected override void OnEnabled() => Rect!.Height = least;

    protected override void OnStart() => lists = Owner.GetAllBelow<ScrollView>(withInactive: true).FindAll(list => list.Vertical);

    protected override void OnLateFrame()
    {
        if (Rect!.Height >= Tallest) return;

        App.Current.Get<LayoutQueue>().Settle();
        var hidden = 0f;
        foreach (var list in lists)
        {
            if (list.IsRunning) hidden = MathF.Max(hidden, list.Content!.Height - list.Viewport!.Height);
        }

        if (hidden > 0) Rect.Height = MathF.Min(Rect.Height + hidden, Tallest);
    }
}

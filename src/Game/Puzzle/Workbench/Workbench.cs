using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// A scene for developers that shows what carries the play: a level's model, its tray and the hand that builds it, without the
/// rules of the game.
/// </summary>
public sealed class Workbench : Component
{
    private WorkbenchPiece? held;
    private int total;

    /// <summary>The level's name, as its bundles bear it.</summary>
    public string Level = "";
    public WorkbenchCamera View = null!;
    public WorkbenchModel Model = null!;
    public ScrollView Tray = null!;

    /// <summary>What every piece in the tray looks like.</summary>
    public WorkbenchPiece Piece = null!;

    /// <summary>Where held pictures float.</summary>
    public UiRect Air = null!;
    public Image Fill = null!;
    public Text Count = null!;
    public AudioSource Pick = null!;
    public AudioSource Back = null!;

    /// <summary>Everything that celebrates.</summary>
    public SceneObject Party = null!;

    /// <summary>Puts all pieces back into the tray.</summary>
    public void Restart()
    {
        held = null;
        Party.SetActive(false);
        View.Reset();
        foreach (var piece in Tray.Content!.Owner.Children.Where(piece => piece != Piece.Owner).ToArray()) piece.DestroyNow();
        foreach (var left in Air.Owner.Children.ToArray()) left.DestroyNow();
        if (Resources.Load<SceneObject>("scenes/Level" + Level) is not { } level) return;

        Model.Open(level);
        foreach (var picture in Resources.LoadAll<Sprite>(Level.ToLowerInvariant() + "_0")) AddPiece(picture);
        total = Model.Missing;
        Tray.Owner.SetActive(true);
        Tray.HorizontalPosition = 0;
        ShowProgress();
    }

    internal bool IsHolding(WorkbenchPiece piece) => held == piece;

    internal void Hold(WorkbenchPiece piece)
    {
        held = piece;
        Tray.Enabled = false;
        Pick.Play();
    }

    internal void LetGo()
    {
        held = null;
        Tray.Enabled = true;
        Back.Play();
    }

    internal void Place(WorkbenchPiece piece)
    {
        held = null;
        Tray.Enabled = true;
        ShowProgress();
        if (Model.Missing == 0) CallLater(nameof(Celebrate), 0.8f);
    }

    protected override void OnStart()
    {
        Open("level" + Level);
        Open(Level + "_0");
        Restart();
    }

    private static void Open(string bundle)
    {
        if (App.Current.Files.Content is { } content) Bundle.Open(Path.Combine(content, "bundles", bundle.ToLowerInvariant()));
    }

    private void AddPiece(Sprite picture)
    {
        var piece = Piece.Owner.Copy(Tray.Content!.Owner).Get<WorkbenchPiece>()!;
        piece.Owner.Name = picture.Name;
        piece.Picture.Sprite = picture;
        piece.Bench = this;
        piece.Owner.SetActive(true);
    }

    private void ShowProgress()
    {
        var done = total - Model.Missing;
        Count.Text = $"{done}/{total}";
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, (float)done / total, 0.4f);
    }

    private void Celebrate()
    {
        Model.Finish();
        Tray.Owner.SetActive(false);
        Party.SetActive(true);
        View.GoAround(6);
    }
}

using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// A scene for developers that shows what carries the play: a level's model, its tray and the hand that builds it, without the
/// rules of the game.
/// </summary>
public sealed class Workbench : Component
{
    private const float MostGrowth = 1.3f;
    private const float ShelfShown = -24;
    private const float ShelfHidden = -260;
    private WorkbenchPiece? held;
    private int total;

    /// <summary>The level's name, as its bundles bear it.</summary>
    public string Level = "";
    public WorkbenchCamera View = null!;
    public WorkbenchModel Model = null!;
    public ScrollView Tray = null!;

    /// <summary>What the tray lies in; it makes room for the finished model.</summary>
    public UiRect Shelf = null!;

    /// <summary>What every piece in the tray looks like.</summary>
    public WorkbenchPiece Piece = null!;

    /// <summary>Where held pictures float.</summary>
    public UiRect Air = null!;
    public Image Fill = null!;
    public Text Count = null!;
    public Text Title = null!;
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
        MoveShelf(ShelfShown);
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
        if (Model.Missing == 0) CallLater(Celebrate, 0.8f);
    }

    /// <summary>Goes on with the level that follows in the table; after the last one comes the first.</summary>
    public void Next()
    {
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans();
        var at = levels.FindIndex(level => level.NameDes == Level);
        OpenLevel(levels[(at + 1) % levels.Count].NameDes);
    }

    protected override void OnStart()
    {
        var chosen = PuzzleManager.Instance.currentLevel;
        OpenLevel(chosen == PuzzleName.None ? Level : chosen.ToString());
    }

    private void OpenLevel(string name)
    {
        Level = name;
        Open("level" + name);
        Open(name + "_0");
        if (LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Find(level => level.NameDes == name) is { } row)
        {
            Title.Text = LanguageManager.Instance.GetInfoByLevelNameID(row.Name);
        }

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
        // Small pieces stay small, and sharp.
        var natural = MathF.Max(picture.Size.X, picture.Size.Y) * MostGrowth;
        piece.Picture.Rect!.Size = Vector2.Min(piece.Picture.Rect.Size, new Vector2(natural));
        piece.Bench = this;
        piece.Owner.SetActive(true);
    }

    private void ShowProgress()
    {
        var done = total - Model.Missing;
        Count.Text = $"{done}/{total}";
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, (float)done / total, 0.4f);
    }

    private void MoveShelf(float y) => Animate.Place(Shelf, new Vector2(0, y), 0.5f).Ease(Ease.InOutQuad);

    private void Celebrate()
    {
        Model.Finish();
        MoveShelf(ShelfHidden);
        Party.SetActive(true);
        View.GoAround(6);
    }
}

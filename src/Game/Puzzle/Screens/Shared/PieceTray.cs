using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The pieces of a level, sorted into groups of which one is shown.</summary>
public sealed class PieceTray : Component
{
    private const string Templates = "prefab/UI/Common/";
    private readonly List<PuzzleComponent> groups = [];
    private readonly List<TrayPiece> pieces = [];

    public SceneObject LabelContent = null!;

    /// <summary>What the strips lie in.</summary>
    public UiRect Well = null!;

    /// <summary>The wooden frame; a piece released over it goes back.</summary>
    public UiRect ItemBK = null!;

    /// <summary>Asks for the next group while the shown one is complete.</summary>
    public SceneObject GroupDone = null!;

    public Signal<TrayPiece> PieceTaken { get; } = new();

    public Signal<int> LabelClicked { get; } = new();

    /// <summary>Raised when the shown group or its number of pieces may have changed.</summary>
    public Signal Changed { get; } = new();

    public IReadOnlyList<PuzzleComponent> Groups => groups;

    /// <summary>The pieces of all groups in the order of the level's pictures, placed ones too.</summary>
    public IReadOnlyList<TrayPiece> Pieces => pieces;

    public PuzzleComponent? Current => groups.ElementAtOrDefault(PuzzleManager.Instance.Stage);

    public int Left => pieces.Count(piece => !piece.IsPlaced);

    /// <summary>The placed share of all pieces, 0 to 1.</summary>
    public float Progress => pieces.Count == 0 ? 0 : 1 - (float)Left / pieces.Count;

    /// <summary>The index of the first group that is not complete, or -1.</summary>
    public int FirstOpen => groups.FindIndex(group => !group.PuzzleResult);

    /// <param name="packageInfo">The groups with their labels: "B_Base;A_House".</param>
    public void CreateInventoryItem(string packageInfo, IEnumerable<Sprite> pictures)
    {
        foreach (var entry in packageInfo.Split(';'))
        {
            if (entry.Split('_') is [var name, _]) CreatePuzzleComponent(name);
        }

        foreach (var picture in pictures) AddPiece(picture);
        LabelContent.SetActive(groups.Count > 1);
        PuzzleManager.Instance.SetPieceCount(pieces.Count);
    }

    /// <summary>Puts the pieces of each group into an order.</summary>
    public void Arrange(Func<IReadOnlyList<TrayPiece>, IEnumerable<TrayPiece>> sort)
    {
        foreach (var piece in groups.SelectMany(group => sort(group.Pieces).ToList())) piece.Owner.MoveToFront();
    }

    /// <summary>The piece that belongs to a slot, placed or not.</summary>
    public TrayPiece? PieceOf(string slotName) => pieces.Find(piece => PartName.Match(piece.Part, slotName));

    public int GroupIndexOf(TrayPiece piece) => groups.FindIndex(group => group.Pieces.Contains(piece));

    /// <summary>Marks a group complete and unlocks the pieces that have waited for it.</summary>
    public void Complete(PuzzleComponent group)
    {
        group.SetPuzzleResult(true);
        foreach (var piece in pieces.Where(piece => piece.WaitsFor == group.Name)) piece.SetLocked(false);
        Refresh();
    }

    /// <summary>Shows the current group, and on every label how its group stands.</summary>
    public void Refresh()
    {
        var next = Current is { PuzzleResult: true } ? groups.ElementAtOrDefault(FirstOpen) : null;
        foreach (var group in groups)
        {
            group.ComponentScrollRect.Owner.SetActive(group == Current && !group.PuzzleResult);
            group.ComponentLabelBtn.Show(group == Current, group.PuzzleResult, group == next);
        }

        GroupDone.SetActive(next is not null);
        Changed.Raise();
    }

    /// <summary>For guides: only this piece can be taken, or none.</summary>
    public void Spotlight(TrayPiece? lit)
    {
        foreach (var piece in pieces) piece.SetGuided(isDimmed: piece != lit, isLit: piece == lit);
    }

    public void EndSpotlight()
    {
        foreach (var piece in pieces) piece.SetGuided(isDimmed: false, isLit: false);
    }

    public void SetScrolling(bool isAllowed)
    {
        if (Current is { } group) group.ComponentScrollRect.Enabled = isAllowed;
    }

    private static T Make<T>(string template, SceneObject parent, string name)
        where T : Component
    {
        var made = Resources.Load<SceneObject>(Templates + template)!.Copy(parent);
        made.Name = name;
        return made.Get<T>()!;
    }

    private void CreatePuzzleComponent(string name)
    {
        var index = groups.Count;
        var label = Make<TrayLabel>("labelItem", LabelContent, name);
        label.Init(name);
        label.Button.Clicked.Add(() => LabelClicked.Raise(index));
        var strip = Make<ScrollView>("ScrollHorizontal", Well.Owner, name);
        strip.Owner.SetActive(false);
        groups.Add(new PuzzleComponent(name, strip, label));
        PuzzleManager.Instance.Placing.AddStage();
    }

    private void AddPiece(Sprite picture)
    {
        if (groups.Find(group => picture.Name.Length > 0 && group.Name == picture.Name[..1]) is not { } group) return;
        var piece = Make<TrayPiece>("ItemImg", group.ComponentScrollRect.Content!.Owner, picture.Name);
        piece.Init(picture);
        piece.Handle.VerticalDrag.Add(() => PieceTaken.Raise(piece));
        group.Pieces.Add(piece);
        pieces.Add(piece);
    }
}

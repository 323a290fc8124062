using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>
/// A scene in which the player places pieces: it keeps what stands there by the server's names, and lets the player edit one piece at
/// a time. What a scene adds is where its pieces hang, what may not be touched, and how changes are stored.
/// </summary>
public abstract class PlacingScene : Component
{
    private static readonly AppLocal<PlacingScene?> current = new();

    private const float Near = 0.1f;
    private const float DustScale = 14;
    private const float DustSeconds = 2;
    private const float SearchStep = 3;

    /// <summary>Before another piece, a new one would hide it.</summary>
    private static readonly Vector3 besideOthers = new(1, 1, 4);

    private readonly Dictionary<string, DecorateObjItem> pieces = [];
    private DecorateObjItem? selected;
    private Vector2 pressedAt;
    private bool isPressOnUi;

    public Camera ViewCamera = null!;

    /// <summary>The controls of the selected piece.</summary>
    public DecorateOperatorUi Controls = null!;

    public Sprite? NormalTexture;
    public Sprite? NotPlaceTexture;

    /// <summary>The scene that is loaded, if it is of this kind.</summary>
    [ReturnsLive]
    public static PlacingScene? Current => current.Value.OrNone();

    /// <summary>The piece that is being edited.</summary>
    [ReturnsLive]
    public DecorateObjItem? Selected => selected.OrNone();

    /// <summary>Taps select pieces.</summary>
    [NotStored]
    public bool TakesTaps { get; set; }

    /// <summary>Whether the selected piece may stay where it is.</summary>
    public bool IsFree { get; private set; } = true;

    public bool IsEditing => Selected is not null;

    public IReadOnlyCollection<DecorateObjItem> Pieces => pieces.Values;

    /// <summary>How far from its usual place a new piece may start when others stand there.</summary>
    protected abstract float StartRange { get; }

    /// <summary>Raised when a piece is selected, and with null when its editing has ended.</summary>
    public Signal<DecorateObjItem?> SelectionChanged { get; } = new();

    [ReturnsLive]
    public DecorateObjItem? FindPiece(string uuid) => pieces.GetValueOrDefault(uuid);

    /// <summary>Opens the controls on a piece; the one that was edited before returns to its place.</summary>
    public void Select(DecorateObjItem piece)
    {
        if (piece == Selected) return;

        EndEditing();
        selected = piece;
        foreach (var other in pieces.Values) other.SetEditing(true);
        if (piece.IsUnplaced) MoveToFreePlace(piece);
        ShowMark();
        Controls.Show(piece);
        piece.Bounce();
        OfferUi.PlaySound("pick");
        SelectionChanged.Raise(piece);
    }

    /// <summary>Closes the controls. The piece returns to the place that the server knows; one without a place is taken away.</summary>
    public void EndEditing()
    {
        if (Selected is not { } piece) return;

        selected = null;
        Controls.Owner.SetActive(false);
        foreach (var other in pieces.Values) other.SetEditing(false);
        if (piece.IsUnplaced) Remove(piece.UUID);
        else piece.Current = piece.Origin;
        SelectionChanged.Raise(null);
    }

    /// <summary>Shows that a piece has come to stand somewhere.</summary>
    public void ShowSetDown(HouseModelBase model, Vector3 place)
    {
        OfferUi.PlaySound("build");
        var landed = pieces.Values.FirstOrDefault(piece => piece.Model == model && Vector3.Distance(piece.Current.Position, place) < Near);
        if (landed == null) return;

        landed.Bounce();
        if (Resources.Load<SceneObject>("prefab/effects/dust")?.Copy(landed.Owner.Position, Quaternion.Identity) is not { } dust) return;
        dust.LocalScale = new Vector3(DustScale);
        dust.Destroy(DustSeconds);
    }

    /// <summary>Stores the selected piece where it stands; calls back with a result code, or null when there was no answer.</summary>
    public abstract void Store(DecorateObjItem piece, Action<int?> then);

    /// <summary>Takes a stored piece away.</summary>
    public abstract void PutAway(DecorateObjItem piece, Action<int?> then);

    protected abstract bool IsBlocked(DecorateObjItem piece);

    /// <summary>A tap on something else that is marked by a <see cref="ColliderEvent"/>.</summary>
    protected virtual void OnTapped(ColliderEvent tapped)
    {
    }

    protected override void OnCreated() => current.Value = this;

    protected override void OnLateFrame()
    {
        ShowMark();
        var input = InputState.Current;
        // A button may vanish by its click, which is no tap on what lies behind it.
        if (input.IsDown()) (pressedAt, isPressOnUi) = (input.Pointer, PointerEvents.Current.IsOverUi());
        var isTap = input.IsUp() && input.TouchCount == 1 && !isPressOnUi
            && Vector2.Distance(input.Pointer, pressedAt) < PointerEvents.Current.DragThreshold;
        if (isTap && !IsEditing) Tap(input.Pointer);
    }

    protected override void OnDestroyed()
    {
        if (current.Value == this) current.Value = null;
    }

    protected DecorateObjItem Add(HouseModelBase model, SceneObject template, SceneObject container, string uuid, PiecePlace place)
    {
        Remove(uuid);
        var copy = template.Copy(container);
        copy.Name = $"{template.Name}@{uuid}";
        var piece = copy.GetOrAdd<DecorateObjItem>();
        piece.Init(model, uuid, place);
        if (IsEditing) piece.SetEditing(true);
        return pieces[uuid] = piece;
    }

    protected void Remove(string uuid)
    {
        if (!pieces.Remove(uuid, out var piece)) return;

        if (piece == Selected) EndEditing();
        piece.Owner.DestroyNow();
    }

    private static bool IsWhereItStood(DecorateObjItem piece) => !piece.IsUnplaced && piece.Current == piece.Origin;

    /// <summary>The nearest one; without any, the piece stays where it is.</summary>
    private void MoveToFreePlace(DecorateObjItem piece)
    {
        var start = piece.Current;
        foreach (var step in StepsWithin(StartRange))
        {
            piece.Current = start with { Position = start.Position + step };
            if (!IsBlocked(piece) && !piece.TouchesPiece()) return;
        }

        piece.Current = start;
    }

    private static IEnumerable<Vector3> StepsWithin(float range)
    {
        var count = (int)(range / SearchStep);
        var line = Enumerable.Range(-count, 2 * count + 1).Select(number => number * SearchStep).ToList();
        var steps = line.SelectMany(x => line.Select(z => new Vector3(x, 0, z)));
        return steps.Where(step => step.Length() <= range).OrderBy(step => (step * besideOthers).Length());
    }

    private void Tap(Vector2 point)
    {
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel) || PointerEvents.Current.IsOverUi()) return;

        var hit = App.Current.Get<Physics>().Cast(ViewCamera.ScreenRay(point));
        if (hit?.Object.Get<ColliderEvent>() is not { } tapped) return;

        if (tapped.Piece is not { } piece) OnTapped(tapped);
        else if (TakesTaps && pieces.ContainsValue(piece)) Select(piece);
    }

    private void ShowMark()
    {
        if (Selected is not { } piece) return;

        // What an area brings may stand closer to a build point than the player could put it.
        IsFree = IsWhereItStood(piece) || !IsBlocked(piece);
        piece.SetMark(IsFree ? NormalTexture : NotPlaceTexture);
    }
}

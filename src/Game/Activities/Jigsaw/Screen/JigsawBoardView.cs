using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>The pieces on the board, and the player's hand: taking, dragging, dropping and turning them.</summary>
public sealed class JigsawBoardView : Component, IBeginDrag, IDrag, IPointerClick
{
    private const float AnimationTime = 0.28f;
    private const float SnapSeconds = 0.09f;
    private const float SettleSeconds = 0.6f;
    private const float FlashStartTime = 0.08f;
    private const float FlashAddTime = 0.06f;
    private const float FlashDuration = 0.12f;

    // Every window shows this much to both sides of the frame, and the upper tenth belongs to the header.
    private const float HalfWidth = 350;
    private const float HeaderShare = 0.1f;
    private readonly Dictionary<JigsawPiece, JigsawPuzzleItem> items = [];
    private JigsawBoard board = new();
    private JigsawJoining joining = null!;
    private JigsawPuzzleItem? held;
    private Vector2 grip;
    private bool isTurning;

    public JigsawTray Tray = null!;

    /// <summary>Every piece is a copy of it.</summary>
    public JigsawPuzzleItem Template = null!;

    /// <summary>Raised when a piece has found a new place or direction.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Asks whether a piece may be turned or taken now.</summary>
    public Func<JigsawPiece, bool> MayTurn { get; set; } = _ => true;

    public Func<bool> MayMove { get; set; } = () => true;

    private bool IsBusy => held != null || isTurning;

    /// <summary>The height at which the tray begins.</summary>
    private float TrayTop => Local(Tray.Rect!.Owner.PointToWorld(new Vector3(0, Tray.Rect.Area.Max.Y, 0))).Y;

    public void Init(JigsawBoard board, IReadOnlyDictionary<string, Sprite> pictures, bool canRotate)
    {
        (this.board, joining) = (board, new JigsawJoining(board, canRotate));
        foreach (var piece in board.Pieces) Make(piece, pictures.GetValueOrDefault(piece.Name));
        Tray.Shuffle();
        foreach (var piece in board.Placed) PutOnBoard(items[piece]);
        var first = board.Placed.Where(piece => !board.IsInBlock(piece)).Concat(board.Blocks.Select(block => block[0]));
        foreach (var piece in first.Where(board.IsFree)) board.Move(piece, Limit(piece, piece.Centre));
        Arrange(board.Placed);
        foreach (var piece in board.Placed) items[piece].SetPosition();
    }

    public JigsawPuzzleItem ItemOf(JigsawPiece piece) => items[piece];

    /// <summary>Lays every piece where it belongs.</summary>
    public void ShowSolved(bool isAnimated)
    {
        held = null;
        foreach (var piece in board.Pieces)
        {
            if (!board.IsPlaced(piece)) PutOnBoard(items[piece]);
            piece.JigsawDirection = JigsawDirection.Up;
            piece.Centre = piece.Slot;
            items[piece].SetDirection();
            items[piece].SetPosition(isAnimated ? SettleSeconds : 0);
        }

        Arrange(board.Pieces);
    }

    /// <summary>Puts all pieces back into the tray; they keep their turns.</summary>
    public void Restart()
    {
        if (IsBusy) return;
        foreach (var piece in board.Placed) ReturnToTray(items[piece]);
        board.Clear();
        Tray.Shuffle();
        Changed.Raise();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (IsBusy || !MayMove() || ItemAt(e.StartPosition) is not { } item || !board.IsFree(item.Piece)) return;
        Hold(item, item.Piece.Centre - PointAt(e.StartPosition));
    }

    public void OnDrag(PointerEvent e)
    {
        // The hand follows the pointer in every frame, also where it leaves the board.
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (ItemAt(e.Position) is { } item) Turn(item);
    }

    protected override void OnLateFrame()
    {
        if (held == null || isTurning) return;
        var input = InputState.Current;
        if (!input.IsHeld())
        {
            Drop();
            return;
        }

        var piece = held.Piece;
        board.Move(piece, Limit(piece, PointAt(input.Pointer) + grip));
        foreach (var member in board.BlockOf(piece)) items[member].SetPosition();
    }

    private void Make(JigsawPiece piece, Sprite? picture)
    {
        var item = items[piece] = Template.Owner.Copy(Tray.Strip.Content!.Owner).Get<JigsawPuzzleItem>()!;
        item.Init(piece, picture);
        item.Owner.SetActive(true);
        item.Button.VerticalDrag.Add(() => TakeFromTray(item));
        item.Button.VerticalClick.Add(() => Turn(item));
        Tray.Add(item);
    }

    /// <summary>Pulls a piece out of the tray.</summary>
    private void TakeFromTray(JigsawPuzzleItem item)
    {
        if (IsBusy || !MayMove()) return;
        board.Place(item.Piece, PointAt(InputState.Current.Pointer));
        PutOnBoard(item);
        Hold(item, Vector2.Zero);
        Changed.Raise();
    }

    private void PutOnBoard(JigsawPuzzleItem item)
    {
        var place = Local(item.Owner.Position);
        item.Owner.SetParent(Owner);
        item.Button.Enabled = false;
        item.IconImage.HitThreshold = 0.5f;
        (item.Rect!.AnchorMin, item.Rect.AnchorMax) = (new Vector2(0.5f), new Vector2(0.5f));
        item.Rect.Size = new Vector2(JigsawSize.Piece);
        item.Rect.AnchoredPosition = place;
    }

    private void ReturnToTray(JigsawPuzzleItem item)
    {
        Animate.Kill(item.Rect!);
        Tray.Add(item, item.Owner.Position);
    }

    private void Hold(JigsawPuzzleItem item, Vector2 offset)
    {
        (held, grip) = (item, offset);
        Tray.SetScrolling(false);
        var block = board.BlockOf(item.Piece);
        Arrange(block);
        foreach (var member in block) items[member].SetLifted(true);
        HomeUi.PlaySound("pick");
    }

    /// <summary>Ends the holding: a single piece over the tray goes back into it, others join what they touch.</summary>
    private void Drop()
    {
        var item = held!;
        var piece = item.Piece;
        held = null;
        Tray.SetScrolling(true);
        foreach (var member in board.BlockOf(piece)) items[member].SetLifted(false);
        if (!board.IsInBlock(piece) && piece.Centre.Y <= TrayTop)
        {
            board.Remove(piece);
            ReturnToTray(item);
            HomeUi.PlaySound("drop");
            Changed.Raise();
            return;
        }

        Join(piece);
    }

    private void Join(JigsawPiece piece)
    {
        var joined = board.BlockOf(piece).ToList().Aggregate(
            Enumerable.Empty<JigsawPiece>(), (all, member) => all.Concat(joining.Join(member))).Distinct().ToList();
        HomeUi.PlaySound(joined.Count > 0 || !board.IsFree(piece) ? "jigsaw" : "drop");
        foreach (var member in board.BlockOf(piece)) items[member].SetPosition(SnapSeconds);
        Arrange(board.BlockOf(piece));
        foreach (var member in joined) Flash(piece, member);
        Changed.Raise();
    }

    /// <summary>A ripple runs from the joined piece over its neighbours.</summary>
    private void Flash(JigsawPiece from, JigsawPiece member)
    {
        var (columns, rows) = (Math.Abs(member.Column - from.Column), Math.Abs(member.Row - from.Row));
        if (columns <= 1 && rows <= 1) items[member].Flash(FlashStartTime + FlashAddTime * (columns + rows), FlashDuration);
    }

    /// <summary>Turns a piece, and all that is joined to it, about its middle.</summary>
    private void Turn(JigsawPuzzleItem item)
    {
        var piece = item.Piece;
        if (IsBusy || !board.IsFree(piece) || !MayTurn(piece)) return;
        isTurning = true;
        var (middle, start) = (piece.Centre, piece.JigsawDirection.Angle);
        var members = board.BlockOf(piece);
        var block = members.Select(member => (Item: items[member], Way: member.Centre - middle)).ToList();
        if (board.IsPlaced(piece)) Arrange(members);
        HomeUi.PlaySound("rotate");
        Animate.Float(this, () => 0, TurnTo, -90, AnimationTime).Ease(Ease.OutBack).OnDone(() => OnTurned(piece));

        void TurnTo(float angle)
        {
            var turn = Matrix3x2.CreateRotation(angle * Angles.ToRadians);
            foreach (var (member, way) in block)
            {
                member.Angle = start + angle;
                if (block.Count > 1) member.Rect!.AnchoredPosition = middle + Vector2.Transform(way, turn);
            }
        }
    }

    private void OnTurned(JigsawPiece piece)
    {
        isTurning = false;
        board.Turn(piece);
        foreach (var member in board.BlockOf(piece)) items[member].SetDirection();
        if (!board.IsPlaced(piece))
        {
            Changed.Raise();
            return;
        }

        board.Move(piece, Limit(piece, piece.Centre));
        Join(piece);
    }

    /// <summary>Keeps the middle of a piece on the screen, and a whole block above the tray.</summary>
    private Vector2 Limit(JigsawPiece piece, Vector2 place)
    {
        var canvas = Rect!.Canvas!.Root.Rect!;
        var top = Local(canvas.Owner.PointToWorld(new Vector3(0, canvas.Height * (0.5f - HeaderShare), 0))).Y;
        if (board.IsInBlock(piece))
        {
            var lowest = board.BlockOf(piece).Min(member => piece.WayTo(member).Y) * JigsawSize.Cell;
            place.Y = MathF.Max(place.Y, TrayTop + JigsawSize.Piece / 4 - lowest);
        }

        return new Vector2(Math.Clamp(place.X, -HalfWidth, HalfWidth), MathF.Min(place.Y, top));
    }

    /// <summary>
    /// Draws these pieces in front of all others, or behind them when they are locked. The lower ones lie on the shadows of the upper.
    /// </summary>
    private void Arrange(IReadOnlyList<JigsawPiece> pieces)
    {
        foreach (var piece in pieces.Where(board.IsFree).OrderByDescending(Height)) items[piece].Owner.MoveToFront();
        foreach (var piece in pieces.Where(piece => !board.IsFree(piece)).OrderBy(Height)) items[piece].Owner.MoveToBack();
    }

    private static float Height(JigsawPiece piece) => piece.Centre.Y;

    [ReturnsLive]
    private static JigsawPuzzleItem? ItemAt(Vector2 screen) => PointerEvents.Current.FrontHit(screen)?.GetAbove<JigsawPuzzleItem>();

    private Vector2 PointAt(Vector2 screen) => Rect!.TryScreenToLocal(screen, out var local) ? local : Vector2.Zero;

    private Vector2 Local(Vector3 world) => Owner.PointToLocal(world).AsVector2();
}

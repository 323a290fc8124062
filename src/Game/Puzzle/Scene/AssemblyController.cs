using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A slot: the invisible target that takes one piece of the model.</summary>
public sealed class AssemblyController : Component
{
    private const float GlideSeconds = 0.3f;
    private const float SoundDelay = 0.15f;
    private const float SoundVolume = 0.62f;
    private const float SettleSeconds = 0.35f;
    private static readonly Vector3 Squash = new(1.04f, 0.92f, 1.04f);
    private (Vector3 Position, Vector3 Scale)? home;

    /// <summary>Bit n is set when the piece is well seen, and its slot can be hit, from the facing with value n.</summary>
    public int Direction = 1;

    /// <summary>Further facings from which it can be hit.</summary>
    public AssemblyDirect AsDirect = new();

    /// <summary>Those of the further facings that are closed at times.</summary>
    public List<CoveredSide> CoveredSides = [];

    /// <summary>The piece in its place, hidden until it is placed.</summary>
    public SceneObject? ItemObj;

    /// <summary>Shown together with the piece.</summary>
    public List<SceneObject> ShowObjList = [];

    /// <summary>What has to stand before this piece; the slot is shielded while one is missing.</summary>
    public List<SceneObject> HideObjList = [];

    /// <summary>Hidden while the piece stands.</summary>
    public List<SceneObject> HideObjFinishList = [];
    public bool IsDefaultAnim = true;
    public bool IsFilled;

    /// <summary>The piece can be taken from the tray; false while it is locked there.</summary>
    public bool IsAvailable = true;

    private static PuzzleManager Play => PuzzleManager.Instance;

    public bool IsOpenFrom(Direction type) => IsSeenFrom(type) || (AsDirect.Has(type) && !IsCovered(type));

    /// <summary>A tip from there shows the piece, whatever stands already.</summary>
    public bool IsSeenFrom(Direction facing) => (Direction >> (int)facing & 1) != 0;

    public void Refresh()
    {
        if (!IsFilled) Owner.SetActive(IsOpenFrom(Play.CurrentDirect));
    }

    public void SetFilled(bool status)
    {
        IsFilled = status;
        ItemObj.OrNone()?.Get<PuzzleItemController>()?.SetFinish(status);
    }

    public void Reset()
    {
        SetPlaced(false);
        Refresh();
    }

    /// <summary>While a piece is in the hand, only its own slot can be hit.</summary>
    public void OnPiecePicked(string name)
    {
        if (!IsFilled && Owner.IsActive) Owner.SetActive(PartName.Match(Name, name));
    }

    /// <summary>Keeps the shield count after a piece was placed or taken back.</summary>
    public void OnPieceChanged(SceneObject obj)
    {
        if (!IsFilled || !HideObjList.Contains(obj)) return;
        if (Stands(obj)) Play.Shields.Change(-1);
        else Play.Shields.Change(1);
    }

    /// <summary>Places the piece, which glides in from where it was dropped.</summary>
    public void Place()
    {
        PlaceAtOnce();
        if (IsDefaultAnim && ItemObj != null) Glide(ItemObj);
    }

    /// <summary>Places the piece at once, without sound.</summary>
    public void PlaceAtOnce()
    {
        SetPlaced(true);
        Owner.SetActive(false);
        for (var missing = MissingBelow(); missing > 0; missing--) Play.Shields.Change(1);
    }

    public void TakeBack()
    {
        for (var missing = MissingBelow(); missing > 0; missing--) Play.Shields.Change(-1);
        Reset();
    }

    /// <param name="turn">The sound rises with each piece of a part.</param>
    public void PlayEffectSound(int turn) => LevelSounds.Manager.OrNone()?.PlaySoundEffect("pin", SoundVolume, turn);

    public bool IsShielded() => !Play.IsBigKit && MissingBelow() > 0;

    protected override void OnCreated()
    {
        this.Listen(Play.SlotsChanged, Refresh);
        this.Listen(Play.ReplayCovered, Reset);
        this.Listen(Play.PiecePicked, OnPiecePicked);
        if (HideObjList.Count > 0) this.Listen(Play.PieceChanged, OnPieceChanged);
        if (CoveredSides.Count > 0) this.Listen(Play.PieceChanged, RefreshCover);
        Refresh();
    }

    // A piece that is only hidden for the current view still supports the pieces above it.
    private static bool Stands(SceneObject piece) =>
        piece.ActiveSelf || piece.Get<PuzzleItemController>()?.IsPuzzleFinish == true;

    private bool IsCovered(Direction facing) =>
        CoveredSides.Exists(cover => cover.Side == facing && cover.Pieces.Exists(piece => piece != null && Stands(piece)));

    private void RefreshCover(SceneObject piece)
    {
        if (CoveredSides.Exists(cover => cover.Pieces.Contains(piece))) Refresh();
    }

    private int MissingBelow() => HideObjList.Count(piece => piece != null && !Stands(piece));

    private void SetPlaced(bool isPlaced)
    {
        StopGlide();
        SetFilled(isPlaced);
        ItemObj.OrNone()?.SetActive(isPlaced);
        ShowObjList.SetActive(isPlaced);
        HideObjFinishList.SetActive(!isPlaced);
    }

    private void Glide(SceneObject piece)
    {
        var (place, scale) = home ??= (piece.Position, piece.LocalScale);
        var start = Play.AimedPoint + place - Owner.Position;
        piece.Position = start with { Y = Math.Max(start.Y, place.Y) };
        var turn = Math.Max(Play.PlacedInStage - 1, 0);
        Animate.Call(SoundDelay, () => PlayEffectSound(turn), piece);
        Animate.Position(piece, place, GlideSeconds).Ease(Ease.OutQuad).OnDone(() =>
        {
            Animate.Scale(piece, scale, SettleSeconds).From(scale * Squash).Ease(Ease.OutBack);
            Play.OnPieceLanded(piece);
        });
    }

    private void StopGlide()
    {
        if (ItemObj == null || home is not var (place, scale)) return;
        Animate.Kill(ItemObj);
        (ItemObj.Position, ItemObj.LocalScale) = (place, scale);
    }
}

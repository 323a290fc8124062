using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What every level shows besides its model: the ghost under a held piece, the sparkle of placing, and the finish party.</summary>
public sealed class LevelEffects : Component
{
    private const float SwingSeconds = 2.6f;
    private SceneObject? previewed;
    private bool isJustAssembled;

    public MeshRenderer Ghost = null!;

    /// <summary>Rises from the foot of a piece that has landed.</summary>
    public ParticleEffect Dust = null!;

    /// <summary>Twinkles all over that piece.</summary>
    public ParticleEffect Sparkle = null!;

    /// <summary>Every effect below it plays when the model comes alive.</summary>
    public SceneObject Party = null!;

    private static PuzzleManager Play => PuzzleManager.Instance;

    protected override void OnCreated()
    {
        // The assembly view leaves out the layer of particles, which belongs to the show.
        Owner.SetLayerDeep(Layers.Default);
        this.Listen(Play.PieceLanded, OnPieceLanded);
        this.Listen(Play.FinishChanged, OnFinish);
        this.Listen(Play.FinishCovered, OnShow);
    }

    protected override void OnLateFrame()
    {
        var slot = Play.AimedSlot.OrNone();
        if (slot == previewed) return;
        previewed = slot;
        var piece = slot.OrNone()?.Get<AssemblyController>()?.ItemObj.OrNone()?.GetBelow<MeshRenderer>(withInactive: true);
        Ghost.Owner.SetActive(piece != null);
        if (piece == null) return;
        (Ghost.Mesh, Ghost.Owner.LocalScale) = (piece.Mesh, piece.Owner.WorldScale);
        Pose.Of(piece.Owner).ApplyTo(Ghost.Owner);
    }

    private void OnPieceLanded(SceneObject piece)
    {
        var box = ModelBounds.Of(piece);
        var reach = Math.Max(box.Extents.X, box.Extents.Z);
        (Dust.Owner.Position, Dust.Radius) = (box.Centre with { Y = box.Min.Y }, new Vector2(reach * 0.8f, reach));
        Dust.Play();

        // In front of the piece, which would hide what twinkles inside it.
        var towardsCamera = -(Play.CurrentCamera.OrNone()?.Owner.Forward ?? Vector3.UnitZ);
        (Sparkle.Owner.Position, Sparkle.Area) = (box.Centre + towardsCamera * box.Extents.Length(), box.Size);
        Sparkle.Play();
    }

    // A level that opens finished never shows its assembly.
    private void OnFinish() => isJustAssembled = Play.Scene != null && Play.Scene.PuzzleObj.ActiveSelf;

    private void OnShow()
    {
        if (!isJustAssembled) return;
        isJustAssembled = false;
        Play.CameraControl.OrNone()?.SwingOut(SwingSeconds);
        if (Play.Kind.IsLost) return;
        LevelSounds.Play("win");
        foreach (var effect in Party.Children) effect.Get<ParticleEffect>()?.Play();
    }
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A level's model in the making: finds the slot under a held picture, shows what belongs there, and takes the piece.</summary>
public sealed class WorkbenchModel : Component
{
    private const float SightLength = 2000;
    private const float GlideSeconds = 0.3f;
    private const float SoundAfter = 0.15f;

    // Pieces touch what carries them, give or take the bevels.
    private const float Reach = 0.03f;

    // What the pictures of pieces are taken with: canvas units for one unit of the model.
    private const float PictureUnits = 256;
    private readonly RayHit[] hits = new RayHit[5];
    private readonly List<BoxCollider> missing = [];
    private readonly List<Box3> standing = [];
    private SceneObject? assembly;
    private SceneObject? show;
    private SceneObject? preview;
    private Material? paint;

    public Material Ghost = null!;
    public ParticleEffect Dust = null!;
    public AudioSource Snap = null!;

    public int Missing => missing.Count;

    /// <summary>Makes a picture as large as its piece is seen on the table, in pixels of the window.</summary>
    public float PictureScale
    {
        get
        {
            var camera = Camera.Main!;
            var middle = Owner.Position + Vector3.UnitY;
            return (camera.WorldToScreen(middle + camera.Owner.Up).Y - camera.WorldToScreen(middle).Y) / PictureUnits;
        }
    }

    /// <summary>Puts a level on the table, with no piece in its place.</summary>
    public void Open(SceneObject level)
    {
        foreach (var child in Owner.Children.ToArray()) child.DestroyNow();
        assembly = level.FindDeep("Assembly")!.Copy(Owner);
        show = level.FindDeep("Show")!.Copy(Owner);
        show.SetActive(false);
        assembly.FindChild("AssemblySun")?.SetActive(true);
        missing.Clear();
        missing.AddRange(assembly.GetAllBelow<BoxCollider>());
        standing.Clear();
        ShowOpenSlots();
    }

    /// <summary>The piece's own slot if it is seen through this point of the screen; a ghost shows the place.</summary>
    public SceneObject? Aim(string piece, Vector2 point)
    {
        var slot = FindSlot(piece, point);
        Preview(slot == null ? null : ItemOf(slot));
        return slot;
    }

    /// <summary>Lets the piece glide from a point of the screen into its slot.</summary>
    public void Put(SceneObject slot, Vector2 from)
    {
        Preview(null);
        var item = ItemOf(slot);
        var collider = slot.Get<BoxCollider>()!;
        standing.Add(collider.WorldBounds);
        missing.Remove(collider);
        slot.SetActive(false);
        ShowOpenSlots();

        var place = item.Position;
        var camera = Camera.Main!;
        var foot = place with { Y = collider.WorldBounds.Min.Y };
        item.SetActive(true);
        item.Position = camera.ScreenToWorld(new Vector3(from, camera.WorldToScreen(place).Z - 0.5f));
        Animate.Position(item, place, GlideSeconds).Ease(Ease.InOutQuad).OnDone(() => Land(item, foot));
        Animate.Call(SoundAfter, Snap.Play, item);
    }

    /// <summary>Shows the finished model with all that only it has.</summary>
    public void Finish()
    {
        assembly.OrNone()?.SetActive(false);
        show.OrNone()?.SetActive(true);
    }

    private static SceneObject ItemOf(SceneObject slot) => slot.Parent!.FindChild(slot.Name + "_item")!;

    private SceneObject? FindSlot(string piece, Vector2 point)
    {
        var count = App.Current.Get<Physics>().CastAll(Camera.Main!.ScreenRay(point), hits, SightLength, Layers.Mask("AssemblyLayer"));
        return Array.Find(hits[..count], hit => hit.Object.Name == piece).Collider.OrNone()?.Owner;
    }

    private void Preview(SceneObject? item)
    {
        if (ReferenceEquals(preview, item)) return;
        if (preview.OrNone()?.Get<MeshRenderer>() is { } last)
        {
            (last.SharedMaterial, last.CastsShadows) = (paint, true);
            preview!.SetActive(false);
        }

        preview = item;
        if (item == null || item.Get<MeshRenderer>() is not { } renderer) return;
        paint = renderer.SharedMaterial;
        (renderer.SharedMaterial, renderer.CastsShadows) = (Ghost, false);
        item.SetActive(true);
    }

    private void Land(SceneObject item, Vector3 foot)
    {
        Dust.Owner.Position = foot;
        Dust.Play();
        item.LocalScale = new Vector3(1.05f, 0.93f, 1.05f);
        Animate.Scale(item, 1, 0.25f).Ease(Ease.OutBack);
    }

    /// <summary>A piece needs the table or another piece to stand on.</summary>
    private void ShowOpenSlots()
    {
        foreach (var slot in missing)
        {
            var box = slot.WorldBounds;
            slot.Owner.SetActive(box.Min.Y < Reach || standing.Exists(other => Touch(box, other)));
        }
    }

    private static bool Touch(Box3 one, Box3 other)
    {
        var gap = Vector3.Abs(one.Centre - other.Centre) - one.Extents - other.Extents;
        return MathF.Max(gap.X, MathF.Max(gap.Y, gap.Z)) < Reach;
    }
}

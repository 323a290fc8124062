namespace Brenvale.Engine;

/// <summary>
/// Makes its object visible to cameras. Inside a canvas it is drawn at its place among the graphics, by the canvas's camera.
/// </summary>
public abstract class Renderer : Component, ICanvasDrawable, IHasBounds
{
    private List<Material> materials = [];
    private readonly List<UniformBlock> ownBlocks = [];
    private ulong ownMaterials;

    /// <summary>The materials as they are shared with others: changing one of them changes all who use it.</summary>
    public List<Material> SharedMaterials
    {
        get => materials;
        set
        {
            materials = value;
            ownMaterials = 0;
        }
    }

    [NotStored]
    public Material? SharedMaterial
    {
        get => materials.Count > 0 ? materials[0].OrNone() : null;
        set => SharedMaterials = value is null ? [] : [value, .. materials.Skip(1)];
    }

    /// <summary>The first material; reading it makes a copy that belongs to this renderer alone.</summary>
    [NotStored]
    public Material? Material
    {
        get => materials.Count > 0 ? OwnMaterial(0) : null;
        set => SharedMaterial = value;
    }

    /// <summary>All materials; reading them makes copies that belong to this renderer alone.</summary>
    [NotStored]
    public IReadOnlyList<Material> Materials
    {
        get
        {
            for (var i = 0; i < materials.Count; i++) OwnMaterial(i);
            return materials;
        }

        set => SharedMaterials = [.. value];
    }

    /// <summary>Values of this renderer alone, laid over those of its materials.</summary>
    [NotStored]
    public ShaderValues? Values { get; set; }

    /// <summary>Higher ones are drawn in front, among everything that is transparent.</summary>
    public int SortingOrder { get; set; }

    public bool CastsShadows { get; set; } = true;

    public bool TakesShadows { get; set; } = true;

    /// <summary>Uses light probes; without any, the ambient light applies.</summary>
    public bool UsesLightProbes { get; set; } = true;

    /// <summary>Its bounds in local space.</summary>
    public abstract Box3 LocalBounds { get; }

    /// <summary>Its axis-aligned bounds in world space.</summary>
    public Box3 Bounds => LocalBounds.Transform(Owner.ToWorld);

    int? ICanvasDrawable.CanvasOrder => SortingOrder == 0 ? null : SortingOrder;

    internal int ListIndex { get; set; } = -1;

    protected internal override void OnEnabled() => App.Current.Get<Painter>().Renderers.Add(this);

    protected internal override void OnDisabled() => App.Current.Get<Painter>().Renderers.Remove(this);

    /// <summary>The material of one part of the model; the last one serves all further parts.</summary>
    internal Material? MaterialOf(int part) => materials.Count == 0 ? null : materials[Math.Min(part, materials.Count - 1)].OrNone();

    /// <summary>Where the values of one part stand when this renderer has some of its own.</summary>
    internal UniformBlock OwnBlock(int part)
    {
        while (ownBlocks.Count <= part) ownBlocks.Add(new UniformBlock());
        return ownBlocks[part];
    }

    private Material OwnMaterial(int index)
    {
        var bit = 1ul << index;
        if ((ownMaterials & bit) != 0) return materials[index];
        ownMaterials |= bit;
        return materials[index] = new Material(materials[index]);
    }
}

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>A model as it was written or drawn, before it gets its light.</summary>
/// <param name="Pictures">By the names of the materials that have one.</param>
internal sealed record ModelSource(ModelNode Root, IReadOnlyDictionary<string, ModelPicture> Pictures)
{
    public ModelSource(ModelNode root)
        : this(root, new Dictionary<string, ModelPicture>())
    {
    }
}

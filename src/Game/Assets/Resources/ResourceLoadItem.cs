using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>One entry of the tagged resource cache: an asset, an array of assets, or null when the path had none.</summary>
internal sealed record ResourceLoadItem(object? Obj, ResourceTag Tag)
{
    public void Unload()
    {
        foreach (var asset in Obj as object?[] ?? [Obj])
        {
            if (asset is not null) Resources.Unload(asset);
        }
    }
}

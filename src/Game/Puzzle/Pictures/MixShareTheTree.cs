using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Composes the picture of the wish tree between its couplets.</summary>
public sealed class MixShareTheTree : Component
{
    public List<ShareTreeMixTexture2D> ShareTreeMixTexture2Ds = [];

    /// <summary>A ready picture of the whole tree.</summary>
    public Texture? Texture2D;

    private readonly Material mixTheTree = new("Custom/TreeCouplets");
    private int count;

    /// <param name="levelcount">The tree's stage, 0 to 2; any other value keeps the pictures of the last call.</param>
    public Texture? SetCouplets(int width, int height, int levelcount, int selectItem)
    {
        count = levelcount switch { 0 => 2, 1 => 0, 2 => 1, _ => count };
        if (ShareTreeMixTexture2Ds.ElementAtOrDefault(count) is not { } set) return null;
        mixTheTree.MainTexture = set.LevelIcon;
        mixTheTree.Set("_HorizontalBatch", set.Banner);
        mixTheTree.Set("_Left", set.LeftCouplets.ElementAtOrDefault(selectItem));
        mixTheTree.Set("_Right", set.RightCouplets.ElementAtOrDefault(selectItem));
        var picture = TextureOperation.Draw(mixTheTree, width, height);
        mixTheTree.MainTexture = null;
        return picture;
    }

    public Texture? MixAllTreeByTexture() => Texture2D;
}

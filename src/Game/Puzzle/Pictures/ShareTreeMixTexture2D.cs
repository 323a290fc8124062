using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The pictures of one stage of the wish tree: the tree, the banner above it and the couplets to choose from.</summary>
[Data]
public sealed class ShareTreeMixTexture2D
{
    public Texture? Banner;
    public Texture? LevelIcon;
    public List<Texture> LeftCouplets = [];
    public List<Texture> RightCouplets = [];
}

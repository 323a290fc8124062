using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>Cuts and scales pictures of levels.</summary>
[Pending("puzzle play")]
public static class TextureOperation
{
    /// <summary>Cuts a picture to what is not transparent in it.</summary>
    public static Texture GetPictuerFromAlpha(int width, int height, Texture source, bool scaleToScale, float heightMax) => source;
}

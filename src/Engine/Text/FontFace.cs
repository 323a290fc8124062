using System.Text;

namespace Brenvale.Engine;

/// <summary>
/// A font as a family uses it. One that grows is drawn with its strokes widened by this part of the text's size, which makes
/// a regular weight bold and its corners round.
/// </summary>
internal sealed class FontFace(FontFile file, float growth)
{
    public FontFile File { get; } = file;

    public float Growth { get; } = growth;

    public bool Has(Rune rune) => File.Has(rune);
}

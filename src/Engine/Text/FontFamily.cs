using System.Text;

namespace Brenvale.Engine;

/// <summary>The fonts that show one style of text: each character comes from the first that has it.</summary>
internal sealed class FontFamily(FontFace[] regular, FontFace[] bold)
{
    /// <summary>The part of the text's size that a line reaches above its base line, whatever script it shows.</summary>
    public const float Ascent = 0.98f;

    public const float Descent = 0.28f;

    public bool Has(Rune rune) => Array.Exists(regular, face => face.Has(rune));

    /// <summary>The font for all of these characters together, or the first one of the family.</summary>
    public FontFace Find(ReadOnlySpan<char> characters, bool isBold)
    {
        var faces = isBold ? bold : regular;
        foreach (var face in faces)
        {
            if (HasAll(face, characters)) return face;
        }

        return faces[0];
    }

    private static bool HasAll(FontFace face, ReadOnlySpan<char> characters)
    {
        foreach (var rune in characters.EnumerateRunes())
        {
            if (rune.Value == Letters.ColorfulLook && !face.File.HasColors) return false;
            if (!Letters.IsJoiner(rune.Value) && !face.Has(rune)) return false;
        }

        return true;
    }
}

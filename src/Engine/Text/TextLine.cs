namespace Brenvale.Engine;

/// <summary>One line of a laid out text; the spaces at its end have no place in it.</summary>
/// <param name="Baseline">The distance from the top of the text to the baseline.</param>
internal readonly record struct TextLine(int Start, int End, float Width, float Ascent, float Descent, float Baseline)
{
    public float Top => Baseline - Ascent;

    public float Bottom => Baseline + Descent;
}

using System.Numerics;

namespace Brenvale.Game.Pets;

/// <summary>Where a placed piece stands in its container, how large, and how far it is turned in degrees from -180 to 180.</summary>
public readonly record struct PiecePlace(Vector3 Position, float Scale, float Angle)
{
    private const float Thousandths = 1000;

    /// <summary>Reads the numbers of a message; a short list leaves the piece at its own size, and unturned.</summary>
    public static PiecePlace Of(IReadOnlyList<int> numbers)
    {
        return new(new(At(0, 0), At(1, 0), At(2, 0)), At(3, 1), At(4, 0));

        float At(int index, float fallback) => index < numbers.Count ? numbers[index] / Thousandths : fallback;
    }

    public List<int> ToNumbers() => [Number(Position.X), Number(Position.Y), Number(Position.Z), Number(Scale), Number(Angle)];

    // What was read comes back as it was: without the rounding, 0.3 would become 301.
    private static int Number(float value) => (int)MathF.Ceiling(MathF.Round(value * Thousandths, 2));
}

namespace Brenvale.Engine;

/// <summary>One value of a vertex, as the graphics card finds it; the places are those of the shaders' inputs.</summary>
internal readonly record struct VertexField(uint Place, int Count, int Type, bool IsFraction, int Offset)
{
    private const int SignedByte = 0x1400;
    private const int Byte = 0x1401;
    private const int Float = 0x1406;

    private static readonly VertexField[] Flat =
    [
        new(0, 3, Float, false, 0), new(1, 2, Float, false, 12), new(2, 4, Byte, true, 20),
    ];

    private static readonly VertexField[] Solid = [.. Flat, new(3, 4, SignedByte, true, 24)];

    private static readonly VertexField[] Bones = [new(4, 4, Byte, false, 0), new(5, 4, Byte, true, 4)];

    public static ReadOnlySpan<VertexField> Of(VertexLayout layout) => layout switch
    {
        VertexLayout.Flat => Flat,
        VertexLayout.Solid => Solid,
        _ => Bones,
    };
}

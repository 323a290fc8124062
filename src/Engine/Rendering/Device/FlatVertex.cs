using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>A corner of a picture, in the world; the colour is four bytes, not multiplied by its opacity.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct FlatVertex(Vector3 Position, Vector2 Uv, uint Color);

using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>A corner of a UI picture, in the space of its object.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct UiVertex(Vector3 Position, Vector2 Uv, Color Color);

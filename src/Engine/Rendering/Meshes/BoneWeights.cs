using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The four bones that move a vertex, a byte each, and how much each of them does, 255 in all.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct BoneWeights(uint Bones, uint Weights);

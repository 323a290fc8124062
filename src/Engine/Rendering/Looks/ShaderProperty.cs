using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Something that materials can set in a shader: a texture, or up to four numbers.</summary>
/// <param name="Name">The name that code uses, such as "_MainTex".</param>
/// <param name="Slot">The texture's number, or the place among the shader's values.</param>
/// <param name="Placement">For textures, the place of their scale and offset among the values.</param>
/// <param name="Default">The default, for a material that does not set it.</param>
public sealed record ShaderProperty(string Name, bool IsTexture, int Slot, int Placement, Vector4 Default)
{
    internal const string MainTexture = "_MainTex";

    /// <summary>The colour that every look has, whether its shader uses it or not.</summary>
    internal static readonly ShaderProperty Color = new("_Color", false, 0, -1, Vector4.One);
}

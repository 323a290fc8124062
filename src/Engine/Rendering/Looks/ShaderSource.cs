using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>
/// A look, read from its file. The file's first line says what it is for and how it mixes; its uniforms are what materials
/// can set; its function <c>look</c> gives the colour. Everything around that function is shared by all looks of a kind.
/// </summary>
public sealed partial class ShaderSource
{
    private const string Marker = "#look";
    private readonly StringBuilder body = new();
    private readonly List<ShaderProperty> properties = [];
    private readonly HashSet<string> words;

    internal ShaderSource(string name, string text)
    {
        Name = name;
        IsAnimated = text.Contains("SECONDS", StringComparison.Ordinal);
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        words = lines[0].StartsWith("//@") ? [.. lines[0][3..].Split(' ', StringSplitOptions.RemoveEmptyEntries)] : [];
        foreach (var line in lines.Skip(1)) Read(line);
    }

    public string Name { get; }

    public ReadOnlySpan<ShaderProperty> Properties => CollectionsMarshal.AsSpan(properties);

    /// <summary>For models in space; the others are for pictures.</summary>
    public bool IsSolid => words.Contains("solid");

    /// <summary>Is transparent.</summary>
    public bool IsBlended => !IsSolid || words.Contains("blended");

    /// <summary>Disables back-face culling.</summary>
    public bool IsTwoSided => !IsSolid || words.Contains("twosided");

    /// <summary>Its colour is its glow alone: no light or shadow falls on it.</summary>
    public bool IsUnlit => words.Contains("unlit");

    /// <summary>Opaque surfaces that take part in the light; a painted sky throws no shadow.</summary>
    public bool CastsShadows => IsSolid && !IsBlended && !IsUnlit;

    /// <summary>Adds to the picture that it is copied into, instead of replacing it.</summary>
    public bool IsLaidOver => words.Contains("over");

    /// <summary>Its colours depend on the time.</summary>
    internal bool IsAnimated { get; }

    /// <summary>How many vectors its values take.</summary>
    internal int ValueCount { get; private set; }

    internal int TextureCount { get; private set; }

    public bool Has(string property) => properties.Exists(known => known.Name == property);

    /// <summary>The whole source of one stage, with the shared parts around the look.</summary>
    internal string Assemble(string shared, VertexKind kind, int pass)
    {
        var text = new StringBuilder("#version 330\n");
        text.Append(CultureInfo.InvariantCulture, $"#define PASS {pass}\n");
        if (kind == VertexKind.Bones) text.Append("#define BONES\n");
        if (IsUnlit) text.Append("#define UNLIT\n");
        if (ValueCount > 0) text.Append(CultureInfo.InvariantCulture, $"uniform vec4 uLook[{ValueCount}];\n");
        return text.Append(shared.Replace(Marker, body.ToString())).ToString();
    }

    private void Read(string line)
    {
        var match = UniformLine().Match(line);
        if (!match.Success)
        {
            body.Append(line).Append('\n');
            return;
        }

        var (type, name) = (match.Groups["type"].Value, match.Groups["name"].Value);
        if (type == "sampler2D") AddTexture(name);
        else AddValue(type, name, match.Groups["value"].Value);
    }

    // A texture brings the scale and offset of its coordinates along, and a function that reads it with both.
    private void AddTexture(string name)
    {
        var placement = ValueCount++;
        properties.Add(new ShaderProperty(name, true, TextureCount++, placement, default));
        body.Append(CultureInfo.InvariantCulture, $"uniform sampler2D {name};\n");
        body.Append(CultureInfo.InvariantCulture,
            $"vec4 read{name}(vec2 at) {{ return texture({name}, at * uLook[{placement}].xy + uLook[{placement}].zw); }}\n");
    }

    // All values travel in one array, so that a material costs one call.
    private void AddValue(string type, string name, string value)
    {
        var part = type switch { "float" => ".x", "int" => ".x", "vec2" => ".xy", "vec3" => ".xyz", _ => "" };
        var access = $"uLook[{ValueCount}]{part}";
        if (type == "int") access = $"int({access})";
        body.Append(CultureInfo.InvariantCulture, $"#define {name} {access}\n");
        properties.Add(new ShaderProperty(name, false, ValueCount++, -1, ReadVector(value)));
    }

    private static Vector4 ReadVector(string text)
    {
        var numbers = Number().Matches(text).Select(found => float.Parse(found.Value, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length switch
        {
            0 => default,
            1 => new Vector4(numbers[0]),
            2 => new Vector4(numbers[0], numbers[1], 0, 0),
            3 => new Vector4(numbers[0], numbers[1], numbers[2], 0),
            _ => new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]),
        };
    }

    [GeneratedRegex(@"^\s*uniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(=\s*(?:vec\d)?(?<value>[^;]*))?;")]
    private static partial Regex UniformLine();

    [GeneratedRegex(@"-?\d+(\.\d+)?")]
    private static partial Regex Number();
}

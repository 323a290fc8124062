namespace Brenvale.Engine;

/// <summary>
/// All looks by name. A look is one file: "shaders/Custom/UI-Gray.glsl" of the content, or one that the engine brings itself.
/// </summary>
public sealed class Shaders : AppPart
{
    public const string Lit = "Lit";
    public const string Flat = "Flat";
    private readonly Dictionary<string, ShaderSource?> known = [];

    /// <summary>Null, with one log line, when there is none of that name.</summary>
    public ShaderSource? Find(string name)
    {
        if (known.TryGetValue(name, out var source)) return source;

        var text = ReadContent(name) ?? ReadOwn(name);
        if (text is null) App.Log.Error($"There is no shader {name}.");
        return known[name] = text is null ? null : new ShaderSource(name, text);
    }

    /// <summary>
    /// The named look, or the plain one where that can't be drawn. Models can wear the looks of pictures, but not the other way round.
    /// </summary>
    internal ShaderSource FindOrPlain(string name, bool isSolid)
    {
        var source = Find(name);
        return source is not null && (isSolid || !source.IsSolid) ? source : Find(isSolid ? Lit : Flat)!;
    }

    internal static string? ReadOwn(string name)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream($"shaders/{name}.glsl");
        return stream is null ? null : new StreamReader(stream).ReadToEnd();
    }

    private string? ReadContent(string name)
    {
        var file = App.Get<AssetStore>().FileOf($"shaders/{name}.glsl");
        return file is null ? null : File.ReadAllText(file);
    }
}

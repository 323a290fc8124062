using System.Text.Json;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>The fonts of the running application by family name, as content/fonts/fonts.json lists them.</summary>
public sealed class FontBook : AppPart
{
    public const string Body = "Body";
    private const string Folder = "fonts/";
    private static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web);
    private readonly Dictionary<string, FontFile> files = [];
    private readonly Dictionary<string, FontFamily> families = [];

    /// <summary>Grows when all texts have to be measured again.</summary>
    internal int Version { get; private set; }

    /// <summary>
    /// The language that texts are written in, such as "ja" or "zh-Hant": Chinese characters look different in each, and
    /// Arabic sentences run to the left even when they begin with a foreign name.
    /// </summary>
    public string Language
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Version++;
        }
    } = "zh-Hans";

    internal bool IsRightToLeft => Language.StartsWith("ar", StringComparison.Ordinal);

    internal FontFamily Find(string name)
    {
        if (families.TryGetValue(name, out var family)) return family;
        App.Log.Warning($"There is no font family {name}; texts use {Body} instead.");
        return families[name] = families[Body];
    }

    protected override void OnStart()
    {
        var listFile = App.Get<AssetStore>().FileOf(Folder + "fonts.json");
        if (listFile is not null) Read(listFile);
        else if (App.Files.Content is not null) App.Log.Error($"{Folder}fonts.json is missing; texts show Latin letters only.");
        if (!families.ContainsKey(Body)) families[Body] = BuiltIn();
    }

    protected override void OnStop()
    {
        foreach (var file in files.Values) file.Dispose();
    }

    private void Read(string listFile)
    {
        try
        {
            var list = JsonSerializer.Deserialize<FontList>(File.ReadAllText(listFile), Reading)!;
            var faces = list.Faces.ToDictionary(face => face.Key, face => new FontFace(FileOf(face.Value.File), face.Value.Growth));
            foreach (var (name, family) in list.Families)
            {
                families[name] = new FontFamily(Choose(family.Regular), Choose(family.Bold ?? family.Regular));
            }

            FontFace[] Choose(string[] names) => [.. names.Select(name => faces[name])];
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or NullReferenceException or IOException)
        {
            App.Log.Error($"{Folder}fonts.json can't be read: {error.Message}");
        }
    }

    private FontFile FileOf(string name)
    {
        if (!files.TryGetValue(name, out var file)) files[name] = file = new FontFile(name, () => Open(Folder + name));
        return file;
    }

    private SKData? Open(string path) => App.Get<AssetStore>().FileOf(path) is { } file ? SKData.Create(file) : null;

    /// <summary>Lets an application without content measure and show Latin texts.</summary>
    private FontFamily BuiltIn()
    {
        const string name = "BuiltIn.ttf";
        var file = new FontFile(name, () => SKData.Create(typeof(FontBook).Assembly.GetManifestResourceStream(name)!));
        files[name] = file;
        var face = new FontFace(file, 0);
        return new FontFamily([face], [face]);
    }
}

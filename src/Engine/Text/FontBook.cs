using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using HarfBuzzSharp;

namespace Brenvale.Engine;

/// <summary>The fonts of the running application by family name, as fonts/fonts.xml of the content lists them.</summary>
public sealed class FontBook : AppPart
{
    /// <summary>The family for everything that asks for no other.</summary>
    public const string Body = "Body";

    private const string Folder = "fonts/";
    private readonly Dictionary<string, FontFile> files = [];
    private readonly Dictionary<string, FontFamily> families = [];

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
            App.Get<GlyphAtlas>().MarkChanged();
        }
    } = "zh-Hans";

    /// <summary>Is incremented when all texts have to be measured again.</summary>
    internal int Version { get; private set; }

    internal bool IsRightToLeft => Language.StartsWith("ar", StringComparison.Ordinal);

    /// <summary>The characters of a text that none of the family's fonts has: for checking the game's texts.</summary>
    public string FindMissing(string text, string family = Body)
    {
        var missing = text.EnumerateRunes()
            .Where(rune => !Rune.IsControl(rune) && !Letters.IsJoiner(rune.Value) && !Find(family).Has(rune)).Distinct();
        return string.Concat(missing);
    }

    /// <summary>
    /// Opens the fonts of all scripts in the background, so that the first name in another script takes no time in its frame.
    /// </summary>
    public void OpenAll()
    {
        var fonts = files.Values.ToArray();
        App.Get<BackgroundWork>().Run(() => Array.ForEach(fonts, static font => font.Prepare()));
    }

    internal FontFamily Find(string name)
    {
        if (families.TryGetValue(name, out var family)) return family;
        App.Log.Warning($"There is no font family {name}; texts use {Body} instead.");
        return families[name] = families[Body];
    }

    protected override void OnStart()
    {
        const string list = Folder + "fonts.xml";
        try
        {
            if (App.Get<AssetStore>().FileOf(list) is { } file) Read(XElement.Load(file));
            else if (App.Files.Content is not null) App.Log.Error($"{list} is missing; texts show Latin letters only.");
        }
        catch (Exception error) when (error is XmlException or KeyNotFoundException or FormatException or IOException)
        {
            App.Log.Error($"{list}: {error.Message}");
        }

        if (!families.ContainsKey(Body)) families[Body] = BuiltIn();
    }

    protected override void OnStop()
    {
        foreach (var file in files.Values) file.Dispose();
    }

    private void Read(XElement list)
    {
        var faces = new Dictionary<string, FontFace>();
        foreach (var face in list.Elements("face"))
        {
            var growth = float.Parse(Value(face, "growth", "0"), CultureInfo.InvariantCulture);
            faces[Value(face, "name")] = new FontFace(FileOf(Value(face, "file")), growth);
        }

        foreach (var family in list.Elements("family"))
        {
            var regular = Value(family, "regular");
            families[Value(family, "name")] = new FontFamily(Choose(regular), Choose(Value(family, "bold", regular)));
        }

        FontFace[] Choose(string names) => [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => faces[name])];
    }

    private static string Value(XElement element, string name, string? fallback = null) =>
        element.Attribute(name)?.Value ?? fallback ?? throw new FormatException($"a {element.Name} without {name}");

    private FontFile FileOf(string name)
    {
        if (files.TryGetValue(name, out var known)) return known;

        // The font may be opened in another thread, where services can't be looked up.
        var store = App.Get<AssetStore>();
        return files[name] = new FontFile(name, () => store.FileOf(Folder + name) is { } file ? ReadFile(file) : null);
    }

    // Blob.FromFile finds no file on Windows whose path has letters that the system's code page lacks.
    private static Blob ReadFile(string path)
    {
        var bytes = File.ReadAllBytes(path);
        var pinned = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        return new Blob(pinned.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, pinned.Free);
    }

    /// <summary>Lets an application without content measure and show Latin texts.</summary>
    private FontFamily BuiltIn()
    {
        const string name = "BuiltIn.ttf";
        var file = new FontFile(name, () => ReadResource(name));
        files[name] = file;
        var face = new FontFace(file, 0);
        return new FontFamily([face], [face]);
    }

    // Blob.FromStream would leave the collector free to move the bytes. A resource stays where it is.
    private static unsafe Blob ReadResource(string name)
    {
        using var stream = (UnmanagedMemoryStream)typeof(FontBook).Assembly.GetManifestResourceStream(name)!;
        return new Blob((nint)stream.PositionPointer, (int)stream.Length, MemoryMode.ReadOnly);
    }
}

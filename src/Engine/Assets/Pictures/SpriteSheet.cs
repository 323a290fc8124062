using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Sprites that lie on shared textures. Their pixels are read when one of them is first drawn or about to be.</summary>
public sealed class SpriteSheet : EngineObject
{
    private readonly Dictionary<string, Sprite> byName = [];

    internal SpriteSheet(string path, ContentFile file, SheetIndex index)
    {
        Name = path[(path.LastIndexOf('/') + 1)..];
        Pages = [.. index.Pages.Select((entry, number) => new SheetPage(this, file, entry) { Name = $"{path} {number}" })];
        Sprites = [.. index.Sprites.Select(MakeSprite)];
        foreach (var sprite in Sprites) byName.TryAdd(sprite.Name, sprite);
    }

    public IReadOnlyList<Sprite> Sprites { get; }

    internal IReadOnlyList<SheetPage> Pages { get; }

    public Sprite? Find(string name) => byName.GetValueOrDefault(name);

    private Sprite MakeSprite(SheetIndex.SpriteEntry entry) => new(Pages[entry.Page], entry.Area)
    {
        Name = entry.Name,
        Pivot = entry.Pivot,
        Border = entry.Border,
        Size = Vector2.Max(entry.Area.Size, Vector2.One),
    };
}

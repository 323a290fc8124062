using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.ConfigTables;

/// <summary>The tags of levels: named labels in their own colours.</summary>
public sealed class LevelTagManager
{
    private static readonly AppLocal<LevelTagManager> instance = new(() => new());

    public static LevelTagManager Instance => instance.Value;

    public LevelTag_Tags? GetLevelTagById(int _tagId) => LocalModelManager.Instance.LevelTag_Tags.GetBeanById(_tagId);

    public string GetLevelTagName(int _tagId) =>
        GetLevelTagById(_tagId) is { } tag ? Texts.Get(tag.TagName) : "";

    public Color GetLevelTagBgColor(int tagId) => ReadColor(GetLevelTagById(tagId)?.BgColor);

    public Color GetLevelTagFontColor(int tagId) => ReadColor(GetLevelTagById(tagId)?.FontColor);

    /// <summary>The ids of a level's tags; parts of its list that are no numbers are left out.</summary>
    public List<int> GetLevelTagsByLevelId(PuzzleName name)
    {
        List<int> ids = [];
        var tags = LocalModelManager.Instance.LevelConfig_Level.GetBeanById((int)name)?.Tags ?? "";
        foreach (var part in tags.Split('_'))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var id)) ids.Add(id);
        }

        return ids;
    }

    /// <summary>Reads up to four bytes such as 255_128_0_255: red, green, blue, opacity. What is missing or wrong is 255.</summary>
    private static Color ReadColor(string? text)
    {
        var parts = (text ?? "").Split('_');
        return new Color(Part(0), Part(1), Part(2), Part(3));

        float Part(int i) => i < parts.Length && byte.TryParse(parts[i], CultureInfo.InvariantCulture, out var value) ? value / 255f : 1;
    }
}

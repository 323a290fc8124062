using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>How a <see cref="DialogEmblem"/> looks and sounds with some texts.</summary>
[Data]
public sealed partial class EmblemLook
{
    public Sprite? icon;
    public Color color;
    public string sound = "";

    /// <summary>The numbers of the texts.</summary>
    public List<int> texts = [];

    /// <summary>True when the shown text is made from one of the texts, whatever fills its placeholders.</summary>
    public bool Fits(string shown) => texts.Exists(text => IsMadeFrom(LanguageManager.WithLines(Texts.Get(text)), shown));

    private static bool IsMadeFrom(string text, string shown)
    {
        var from = 0;
        foreach (var part in Placeholder().Split(text))
        {
            var found = shown.IndexOf(part, from, StringComparison.Ordinal);
            if (found < 0) return false;
            from = found + part.Length;
        }

        return true;
    }

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Placeholder();
}

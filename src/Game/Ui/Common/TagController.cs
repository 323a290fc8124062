/*
 * Looks up a tag's name, text colour and background colour by its number and puts them on the
 * label and its image.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Ui;

/// <summary>The label of one tag of a level, in the tag's colours.</summary>
public sealed class TagController : Component
{
    private const int JapaneseSize = 18;

    public Text Label = null!;

    public void SetData(int tagId)
    {
        var tags = LevelTagManager.Instance;
        // Other languages keep the size that the label already has.
        if (LanguageManager.Instance.CurrentLanguageType == LanguageType.Japanese) Label.FontSize = JapaneseSize;
        Label.Text = tags.GetLevelTagName(tagId);
        Label.Color = tags.GetLevelTagFontColor(tagId);
        Get<Image>()!.Color = tags.GetLevelTagBgColor(tagId);
        // Brings back a label that Hide has switched off.
        Owner.SetActive(true);
    }

    public void Hide() => Owner.SetActive(false);
}

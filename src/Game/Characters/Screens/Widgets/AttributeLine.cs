using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>One attribute of a character: its name, its value and what it becomes.</summary>
public sealed class AttributeLine : Component
{
    /// <summary>The pictures of the six main properties.</summary>
    public List<Sprite> Icons = [];

    public Image PropertyImg = null!;
    public Text TagText = null!;
    public Text ValText = null!;
    public Text NextText = null!;
    public SceneObject? SelectedImg;

    public void Show(int property, int value, string next, bool isMain = false)
    {
        PropertyImg.Sprite = Icons.ElementAtOrDefault(property - 1) ?? Icons[0];
        TagText.Text = LevelTagManager.Instance.GetLevelTagName(property);
        ValText.Text = $"{value}";
        NextText.Text = next;
        SelectedImg.OrNone()?.SetActive(isMain);
    }
}

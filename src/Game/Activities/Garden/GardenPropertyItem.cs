using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>A main property with its picture, its name and a value.</summary>
public sealed class GardenPropertyItem : Component
{
    public Image Picture = null!;
    public Text NameText = null!;
    public Text Value = null!;

    public void Show(CTreeMainPropertiesType property, string value)
    {
        (Picture.Sprite, NameText.Text, Value.Text) = (property.Picture, property.Name, value);
    }
}

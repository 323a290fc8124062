using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One main property with the percent that a level counts of it.</summary>
public sealed class PropertyShare : Component
{
    public Image Picture = null!;
    public Text Percent = null!;

    public void Show(int property, int percent)
    {
        Picture.Sprite = ((CTreeMainPropertiesType)property).Picture;
        Percent.Text = Texts.Percent(percent);
    }
}

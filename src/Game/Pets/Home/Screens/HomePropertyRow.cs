/*
 * Fills one line of a property list with an icon, a name and either two values or a single gain.
 * ShowTotal relies on Show for the icon and name, then overwrites both value texts, so Show must
 * run first.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>What one property has gained by the home's new level.</summary>
public sealed class HomePropertyRow : Component
{
    public Image Icon = null!;
    public Text NameText = null!;
    public Text BeforeText = null!;
    public Text AfterText = null!;
    public SceneObject Rise = null!;

    public void Show(int property, int before, int after)
    {
        Icon.Sprite = ((CTreeMainPropertiesType)property).Picture ?? Icon.Sprite;
        NameText.Text = Texts.Get(CivilizationTreeManager.Instance.GetMainProperNameId((CTreeMainPropertiesType)property));
        (BeforeText.Text, AfterText.Text) = ($"{before}", $"{after}");
        Rise.SetActive(after > before);
    }

    /// <summary>Shows what the present level adds.</summary>
    public void ShowTotal(HomeAttribute attribute)
    {
        // The same value goes in twice, so the strict comparison in Show keeps Rise hidden.
        Show(attribute.attribId, attribute.attribVal, attribute.attribVal);
        (BeforeText.Text, AfterText.Text) = ("", $"+{attribute.attribVal}");
    }
}

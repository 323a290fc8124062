using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>What the garden adds to the score of each kind of model.</summary>
public sealed class GardenPropertyList : Component
{
    public GardenPropertyItem Property = null!;

    public void Show(List<CivilizationTreeGlobalMainProperData> properties) => Property.ShowCopies(properties, (item, property) =>
        item.Show(property.civilizationTreeType, $"+{Texts.Percent(property.addition)}"));
}

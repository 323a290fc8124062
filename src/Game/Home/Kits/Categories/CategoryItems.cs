using Brenvale.Engine;
using Brenvale.Game.Player;

namespace Brenvale.Game.Home;

/// <summary>Gives the category cards below it their categories, in the order of the layout.</summary>
public sealed class CategoryItems : Component
{
    public KitClassification StarKitClassificationIndex = KitClassification.World_Interest;

    protected override void OnStart()
    {
        var category = StarKitClassificationIndex;
        foreach (var card in Owner.GetAllBelow<KitCategoryItem>()) card.InitKitCategoryInfo(category++);
    }
}

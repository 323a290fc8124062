using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Gives the category cards below it their categories, in the order of the layout.</summary>
public sealed class CategoryItems : Component
{
    public KitClassification StarKitClassificationIndex = KitClassification.World_Interest;

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        var category = StarKitClassificationIndex;
        foreach (var card in Owner.GetAllBelow<KitCategoryItem>()) card.InitKitCategoryInfo(category++);
    }
}

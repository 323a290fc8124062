using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Records;

/// <summary>The active components of a page, or of a part of one.</summary>
internal sealed class PageParts(SceneObject page, List<Component> parts)
{
    public SceneObject Page => page;

    public static PageParts Of(SceneObject page) => new(page, page.GetAllBelow<Component>());

    /// <summary>Without the tabs on events' pages and the entrances of the home screens, which change with each new event.</summary>
    public static PageParts WithoutOtherEvents(SceneObject page)
    {
        var parts = page.GetAllBelow<Component>();
        var lists = parts.Select(ListOf).OfType<SceneObject>().ToHashSet();
        return new(page, parts.FindAll(part =>
            !lists.Any(part.Owner.IsBelow) && !(part is UiRect or ScrollView && lists.Contains(part.Owner))));
    }

    public IEnumerable<T> All<T>() => parts.OfType<T>();

    /// <summary>The list of events to which a part belongs.</summary>
    private static SceneObject? ListOf(Component part) => part switch
    {
        ActivityTabStrip => part.Owner,
        ActivityEnterBase when part.Owner.GetAbove<EntranceColumn>() is not null => part.Owner.Parent,
        _ => null,
    };
}

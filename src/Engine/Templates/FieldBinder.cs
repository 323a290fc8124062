using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>Binds a component's fields to the template objects of the same names.</summary>
internal sealed class FieldBinder(Templates templates, TemplateIds ids, bool isPart)
{
    private static readonly ConcurrentDictionary<Type, Member[]> References = new();

    public void Bind(SceneObject item, MarkupPlace place)
    {
        foreach (var component in item.Components)
        {
            foreach (var member in References.GetOrAdd(component.GetType(), ReadReferences))
            {
                if (member.Get(component) is null) Bind(component, member, place);
            }
        }
    }

    private static Member[] ReadReferences(Type type) =>
        [.. MemberTable.Of(type).Values.Where(member =>
            member.Type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(member.Type))];

    private void Bind(Component component, Member member, MarkupPlace place)
    {
        var found = ids.FindBelow(component.Owner, member.Name, item => TemplateIds.PartOf(item, member.Type) is not null,
            out var isDouble);
        if (found is not null) member.Set(component, TemplateIds.PartOf(found, member.Type));

        var field = $"{component.GetType().Name}.{member.Name}";
        var path = $"{member.Name}=\"Frame/{member.Name}\"";
        if (isDouble) templates.Report(place, $"{field} could be several objects; give them different ids, or write {path}");
        else if (found is null && IsMissed(member))
            templates.Report(place, $"{field} needs an object of this id with a {member.Type.Name}");
    }

    // A non-nullable field must be bound, except in a part, whose objects may come from the template that uses it.
    private bool IsMissed(Member member) => templates.KnowsAsset is not null && !isPart && member.IsNeverNull;
}

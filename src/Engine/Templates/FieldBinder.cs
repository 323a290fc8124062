using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>Binds a component's fields to the template objects of the same names.</summary>
internal sealed class FieldBinder(Templates templates, TemplateIds ids, bool isPart)
{
    private static readonly ConcurrentDictionary<Type, Member[]> References = new();

    public void Bind(SceneObject item, MarkupPlace place)
    {
        foreach (var component in item.ComponentList)
        {
            foreach (var member in References.GetOrAdd(component.GetType(), ReadReferences))
            {
                if (member.Get(component) is null) Bind(component, member, place);
            }
        }
    }

    private static Member[] ReadReferences(Type type) =>
        [.. MemberTable.Of(type).Values.Where(member => Copier.IsOfScene(member.Type))];

    private void Bind(Component component, Member member, MarkupPlace place)
    {
        var found = ids.FindBelow(component.Owner, member.Name, member.Type, out var isDouble);
        if (found is not null) member.Set(component, TemplateIds.PartOf(found, member.Type));

        if (isDouble) Report("could be several objects; give them different ids, or write " + $"{member.Name}=\"Frame/{member.Name}\"");
        else if (found is null && IsMissed(member)) Report($"needs an object of this id with a {member.Type.Name}");

        void Report(string problem) => templates.Report(place, $"{component.GetType().Name}.{member.Name} {problem}");
    }

    // A non-nullable field must be bound, except in a part, whose objects may come from the template that uses it.
    private bool IsMissed(Member member) => templates.KnowsAsset is not null && !isPart && member.IsNeverNull;
}

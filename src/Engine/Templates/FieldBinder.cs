using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>Gives components the parts of their template that their fields are named after.</summary>
internal sealed class FieldBinder(Templates templates, TemplateIds ids)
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
        [.. MemberTable.Of(type).Values.Where(member => member.Type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(member.Type))];

    private void Bind(Component component, Member member, MarkupPlace place)
    {
        if (member.Type == typeof(SceneObject))
        {
            Set(ids.FindBelow(component.Owner, member.Name, _ => true, out var isDouble), isDouble);
            return;
        }

        var found = ids.FindBelow(component.Owner, member.Name, item => item.Components.Any(member.Type.IsInstanceOfType), out var areDouble);
        Set(found?.Components.First(member.Type.IsInstanceOfType), areDouble);

        void Set(EngineObject? value, bool isDoubtful)
        {
            if (value is not null) member.Set(component, value);
            if (!isDoubtful) return;
            templates.Report(place, $"{component.GetType().Name}.{member.Name} could be several objects; give them different ids, or write {member.Name}=\"Frame/{member.Name}\"");
        }
    }
}

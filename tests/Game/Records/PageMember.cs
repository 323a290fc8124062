using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>An object of a page that one of its components names, and so may change.</summary>
/// <param name="Part">The component.</param>
/// <param name="Name">The name of its field.</param>
/// <param name="Item">A <see cref="SceneObject"/> or <see cref="Component"/>.</param>
internal sealed record PageMember(Component Part, string Name, EngineObject Item)
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> fieldsOf = new();

    public SceneObject Owner => Item as SceneObject ?? ((Component)Item).Owner;

    public static IEnumerable<PageMember> Of(Component part)
    {
        foreach (var field in FieldsOf(part.GetType()))
        {
            var value = field.GetValue(part);
            foreach (var item in value is IEnumerable list ? list.Cast<EngineObject?>() : [value as EngineObject])
            {
                if (item is { IsDestroyed: false }) yield return new(part, field.Name, item);
            }
        }
    }

    /// <summary>Those that templates fill with objects of the page.</summary>
    private static FieldInfo[] FieldsOf(Type type) => fieldsOf.GetOrAdd(type, static key => key.Namespace == typeof(Component).Namespace
        ? []
        : [.. key.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => IsOnPage(field.FieldType))]);

    private static bool IsOnPage(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component))
        || (type.IsAssignableTo(typeof(IList)) && (type.GetElementType() ?? type.GetGenericArguments().FirstOrDefault()) is { } item
            && IsOnPage(item));
}

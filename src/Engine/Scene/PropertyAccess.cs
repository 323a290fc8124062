using System.Reflection;

namespace Brenvale.Engine;

/// <summary>
/// Reads and sets one property through delegates. Reflection alone would have the runtime compile methods for each property, in the frame
/// in which a template first sets it.
/// </summary>
internal abstract class PropertyAccess
{
    // Generic code is compiled with the game only for types that are written out. All classes share that of Component.
    internal static readonly Type[] Precompiled =
    [
        typeof(PropertyAccess<Component, Component>), typeof(PropertyAccess<Component, bool>), typeof(PropertyAccess<Component, int>),
        typeof(PropertyAccess<Component, float>), typeof(PropertyAccess<Component, Color>), typeof(PropertyAccess<Component, Edges>),
    ];

    protected PropertyInfo Property { get; private set; } = null!;

    public static PropertyAccess Of(PropertyInfo property)
    {
        // Delegates may pass an enumeration as its number, so that all of them share code too.
        var value = property.PropertyType.IsEnum ? Enum.GetUnderlyingType(property.PropertyType) : property.PropertyType;
        var access = (PropertyAccess)Activator.CreateInstance(typeof(PropertyAccess<,>).MakeGenericType(property.DeclaringType!, value))!;
        access.Property = property;
        return access;
    }

    public abstract object? Get(object target);

    public abstract void Set(object target, object? value);
}

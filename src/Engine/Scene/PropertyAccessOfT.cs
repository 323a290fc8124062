/*
 * Get and Set each bind a typed delegate on first use and keep it for later calls.
 */
namespace Brenvale.Engine;

/// <summary>The access to a property of one class, whose values have one type.</summary>
internal sealed class PropertyAccess<TOwner, TValue> : PropertyAccess where TOwner : class
{
    private Func<TOwner, TValue>? getter;
    private Action<TOwner, TValue>? setter;

    public override object? Get(object target)
    {
        getter ??= Property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        object? value = getter((TOwner)target);
        // For an enumeration, TValue is the underlying number, so the result is turned back into
        // the enumeration.
        return Property.PropertyType.IsEnum ? Enum.ToObject(Property.PropertyType, value!) : value;
    }

    public override void Set(object target, object? value)
    {
        setter ??= Property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();
        // Unboxing converts nothing: a boxed int fails where TValue is float.
        setter((TOwner)target, (TValue)value!);
    }
}

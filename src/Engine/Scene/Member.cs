using System.Reflection;

namespace Brenvale.Engine;

/// <summary>A value of a component (or of a record inside one) that templates can set and copies take over.</summary>
public sealed class Member
{
    private readonly FieldInfo? asField;
    private readonly PropertyInfo? asProperty;

    internal Member(FieldInfo field, int order) => (asField, Name, Type, Order) = (field, field.Name, field.FieldType, order);

    internal Member(PropertyInfo property, int order) =>
        (asProperty, Name, Type, Order) = (property, property.Name, property.PropertyType, order);

    public string Name { get; }

    public MemberInfo Info => asField is null ? asProperty! : asField;

    public Type Type { get; }

    /// <summary>Members are set in the order in which their type declares them, so that a limit can stand before what it limits.</summary>
    public int Order { get; }

    /// <summary>True when the code that declares it counts on a value.</summary>
    internal bool IsNeverNull
    {
        get
        {
            var context = new NullabilityInfoContext();
            var nullability = asField is null ? context.Create(asProperty!) : context.Create(asField);
            return nullability.ReadState == NullabilityState.NotNull;
        }
    }

    public object? Get(object target) => asField is null ? asProperty!.GetValue(target) : asField.GetValue(target);

    public void Set(object target, object? value)
    {
        if (asField is null) asProperty!.SetValue(target, value);
        else asField.SetValue(target, value);
    }
}

using System.Reflection;

namespace Brenvale.Engine;

/// <summary>A value of a component (or of a record inside one) that templates can set and copies take over.</summary>
public sealed class Member
{
    private readonly FieldInfo? asField;
    private readonly PropertyInfo? asProperty;
    private PropertyAccess? access;

    internal Member(FieldInfo field, int order)
    {
        asField = field;
        Name = field.Name;
        Type = field.FieldType;
        Order = order;
    }

    internal Member(PropertyInfo property, int order)
    {
        asProperty = property;
        Name = property.Name;
        Type = property.PropertyType;
        Order = order;
    }

    public string Name { get; }

    public MemberInfo Info => asField is null ? asProperty! : asField;

    public Type Type { get; }

    /// <summary>Members are set in the order in which their type declares them, so that a limit can stand before what it limits.</summary>
    public int Order { get; }

    internal bool IsSignal => typeof(SignalBase).IsAssignableFrom(Type);

    /// <summary>True for a number whose bits stand for layers.</summary>
    internal bool IsMask => Type == typeof(int) && Name.EndsWith("Mask", StringComparison.Ordinal);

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

    // Properties of a boxed struct can only be changed by reflection.
    private PropertyAccess? Access =>
        access ?? (asProperty is null || asProperty.DeclaringType!.IsValueType ? null : access = PropertyAccess.Of(asProperty));

    public object? Get(object target)
    {
        if (asField is not null) return asField.GetValue(target);
        return Access is { } direct ? direct.Get(target) : asProperty!.GetValue(target);
    }

    public void Set(object target, object? value)
    {
        if (asField is not null) asField.SetValue(target, value);
        else if (Access is { } direct) direct.Set(target, value);
        else asProperty!.SetValue(target, value);
    }
}

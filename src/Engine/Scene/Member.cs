using System.Reflection;

namespace Brenvale.Engine;

/// <summary>A value of a component (or of a record inside one) that templates can set and copies take over.</summary>
public sealed class Member
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal Member(FieldInfo field, int order) => (this.field, Name, Type, Order) = (field, field.Name, field.FieldType, order);

    internal Member(PropertyInfo property, int order) =>
        (this.property, Name, Type, Order) = (property, property.Name, property.PropertyType, order);

    public string Name { get; }

    public MemberInfo Info => this.field is null ? property! : this.field;

    public Type Type { get; }

    /// <summary>Members are set in the order in which their type declares them, so that a limit can stand before what it limits.</summary>
    public int Order { get; }

    /// <summary>True when the code that declares it counts on a value.</summary>
    internal bool IsNeverNull
    {
        get
        {
            var context = new NullabilityInfoContext();
            var nullability = this.field is null ? context.Create(property!) : context.Create(this.field);
            return nullability.ReadState == NullabilityState.NotNull;
        }
    }

    public object? Get(object target) => field is null ? property!.GetValue(target) : field.GetValue(target);

    public void Set(object target, object? value)
    {
        if (field is null) property!.SetValue(target, value);
        else field.SetValue(target, value);
    }
}

using System.Reflection;

namespace Brenvale.Engine;

/// <summary>A value of a component (or of a record inside one) that templates can set and copies take over.</summary>
public sealed class Member
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal Member(FieldInfo field) => (this.field, Name, Type) = (field, field.Name, field.FieldType);

    internal Member(PropertyInfo property) => (this.property, Name, Type) = (property, property.Name, property.PropertyType);

    public string Name { get; }

    public Type Type { get; }

    public object? Get(object target) => field is null ? property!.GetValue(target) : field.GetValue(target);

    public void Set(object target, object? value)
    {
        if (field is null) property!.SetValue(target, value);
        else field.SetValue(target, value);
    }
}

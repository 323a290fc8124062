using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// One value of an object that clips and tween components can move, by its name: position, x, y, place, size, angles, scale,
/// color, alpha, active, or any number of a component such as "Image.FillAmount".
/// </summary>
public sealed class AnimatedValue
{
    private readonly Action<Vector4> write;

    private AnimatedValue(Func<Vector4> read, Action<Vector4> write) => (Read, this.write) = (read, write);

    public Func<Vector4> Read { get; }

    public void Write(Vector4 value) => write(value);

    /// <summary>The value, or null when the object has none of that name.</summary>
    public static AnimatedValue? Find(SceneObject item, string what) => what switch
    {
        "position" => Of3(() => item.LocalPosition, value => item.LocalPosition = value),
        "x" => Of1(() => item.LocalPosition.X, value => item.LocalPosition = item.LocalPosition with { X = value }),
        "y" => Of1(() => item.LocalPosition.Y, value => item.LocalPosition = item.LocalPosition with { Y = value }),
        "angles" => Of3(() => item.LocalAngles, value => item.LocalAngles = value),
        "scale" => Of3(() => item.LocalScale, value => item.LocalScale = value),
        "active" => Of1(() => item.ActiveSelf ? 1 : 0, value => item.SetActive(value > 0.5f)),
        "place" when item.Rect is { } rect => Of2(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value),
        "size" when item.Rect is { } rect => Of2(() => rect.SizeDelta, value => rect.SizeDelta = value),
        "color" when item.Get<Graphic>() is { } graphic =>
            new(graphic.Color.ToVector, value => graphic.Color = new(value.X, value.Y, value.Z, value.W)),
        "alpha" when item.Get<IFades>() is { } fades => Of1(() => fades.Alpha, value => fades.Alpha = value),
        _ => FindMember(item, what),
    };

    private static AnimatedValue? FindMember(SceneObject item, string what)
    {
        var dot = what.IndexOf('.');
        if (dot < 0) return null;
        var component = item.Components.FirstOrDefault(each => what.AsSpan(0, dot).SequenceEqual(each.GetType().Name));
        if (component is null || !MemberTable.Of(component.GetType()).TryGetValue(what[(dot + 1)..], out var member)) return null;
        if (member.Type == typeof(float)) return Of1(() => (float)member.Get(component)!, value => member.Set(component, value));
        if (member.Type == typeof(int))
            return Of1(() => (int)member.Get(component)!, value => member.Set(component, (int)MathF.Round(value)));
        if (member.Type == typeof(bool))
            return Of1(() => (bool)member.Get(component)! ? 1 : 0, value => member.Set(component, value > 0.5f));
        return null;
    }

    private static AnimatedValue Of1(Func<float> read, Action<float> write) => new(() => new Vector4(read()), value => write(value.X));

    private static AnimatedValue Of2(Func<Vector2> read, Action<Vector2> write) =>
        new(() => new Vector4(read(), 0, 0), value => write(new Vector2(value.X, value.Y)));

    private static AnimatedValue Of3(Func<Vector3> read, Action<Vector3> write) =>
        new(() => new Vector4(read(), 0), value => write(new Vector3(value.X, value.Y, value.Z)));
}

using System.Diagnostics.CodeAnalysis;

namespace Brenvale.Engine;

/// <summary>
/// Anything that can be destroyed while others still refer to it. A reference to a destroyed one equals null, and calling
/// its methods does no harm; late answers rely on both.
/// </summary>
[SuppressMessage("Design", "CA1067", Justification = "Equality is identity; only null is widened.")]
public abstract class EngineObject
{
    private int id;

    public virtual string Name { get; set; } = "";

    /// <summary>Unique in the running application.</summary>
    public int Id => id != 0 ? id : id = App.Current.NextId();

    public bool IsDestroyed { get; private protected set; }

    public static bool operator ==(EngineObject? left, EngineObject? right)
    {
        if (ReferenceEquals(left, right)) return true;
        if (left is null) return right!.IsDestroyed;
        return right is null && left.IsDestroyed;
    }

    public static bool operator !=(EngineObject? left, EngineObject? right) => !(left == right);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().Name})";
}

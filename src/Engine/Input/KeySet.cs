namespace Brenvale.Engine;

/// <summary>A set of keys in one number.</summary>
public readonly record struct KeySet(uint Bits)
{
    public bool this[Key key] => (Bits & 1u << (int)key) != 0;

    public KeySet With(Key key, bool isDown = true) => new(isDown ? Bits | 1u << (int)key : Bits & ~(1u << (int)key));
}

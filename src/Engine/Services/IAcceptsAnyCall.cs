namespace Brenvale.Engine;

/// <summary>A stand-in that accepts calls of any name, for classes whose methods return nothing.</summary>
public interface IAcceptsAnyCall
{
    object? Take(string method, object?[] arguments);
}

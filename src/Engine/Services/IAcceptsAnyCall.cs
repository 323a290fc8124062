namespace Brenvale.Engine;

/// <summary>A stand-in that takes every call, whatever its name: for classes that only want to be told things.</summary>
public interface IAcceptsAnyCall
{
    object? Take(string method, object?[] arguments);
}

namespace Brenvale.Engine;

/// <summary>What all kinds of pointer handlers share: each knows how to run one of its kind.</summary>
public interface IPointerHandler<T> where T : class, IPointerHandler<T>
{
    static abstract void Run(T handler, PointerEvent e);
}

namespace Brenvale.Engine;

/// <summary>The base of all pointer handler interfaces.</summary>
public interface IPointerHandler<T> where T : class, IPointerHandler<T>
{
    static abstract void Run(T handler, PointerEvent e);
}

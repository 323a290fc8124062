namespace Brenvale.Game.Framework;

/// <summary>A plain object that an <see cref="ObjectPool{T}"/> keeps for reuse.</summary>
public interface IPoolObj
{
    /// <summary>Runs when the object is handed out.</summary>
    void Init();

    /// <summary>Runs when the object is given back.</summary>
    void Release();
}

namespace Brenvale.Engine;

/// <summary>Is told when frames begin and end, to measure them.</summary>
public interface IFrameObserver
{
    void BeginFrame();

    /// <summary>Called after each <see cref="FramePhase"/>.</summary>
    void EndPhase();

    void EndFrame();
}

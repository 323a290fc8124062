using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A panel that comes back so often that it is hidden instead of destroyed.</summary>
public abstract class CachePanelInterface : Component
{
    /// <summary>Called each time the kept panel is shown again.</summary>
    public abstract void Init();

    /// <summary>Called each time it is hidden.</summary>
    public abstract void Reset();
}

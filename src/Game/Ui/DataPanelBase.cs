using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A panel that is given data when it is shown.</summary>
public abstract class DataPanelBase : Component
{
    /// <summary>Takes the data, right after the panel was made and before it starts.</summary>
    public abstract void Init(object? data);

    /// <summary>Releases what the panel holds, before it is destroyed.</summary>
    public abstract void Reset();
}

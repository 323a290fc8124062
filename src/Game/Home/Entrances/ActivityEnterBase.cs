using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A button in one of the entrance columns of the home screens. It decides for itself whether it is shown.</summary>
public abstract class ActivityEnterBase : Component
{
    /// <summary>Brings the entrance up to date and tells whether it is shown. It opens no screen and sends no request.</summary>
    public abstract bool IsShow();
}

using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The screen with a tab for every running activity.</summary>
public sealed class OverallActivityBar : Component
{
    /// <summary>Shows a panel inside the tab of an activity.</summary>
    [Pending("activity hub")]
    public SceneObject? ShowUiFromActivity(GameState state, OverallActivityType activityType, string path, object? data = null) => null;

    [Pending("activity hub")]
    public void RemoveUiFromActivity(GameState state)
    {
    }
}

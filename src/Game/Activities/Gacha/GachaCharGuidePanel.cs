using Brenvale.Engine;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Holds the gacha guide's place among the pop-ups of my world; it closes by itself.</summary>
public sealed class GachaCharGuidePanel : Component
{
    private const float Seconds = 0.2f;

    protected override void OnStart() => CallLater(() => UIManager.Instance.HideUI(GameState.GachaCharGuidePanel), Seconds);
}

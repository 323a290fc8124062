using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>Opens the guide to the first expedition.</summary>
public sealed class MysteryGuidePanel : Component
{
    public SceneObject Lit = null!;

    protected override void OnStart() => MysteryManager.Instance.StartGuide(Lit, () => HomeUi.Close(GameState.MysteryGuidePanel));
}

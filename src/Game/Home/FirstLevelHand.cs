using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>Points the way to the first level, for a player who left it unfinished.</summary>
public sealed class FirstLevelHand : Component
{
    protected override void OnStart() => Owner.SetActive(PlayerDataManager.Instance.GetLevelCompleteCount() == 0);
}

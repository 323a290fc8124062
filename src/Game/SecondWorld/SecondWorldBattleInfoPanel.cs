using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Shows the score and stars of a second-world level, and starts its clock.</summary>
public sealed class SecondWorldBattleInfoPanel : Component
{
    [Pending("second world")]
    public void InitSecondWorldData(battlePanel bPanel) => (bPanel.Clock.OnTheCountdownTime, bPanel.Clock.canUpdateTime) = (false, true);
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The state of the player's tree.</summary>
public sealed class CivilizationTreeGlobalData
{
    [Pending("civilization tree")]
    public CTreeMainPropertiesType civilizationTreeType;
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>How the player's tree stands.</summary>
[Pending("board and idle activities")]
public sealed class CivilizationTreeGlobalData
{
    public CTreeMainPropertiesType civilizationTreeType;
}

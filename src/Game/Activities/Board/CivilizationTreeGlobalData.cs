using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>How the player's tree stands.</summary>
public sealed class CivilizationTreeGlobalData
{
    [Pending("civilization tree")]
    public CTreeMainPropertiesType civilizationTreeType;
}

using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the player gets to its models.</summary>
public abstract partial class CardTower : IPuzzleGiver
{
    private protected override void OpenFromKit() => ActivityLevelRoutes.OpenBar(Kind);
}

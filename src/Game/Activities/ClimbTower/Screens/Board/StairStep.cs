
namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a player does next on a climb tower's board.</summary>
internal enum StairStep
{
    Play,
    TurnCard,
    MoveUp,
    ComeBackTomorrow,
    Done,
}

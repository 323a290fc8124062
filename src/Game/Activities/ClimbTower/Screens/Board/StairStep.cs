namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What a player does next on the board of a stair event or climb tower.</summary>
internal enum StairStep
{
    Play,
    TurnCard,
    MoveUp,
    ComeBackTomorrow,
    Done,
}

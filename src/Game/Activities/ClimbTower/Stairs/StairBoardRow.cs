namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One reward board, read from its table.</summary>
/// <param name="Levels">The levels that its cards can show.</param>
/// <param name="Rule">Which layout of its tables deals its cards, from 1.</param>
internal sealed record StairBoardRow(int Id, List<int> Levels, int Rule);

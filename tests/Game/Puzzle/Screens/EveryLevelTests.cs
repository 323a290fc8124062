using System.Numerics;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Player;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Every level of the content can be built with the mouse, also by a hand that is a finger's width off.</summary>
public sealed class EveryLevelTests : LevelScreenTest
{
    // A game plays a share of the levels, since its start costs as much as several of them.
    private const int Shares = 3;
    private const float Finger = 40;
    private static readonly Vector2[] Misses = [new(Finger, 0), new(-Finger, 0), new(0, Finger), new(0, -Finger)];

    public static TheoryData<int> AllShares => [.. Enumerable.Range(0, Shares)];

    [Theory]
    [MemberData(nameof(AllShares))]
    public void EveryPieceIsTakenOnItsPlaceAndBesideIt(int share)
    {
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Select(row => (PuzzleName)row.Id).ToList();
        KnowStitching();
        var refused = new List<string>();
        Level.WhileHeld = piece =>
        {
            foreach (var miss in Misses)
            {
                Level.HoldOver(piece, miss);
                if (Play.selectObj == null) refused.Add($"{Play.currentLevel} {piece.Name} {miss}");
            }

            Level.HoldOver(piece);
        };

        foreach (var level in levels.Where((_, index) => index % Shares == share))
        {
            if (Player.GetKitPuzzleStatus(level)) FinishTheOthersOfItsKit(level, levels);
            Leave();
            Level.Start(level, isReplay: true);
            Level.FinishLevel();
            Assert.True(Play.isFinishPuzzle, $"{level} is not finished by its last piece.");
        }

        Assert.Empty(refused);
    }

    private static void FinishTheOthersOfItsKit(PuzzleName board, List<PuzzleName> levels)
    {
        var kit = Player.getLevelDataByID(board)!.Value.kitIndex;
        foreach (var level in levels.Where(level => level != board && Player.getLevelDataByID(level)?.kitIndex == kit))
        {
            Player.SetFinishStatus(level, true);
        }
    }
}

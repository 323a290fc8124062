using System.Numerics;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Every level of the content can be built with the mouse, also by a hand that is a finger's width off.</summary>
public abstract class EveryLevelTests(int share) : LevelScreenTest
{
    // One game plays a share of the levels, at about a third of a second each; classes run side by side.
    private const int Shares = 4;
    private const float Finger = 40;
    private static readonly Vector2[] Misses = [new(Finger, 0), new(-Finger, 0), new(0, Finger), new(0, -Finger)];

    [Fact]
    public void EveryPieceIsTakenOnItsPlaceAndBesideIt()
    {
        var levels = Player.LevelDataDic.Keys.ToList();
        KnowStitching();
        new Brenvale.Game.Progress.GuideDebugOptions().FinishGuides();
        var refused = new List<string>();
        Level.WhileHeld = piece =>
        {
            foreach (var miss in Misses)
            {
                Level.HoldOver(piece, miss);
                if (Play.AimedSlot == null) refused.Add($"{Play.CurrentLevel} {piece.Name} {miss}");
            }

            Level.HoldOver(piece);
        };

        foreach (var level in levels.Where((_, index) => index % Shares == share))
        {
            if (Player.GetKitPuzzleStatus(level)) FinishTheOthersOfItsKit(level, levels);
            LeaveWithoutGoingHome();
            Level.Start(level, new() { IsReplay = true });
            Level.FinishLevel();
            Assert.True(Play.IsFinished, $"{level} is not finished by its last piece.");
        }

        Assert.Empty(refused);
    }

    /// <summary>Loading the home screen between two levels would take as long as playing them.</summary>
    private static void LeaveWithoutGoingHome()
    {
        Play.ExitBattle(goesHome: false);
        UIManager.Instance.HideAllUI();
    }

    private static void FinishTheOthersOfItsKit(PuzzleName board, List<PuzzleName> levels)
    {
        var kit = Player.GetLevelDataById(board)!.Value.KitIndex;
        foreach (var level in levels.Where(level => level != board && Player.GetLevelDataById(level)?.KitIndex == kit))
        {
            Player.SetFinishStatus(level, true);
        }
    }

    public sealed class FirstShare() : EveryLevelTests(0);

    public sealed class SecondShare() : EveryLevelTests(1);

    public sealed class ThirdShare() : EveryLevelTests(2);

    public sealed class FourthShare() : EveryLevelTests(3);
}

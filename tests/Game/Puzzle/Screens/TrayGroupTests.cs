/*
 * Plays a level whose pieces come in two groups, to check how the tray, the view, the sounds and
 * the event log treat the change from one to the other. The constructor opens the level, and tests
 * switch groups by clicking the labels in Tray.Groups. The second group has a piece that stays
 * locked until the first is done.
 */
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>A level whose model is built in two groups.</summary>
public sealed partial class TrayGroupTests : LevelScreenTest
{
    public TrayGroupTests() => Open(PuzzleName.JejuWaterfall);

    [Fact]
    public void ALockedPieceComesLastAndOpensWithItsGroup()
    {
        // Single also asserts that exactly one piece is locked. It is kept in a variable because
        // its state is read again after the first group is done.
        var locked = Tray.Pieces.Single(piece => piece.IsLocked);
        Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
        Assert.Equal(("1", Tray.Current!.Pieces.Count - 1), (locked.Caption.Text, locked.Owner.Index));
        Level.Take(locked);
        Assert.False(Panel.Held.IsHeld);
        Hand.Release();

        Hand.Click(Tray.Groups[0].ComponentLabelBtn.Owner);
        while (Tray.Current!.Left > 0) Level.PlaceNext();

        // All three are read before the second group is chosen: the lock opens as soon as the
        // first group is done, while the level as a whole is not finished.
        Assert.Equal((false, true, false), (locked.IsLocked, Tray.GroupDone.IsActive, Play.IsFinished));
        Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
        Assert.False(Tray.Groups[0].ComponentLabelBtn.Button.Interactable);
    }

    [Fact]
    public void ATipEndsAndTheViewTurnsToTheFrontWhenAnotherGroupIsChosen()
    {
        Own(GoodsType.Tip, 1);
        Hand.Click("tipBtn");
        App.RunUntil(() => Play.Scene!.TipPiece != null);
        Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
        Assert.Null(Play.Scene!.TipPiece);

        // While the model turns, no other group comes.
        Hand.Click("TurnRightBtn");
        Hand.Click(Tray.Groups[0].ComponentLabelBtn.Owner);
        Assert.Same(Tray.Groups[1], Tray.Current);
        Level.Wait(1);
        // Proves that the turn has really happened; otherwise the last assertion would hold even
        // if choosing a group left the view alone.
        Assert.NotEqual(default, Play.CurrentDirect);
        Hand.Click(Tray.Groups[0].ComponentLabelBtn.Owner);
        Assert.Equal(default, Play.CurrentDirect);
    }

    [Fact]
    public void ALevelGoesOnInItsFirstOpenGroup()
    {
        while (Tray.Current!.Left > 0) Level.PlaceNext();
        Open(PuzzleName.JejuWaterfall);

        Assert.Equal(("A", false), (Tray.Current!.Name, Tray.Pieces.Any(piece => piece.IsLocked)));
        Level.FinishLevel();
        Assert.True(Play.IsFinished);
    }

    [Fact]
    public void AFinishedGroupIsHeardAndTheWholeModelLouder()
    {
        var heard = new List<string>();
        App.Get<AudioMixer>().Started.Add(source => heard.Add(source.Clip!.Name));
        Level.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
        // Two groups give only one "stage": the last group completes the model, so "win" is heard
        // in its place.
        Assert.Equal(["stage", "win"], heard.Where(name => name is "stage" or "win"));
    }

    [Fact]
    public void TheEventLogTellsHowLongEachGroupAndTheWholeModelTook()
    {
        const int Break = 60;
        App.Run(Break);
        Level.FinishLevel();
        var times = KitsTest.EventsOf(App).Select(line => FinishedPart().Match(line)).Where(match => match.Success)
            .Select(match => (match.Groups[1].Value, int.Parse(match.Groups[2].Value) >= Break));
        // The break falls into the first group, so 11 and the whole model reach 60 seconds, while
        // 12 starts after it and stays below.
        Assert.Equal([("11", true), ("12", false), ("2", true)], times);
    }

    [Fact]
    public void AnAutomaticRunWalksThroughTheGroups()
    {
        Play.Auto.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
    }

    /// <summary>Its scene, which counts the groups from 11 and is 2 for the model, and its seconds.</summary>
    [GeneratedRegex("brenvale_games_level action=3&.*scene=([0-9]+)&.*time_consume=([0-9]+)")]
    private static partial Regex FinishedPart();
}

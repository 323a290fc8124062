using Brenvale.Engine;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>A level whose model is built in two groups.</summary>
public sealed class TrayGroupTests : LevelScreenTest
{
    public TrayGroupTests() => Open(PuzzleName.JejuWaterfall);

    [Fact]
    public void ALockedPieceComesLastAndOpensWithItsGroup()
    {
        var locked = Tray.Pieces.Single(piece => piece.IsLocked);
        Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
        Assert.Equal(("1", Tray.Current!.Pieces.Count - 1), (locked.Caption.Text, locked.Owner.Index));
        Level.Take(locked);
        Assert.False(Panel.Held.IsHeld);
        Hand.Release();

        Hand.Click(Tray.Groups[0].ComponentLabelBtn.Owner);
        while (Tray.Current!.Left > 0) Level.PlaceNext();

        Assert.Equal((false, true, false), (locked.IsLocked, Tray.GroupDone.IsActive, Play.IsFinished));
        Hand.Click(Tray.Groups[1].ComponentLabelBtn.Owner);
        Assert.False(Tray.Groups[0].ComponentLabelBtn.Button.Interactable);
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
        Assert.Equal(["stage", "win"], heard.Where(name => name is "stage" or "win"));
    }

    [Fact]
    public void AnAutomaticRunWalksThroughTheGroups()
    {
        Play.Auto.FinishLevel();
        WaitFor(GameState.puzzleResultPanel);
    }
}

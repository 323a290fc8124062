/*
 * Checks how GameApp.State changes scenes and when the loading panel covers the change. The
 * constructor raises DataLoaded, which sets off the way into the LevelWindmill scene, and
 * FinishWorld runs frames until that scene is active; the tests call it before asking for another
 * state. From there they move on and watch the active scene, the panel and what the painter draws.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Framework;

public sealed class GameStateTests : IDisposable
{
    private readonly TestGame game = new();

    public GameStateTests() => PlayerDataManager.Instance.DataLoaded.Raise();

    private static bool IsLoading => UIManager.Instance.IsOpenPanel(GameState.Loading);

    public void Dispose() => game.Dispose();

    /// <param name="keepsPictures">The trip is short, so what was read before is not read again at its end.</param>
    [Theory]
    [InlineData(StateName.CouplecardState, "Couplecard", false)]
    [InlineData(StateName.CharactorShowState, "LevelCharactorShow", true)]
    [InlineData(StateName.GetCharactorState, "GetCharactor", true)]
    [InlineData(StateName.PetHomeState, "PetHome", true)]
    [InlineData(StateName.PetShowState, "PetShow", false)]
    [InlineData(StateName.GetPetState, "GetPet", false)]
    [InlineData(StateName.SmallHouseState, "SmallHouse", false)]
    public void AStateOpensItsSceneAndThePlayerComesBack(StateName state, string scene, bool keepsPictures)
    {
        FinishWorld();
        GameApp.State.ActiveState(state);
        game.App.Frames(4);
        Assert.Equal(scene, game.App.Get<Scenes>().Active);
        Assert.False(IsLoading);
        // Held to be compared by reference after the way back: the same object means the pictures
        // stayed loaded, another one that they were read again.
        var pictures = LoadPictures();

        GameApp.State.ActiveState(StateName.SelectLevelState);
        FinishWorld();
        Assert.False(IsLoading);
        Assert.Equal(keepsPictures, ReferenceEquals(pictures, LoadPictures()));
        Assert.Empty(game.Errors);
    }

    /// <summary>On the way home from the pets no loading panel covers the empty scene.</summary>
    [Fact]
    public void ASceneStaysInSightUntilTheNextOneIsWhole()
    {
        var (painter, scenes) = (Painter.Current, game.App.Get<Scenes>());
        FinishWorld();
        GameApp.State.ActiveState(StateName.PetHomeState);
        game.App.RunUntil(() => scenes.Active == "PetHome");
        // From here on incomplete frames are skipped, so the next line waits until PetHome has
        // been drawn whole and is what the player sees.
        painter.SkipsIncompleteFrames = true;
        game.App.RunUntil(() => !painter.IsIncomplete);

        UIManager.Instance.HideAllUI();
        GameApp.State.ActiveState(StateName.SelectLevelState);
        // Goes frame by frame until the world's panel shows. Each time, either the frame is
        // incomplete and therefore not shown, or PetHome is still active.
        for (game.App.Frames(); !UIManager.Instance.IsShown(GameState.FunctionEnterPanel); game.App.Frames())
            Assert.True(painter.IsIncomplete || scenes.Active == "PetHome", $"{scenes.Active} is seen.");
        Assert.Equal("LevelWindmill", scenes.Active);
        Assert.NotEqual(0, Camera.Main!.Mask & Layers.Mask("PuzzleShow"));
    }

    [Fact]
    public void TheLoadingPanelStaysWhereSomebodyElseTakesItAway()
    {
        Assert.True(IsLoading);
        FinishWorld();
        Assert.False(IsLoading);

        GameApp.State.ActiveState(StateName.PetHomeState);
        game.App.Frames(4);
        GameApp.State.ActiveState(StateName.CharactorShowState);
        // Stops at whichever comes first. Had the panel closed before the character scene was
        // entered, the assertion below would fail.
        game.App.RunUntil(() => CharacterShowManager.Instance.IsEnterScene || !IsLoading);
        Assert.True(CharacterShowManager.Instance.IsEnterScene);
        game.App.RunUntil(() => !IsLoading);
    }

    private static object? LoadPictures() => ResourcesManager.LoadImmediately<Sprite>(IconManager.Instance.IconFilePath, isMulti: true);

    private void FinishWorld()
    {
        game.App.RunUntil(() => game.App.Get<Scenes>().Active == "LevelWindmill");
        game.App.Frames(4);
    }
}

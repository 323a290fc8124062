/*
 * Plays films through CGVideoManager and follows them from preparation to the end, a skip, a close
 * or an error. Play passes callbacks that write a word each into told, so the tests compare the
 * order of events as a list. Frames and Run move the stage's clock, and the open panels show
 * whether the film has cleaned up after itself. One test goes round the manager and gives the film
 * files straight to a FilmPlayer.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class FilmTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly List<string> told = [];

    private static CGVideoManager Films => CGVideoManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AFilmComesUpFromUnderTheLoadingPanelAndClosesAtItsEnd()
    {
        Play(CGVideoType.Gacha);
        stage.App.Frames(2);
        Assert.Equal(["prepared"], told);
        Assert.False(stage.Panels.IsOpenPanel(GameState.Loading));
        Assert.NotNull(stage.Panels.GetObjByGameState(GameState.CGVideoPanel)!.FindDeep("rawImage")!.Get<RawImage>()!.Texture);

        stage.App.Run(5.2f);
        // A film that runs out hands its player to the end callback, while one that is closed or
        // missing hands over null and is told as "end".
        Assert.Equal(["prepared", "end with player"], told);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void AFilmOnTheDeviceStartsWithoutTheLoadingPanel()
    {
        // These settings must be in place before Play, since they decide how the film is loaded.
        stage.App.Get<Painter>();
        stage.App.Get<AssetStore>().IsShown = true;
        stage.App.Get<Lockstep>().IsOn = false;
        Play(CGVideoType.Gacha);
        // It waits for the first callback, not for a fixed number of frames, and checks after each
        // frame that the loading panel has stayed away.
        while (told.Count == 0)
        {
            stage.App.Frames();
            Assert.False(stage.Panels.IsOpenPanel(GameState.Loading));
        }

        Assert.Equal(1, stage.Panels.GetObjByGameState(GameState.CGVideoPanel)!.Get<PanelGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AFilmIsHeardUnlessMusicIsOff(int musicSwitch)
    {
        stage.App.Get<Settings>().Set("soundIsOpen", musicSwitch);
        Play(CGVideoType.Gacha);
        stage.App.Frames(2);
        var source = stage.Panels.GetObjByGameState(GameState.CGVideoPanel)!.FindDeep("rawImage")!.Get<AudioSource>();
        // The pattern is false for a missing source as well as for a silent one, so either will do
        // when music is off.
        Assert.Equal(musicSwitch == 1, source is { IsPlaying: true });
    }

    /// <param name="isLowered">Whether the film's middle lies below that of the window, which is too wide to show all of it.</param>
    [Theory]
    [InlineData(720, 1280, false)]
    [InlineData(720, 1560, false)]
    [InlineData(1536, 2048, true)]
    public void AFilmFillsTheWholeWidthAndHeight(int width, int height, bool isLowered)
    {
        stage.App.Screen.Resize(width, height);
        Play(CGVideoType.Gacha);
        stage.App.Frames(2);
        var picture = stage.Panels.GetObjByGameState(GameState.CGVideoPanel)!.FindDeep("rawImage")!.Rect!.ScreenArea;
        // Y grows upwards, so a lowered picture has the smaller Y. It must differ by more than one
        // pixel, which keeps rounding from counting as lowered.
        Assert.Equal(isLowered, picture.Centre.Y < (height / 2f) - 1);
        // The width is measured against the screen's column, not the window, because a wide window
        // is not filled from side to side.
        Assert.True(picture.Width >= stage.App.Screen.ColumnWidth - 1 && picture.Height >= height - 1, $"{picture}");
    }

    [Fact]
    public void EveryFilmDecodesToItsLastFrame()
    {
        stage.App.Get<Painter>();
        stage.App.Get<AssetStore>().IsShown = true;
        var recipes = Directory.GetFiles(Path.Combine(TestContent.Folder, "../../content/films"), "*.xml");
        // The recipe's file name serves twice: in lower case it names the bundle, and as it stands
        // the film inside.
        foreach (var name in recipes.Select(recipe => Path.GetFileNameWithoutExtension(recipe)))
        {
            var player = new SceneObject(name).Add<FilmPlayer>();
            player.Ended.Add(_ => told.Add(name));
            // Problems go into the same list as ends, so a failed film shows its message when the
            // list is compared.
            player.Failed.Add((_, problem) => told.Add(problem));
            player.Clip = Bundle.Open(Path.Combine(TestContent.Folder, "bundles", name.ToLowerInvariant()))!.Load<Film>(name);
            stage.App.Frames(2);
            // A copy is needed, because a player that draws later frames into the same array would
            // otherwise be compared with itself.
            var first = player.Picture!.Pixels!.ToArray();
            stage.App.Run(2);
            Assert.False(first.AsSpan().SequenceEqual(player.Picture.Pixels), $"{name} stands still.");
            stage.App.RunUntil(() => told.Count > 0, seconds: 60);
            Assert.Equal([name], told);
            // The list is shared by all rounds, and an old entry would end the next wait at once.
            told.Clear();
        }
    }

    [Fact]
    public void AMissingFilmIsOverAtOnce()
    {
        // There is no film for this language. The end is told before a single frame has run, so
        // callers cannot count on a delay.
        Films.PlayCGVideo(CGVideoType.Gacha, LanguageType.Thai, playEndCallBack: player => told.Add(player is null ? "end" : "player"));
        Assert.Equal(["end"], told);
        stage.App.Frames(3);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void ADamagedFilmEndsWithAnErrorAndLeavesNothingBehind()
    {
        Play(CGVideoType.Gacha);
        var player = stage.Panels.GetObjByGameState(GameState.CGVideoPanel)!.GetBelow<FilmPlayer>()!;
        // The clip is swapped before the first frame. Three bytes are no film, so the error comes
        // without "prepared" before it.
        player.Clip = new Film([1, 2, 3]);
        stage.App.Frames(3);
        Assert.Equal(["error"], told);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void ThePlayerMaySkipAFilmUnlessItSaysOtherwise()
    {
        Films.SkipBtnEnable = false;
        Play(CGVideoType.Gacha);
        stage.App.Frames(3);
        Assert.False(stage.Hand.Sight.CanTouch("PortraitSkipBtn"));
        // The ban holds for one film. SkipBtnEnable is not set again, yet this second film can be
        // skipped.
        Play(CGVideoType.Arena);
        stage.App.Frames(3);
        stage.Hand.Click("PortraitSkipBtn");
        // Both films write into the list, so just the last entry is compared.
        Assert.Equal("skipped", told[^1]);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void TheBackKeySkipsAFilmToo()
    {
        Play(CGVideoType.Arena);
        stage.App.Frames(3);
        stage.Hand.Key(Key.Back);
        Assert.Equal(["prepared", "skipped"], told);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void InThePlaceOfAnAdAFilmCanBeClosedAfterTenSeconds()
    {
        Films.SkipBtnEnable = false;
        Play(CGVideoType.Gacha, CGVideoShowType.Ad);
        stage.App.Frames(3);
        // The seconds are raised by hand. Nine of them count the text down from 9 to 1 with the
        // close button still out of reach, and the tenth sets it free.
        for (var i = 9; i > 0; i--)
        {
            TimeManager.OnSecondsChange.Raise(default);
            Assert.Equal($"{i}", stage.Read(GameState.CGVideoPanel, "TimeDownText"));
        }

        Assert.False(stage.Hand.Sight.CanTouch("CloseBtnObj"));
        TimeManager.OnSecondsChange.Raise(default);
        stage.Hand.Click("CloseBtnObj");
        Assert.Equal(["prepared", "end"], told);
        // Closing must take the panel's handler off the clock, or it would go on counting for a
        // closed panel.
        Assert.False(TimeManager.OnSecondsChange.HasListeners);
    }

    [Fact]
    public void AFilmThatIsShorterThanAnAdCanBeClosedAtItsEnd()
    {
        Films.SkipBtnEnable = false;
        Play(CGVideoType.Gacha, CGVideoShowType.Ad);
        // The film is over by now, long before ten seconds. The countdown gives way to the close
        // button, and the end is told when that is clicked.
        stage.App.Run(5.5f);
        Assert.False(stage.Hand.Sight.CanTouch("TimeDownObj"));
        stage.Hand.Click("CloseBtnObj");
        Assert.Equal(["prepared", "end"], told);
    }

    private void Play(CGVideoType film, CGVideoShowType showType = CGVideoShowType.Normal) => Films.PlayCGVideo(
        film,
        skipBtnCallBack: () => told.Add("skipped"),
        prepareCompletedCallBack: _ => told.Add("prepared"),
        playEndCallBack: player => told.Add(player is null ? "end" : "end with player"),
        errorReceivedCallBack: (_, _) => told.Add("error"),
        showType: showType);
}

/*
 * Checks SoundManager: background music with its stack of earlier tracks, saved switches, ads,
 * volume and effects. Make builds a manager with one source for music and one for effects, and the
 * tests let time pass in the App to see what is playing and from which position. The switches live
 * in Settings and are read by a new manager, so a test that starts with sound off sets them before
 * Make.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Tests.Framework;

public sealed class SoundTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void ATrackThatWasPutAsideComesBack()
    {
        var sound = Make();
        sound.PlaySoundBg("bg5");
        // The name is given in capitals, but the clip is found as bg12.
        sound.PushCurrentSoundAndPlay("BG12");
        // This name brings no new clip, so bg12 plays on, but it is still put on the stack. That
        // is why two pops are needed to reach bg5.
        sound.PushCurrentSoundAndPlay("other");
        Assert.Equal(("bg12", true), (Music(sound).Clip!.Name, Music(sound).IsPlaying));
        sound.PopPreSound();
        sound.PopPreSound();
        Assert.Equal("bg5", Music(sound).Clip!.Name);

        sound.PauseSoundBg(false);
        // Asking for the track that is already set doesn't end the pause.
        sound.PlaySoundBg("bg5");
        Assert.False(Music(sound).IsPlaying);
    }

    [Fact]
    public void MusicThatIsOffIsReadyWhenThePlayerWantsIt()
    {
        app.Get<Settings>().Set("soundIsOpen", 0);
        var sound = Make();
        sound.PlaySoundBg("bg5");
        // The clip is loaded but silent, so turning sound on can start it at once.
        Assert.Equal((true, false, ""), (sound.IsSoundHaveValue(), Music(sound).IsPlaying, sound.SoundBg));
        sound.SetSoundStatus(true);
        Assert.True(Music(sound).IsPlaying);
        Assert.Equal(1, app.Get<Settings>().GetInt("soundIsOpen"));
    }

    [Fact]
    public void AnAdSilencesTheMusicEvenOneThatComesMeanwhile()
    {
        var sound = Make();
        AdsMgr.Instance.InterstitialAdShowState.Raise(true);
        // The track chosen during the ad is held back and starts when the ad is over.
        sound.PlaySoundBg("bg5");
        Assert.False(Music(sound).IsPlaying);
        AdsMgr.Instance.InterstitialAdShowState.Raise(false);
        Assert.True(Music(sound).IsPlaying);
        sound.Owner.DestroyNow();
        // The manager has to take its listener back when destroyed, as AdsMgr lives on without it.
        Assert.False(AdsMgr.Instance.InterstitialAdShowState.HasListeners);
    }

    [Fact]
    public void SoundsThatAreOffAreNotEvenLoaded()
    {
        var sound = Make();
        sound.PlaySoundEffect("pin", 0.62f);
        Assert.Equal(("pin", 0.62f, true), (sound.SoundEffect!.Clip!.Name, sound.SoundEffect.Volume, sound.SoundEffect.IsPlaying));
        sound.SetSoundEffectStatus(false);
        sound.PlaySoundEffect("missing", 1);
        Assert.NotNull(sound.SoundEffect.Clip);

        // A second manager reads the saved switch, so it doesn't even load a sound that exists.
        var next = Make();
        next.PlaySoundEffect("pin", 1);
        Assert.Null(next.SoundEffect!.Clip);
    }

    [Fact]
    public void MusicGoesOnWhenItIsTurnedOnTwice()
    {
        var sound = Make();
        sound.PlaySoundBg("bg5");
        app.Run(1);
        sound.ResumeSoundBg();
        // This makes 0.1 seconds more than the whole track. Had resuming started it anew after the
        // first second, it would still be playing.
        app.Run((float)Music(sound).Clip!.Length - 0.9f);
        Assert.False(Music(sound).IsPlaying);
    }

    [Fact]
    public void AButtonIsHeardTogetherWithWhatItOpens()
    {
        var sound = Make();
        new SceneObject("Canvas").Add<Canvas>();
        var button = new SceneObject("Button", app.World.Find("Canvas")).Add<Button>();
        button.Sound = "tap";
        button.Clicked.Add(() => sound.PlaySound("notice"));
        button.Owner.Add<Image>();
        new Hand(app).Click("Button");
        var heard = sound.Owner.Children.Select(child => child.Get<AudioSource>()!);
        // Each sound has a source of its own under the manager, so the second doesn't cut off the
        // first.
        Assert.Equal([("tap", true), ("notice", true)], heard.Select(source => (source.Clip!.Name, source.IsPlaying)));
    }

    [Fact]
    public void ATrackGoesOnWhereItWasLeft()
    {
        var sound = Make();
        sound.PlaySoundBg("bg5");
        app.Run(5);
        sound.PlaySoundBg("bg12");
        app.Run(3);
        Assert.Equal(3, Music(sound).Position, 0.2);
        // The track was left at 5 and plays 1 second more. The 10 seconds of silence don't count,
        // so it resumes at 6.
        sound.PlaySoundBg("bg5");
        app.Run(1);
        sound.StopSoundBg();
        app.Run(10);
        sound.ResumeSoundBg();
        Assert.Equal((6, true), (Math.Round(Music(sound).Position), Music(sound).IsPlaying));
    }

    [Fact]
    public void TheMusicMakesRoomForAFanfareButNotForAClick()
    {
        var sound = Make();
        sound.PlaySoundBg("bg5");
        sound.PlaySound("tap");
        Assert.Equal(1, Music(sound).Volume);
        sound.PlaySound("win");
        Assert.Equal(0.25f, Music(sound).Volume);
        app.Run(1);
        Assert.Equal(0.25f, Music(sound).Volume);

        // A shorter tune over it doesn't bring the music back early.
        sound.PlaySound("lose");
        app.Run(1.2f);
        Assert.Equal(0.25f, Music(sound).Volume);
        // 1 and 1.2 seconds have passed since the fanfare began, so taking off 2.2 lands on its
        // end, when the volume returns.
        app.Run((float)Resources.Load<AudioClip>("Sound/Effect/win")!.Length - 2.2f);
        Assert.Equal(1, Music(sound).Volume);
    }

    [Fact]
    public void ASeriesOfASoundIsNeverTheSameTwiceInARow()
    {
        var sound = Make();
        var heard = new List<string>();
        app.Get<AudioMixer>().Started.Add(source => heard.Add(source.Clip!.Name));
        for (var i = 0; i < 10; i++) sound.PlaySound("pick");
        // Zipping the list with itself shifted by one compares each sound with the next.
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));

        heard.Clear();
        // Index 0 is pin itself, 1 is pin2 and 4 is pin5; 5 starts over with pin.
        for (var i = 0; i < 6; i++) sound.PlaySoundEffect("pin", 1, i);
        Assert.Equal(["pin", "pin2", "pin3", "pin4", "pin5", "pin"], heard);
    }

    [Fact]
    public void AGameWithTheMusicOfThePlaceBeforeDoesNotStartItAgain()
    {
        var sound = Make();
        sound.StopSoundBg();
        sound.PlaySoundBg("bg5");
        app.Run(3);
        // The same track is put aside and asked for, so it plays on at 3 seconds.
        sound.PushCurrentSoundAndPlay("bg5");
        Assert.Equal((3, true), (Math.Round(Music(sound).Position), Music(sound).IsPlaying));
        sound.PopPreSound();
        Assert.Equal("bg5", Music(sound).Clip!.Name);
    }

    private static AudioSource Music(SoundManager sound) => sound.MusicBg!;

    /// <summary>
    /// Music and effects sit outside the manager's object, so its children are just the sources it
    /// makes for PlaySound.
    /// </summary>
    private static SoundManager Make()
    {
        var sound = new SceneObject("Sound").Add<SoundManager>();
        sound.MusicBg = new SceneObject("Music").Add<AudioSource>();
        sound.SoundEffect = new SceneObject("Effects").Add<AudioSource>();
        return sound;
    }
}

using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Shell;

/// <summary>Plays the music, one track at a time, and short sounds over it. The player can switch off either.</summary>
public sealed class SoundManager : Component
{
    private const string MusicSwitch = "soundIsOpen";
    private const string EffectSwitch = "soundEffectIsOpen";

    // From this length on, a sound is a tune of its own.
    private const float TuneSeconds = 1.9f;
    private const float VolumeBehindTune = 0.25f;
    private const float ReturnSeconds = 0.8f;

    // The end of a tune's reverb can't be heard any more.
    private const float SilentSeconds = 0.6f;

    /// <summary>The folder of the sound effects, also of those that controls name.</summary>
    public const string EffectFolder = "Sound/Effect/";

    private readonly Stack<string> soundPlayerName = new();
    private readonly Dictionary<string, AudioSource> sources = [];
    private readonly Dictionary<string, int> turns = [];
    private readonly Dictionary<string, double> positions = [];
    private SoundState state = SoundState.STOP;
    private bool OnInterstitialAdShowing;
    private float tuneEnd;

    public AudioSource? MusicBg;
    public AudioSource? SoundEffect;

    /// <summary>The player's switch for the music.</summary>
    [NotStored]
    public bool SoundOn { get; private set; }

    /// <summary>The player's switch for short sounds.</summary>
    [NotStored]
    public bool SoundEffectOn { get; private set; }

    /// <summary>The track that was asked for last.</summary>
    public string SoundBg { get; private set; } = "";

    /// <summary>Plays a sound of the game's own; it cuts off the one before.</summary>
    /// <param name="turn">Which of its variants is heard; after the last one comes the first again.</param>
    public void PlaySoundEffect(string soundName, float volume, int turn = 0)
    {
        if (SoundEffect != null && SoundEffectOn) Play(SoundEffect, SoundVariants.Load(soundName, turn), volume);
    }

    /// <summary>
    /// Plays a sound together with those that are heard: a tap, the panel it opens and the goods that fly in often come in one frame.
    /// The same sound starts over, with its next variant.
    /// </summary>
    public void PlaySound(string soundName, float volume = 1)
    {
        if (!SoundEffectOn || soundName == "") return;
        if (!sources.TryGetValue(soundName, out var source))
            sources[soundName] = source = new SceneObject(soundName, Owner).Add<AudioSource>();
        var turn = turns.GetValueOrDefault(soundName);
        turns[soundName] = turn + 1;
        Play(source, SoundVariants.Load(soundName, turn), volume);
    }

    /// <summary>
    /// Turns to another track, which goes on where it was left; otherwise short visits would always hear its first bars. The same one
    /// goes on as it is, paused or not.
    /// </summary>
    public void PlaySoundBg(string soundName)
    {
        if (soundName == SoundBg) return;
        Log.Info("PlaySoundBg111==========>>>>" + soundName);
        ReleaseAudio();
        (SoundBg, state) = (soundName, SoundState.PLAY);
        if (MusicBg != null && soundName != "")
            BrenAssetBundleManager.GetCachedAsset<AudioClip>(soundName.ToLowerInvariant(), clip => TakeTrack(soundName, clip));
    }

    /// <summary>Reads a track in the background that will be played soon.</summary>
    public void PrepareSoundBg(string soundName)
    {
        if (MusicBg == null || soundName == "" || soundName == SoundBg) return;
        AssetBundleManager.Instance.ReadAhead(BundleNames.Normalize(soundName));
    }

    /// <param name="force">Pauses even what the player has switched off.</param>
    public void PauseSoundBg(bool force)
    {
        if (MusicBg == null || !(force || SoundOn)) return;
        state = SoundState.PAUSE;
        MusicBg.Pause();
    }

    public void ResumeSoundBg()
    {
        if (MusicBg == null || !SoundOn) return;
        state = SoundState.PLAY;
        // Music that plays already must not start over.
        if (!MusicBg.IsPlaying) MusicBg.Play();
    }

    /// <summary>Silences the track, as for a film; resumed, it goes on where it was.</summary>
    public void StopSoundBg()
    {
        state = SoundState.STOP;
        if (IsSoundHaveValue()) MusicBg!.Pause();
    }

    /// <summary>Releases the track.</summary>
    public void ReleaseAudio()
    {
        if (!IsSoundHaveValue()) return;
        StopSoundBg();
        positions[MusicBg!.Clip!.Name] = MusicBg.Position;
        MusicBg.Clip = null;
    }

    public void SetSoundStatus(bool on)
    {
        SoundOn = on;
        App.Current.Get<Settings>().Set(MusicSwitch, on ? 1 : 0);
        if (on) ResumeSoundBg();
        else PauseSoundBg(true);
    }

    public void SetSoundEffectStatus(bool on)
    {
        SoundEffectOn = on;
        App.Current.Get<Settings>().Set(EffectSwitch, on ? 1 : 0);
    }

    public bool IsSoundHaveValue() => MusicBg.OrNone()?.Clip != null;

    /// <summary>Suspends the track, to resume it later.</summary>
    public void PushCurrentSound()
    {
        if (!IsSoundHaveValue()) return;
        soundPlayerName.Push(MusicBg!.Clip!.Name);
        ReleaseAudio();
    }

    /// <summary>Suspends the track for another one, unless one is suspended already.</summary>
    public void PushCurrentSoundAndPlay(string soundName)
    {
        if (soundPlayerName.Count > 0 || soundName == SoundBg) return;
        PushCurrentSound();
        PlaySoundBg(soundName);
    }

    /// <summary>Resumes the suspended track.</summary>
    public void PopPreSound()
    {
        if (soundPlayerName.TryPop(out var soundName) && soundName != "") PlaySoundBg(soundName);
    }

    protected override void OnCreated()
    {
        var settings = App.Current.Get<Settings>();
        SoundOn = settings.GetInt(MusicSwitch, 1) == 1;
        SoundEffectOn = settings.GetInt(EffectSwitch, 1) == 1;
        AdsMgr.Instance.InterstitialAdShowState.Add(OnInterstitialAdShowStateBG);
        App.Current.Get<ControlSounds>().Wanted.Add(PlayControlSound);
    }

    protected override void OnDestroyed()
    {
        AdsMgr.Instance.InterstitialAdShowState.Remove(OnInterstitialAdShowStateBG);
        App.Current.Get<ControlSounds>().Wanted.Remove(PlayControlSound);
    }

    /// <summary>A stale load must not replace the track that was requested after it.</summary>
    private void TakeTrack(string soundName, AudioClip? clip)
    {
        if (MusicBg == null || SoundBg != soundName) return;
        if (clip != null)
        {
            MusicBg.Clip = clip;
            MusicBg.Position = positions.GetValueOrDefault(clip.Name);
            if (SoundOn && state == SoundState.PLAY) MusicBg.Play();
        }

        if (OnInterstitialAdShowing) PauseSoundBg(false);

        // The next request loads the track again, since music may be switched on by then.
        if (!SoundOn) SoundBg = "";
    }

    private void OnInterstitialAdShowStateBG(bool showing)
    {
        OnInterstitialAdShowing = showing;
        if (showing) PauseSoundBg(false);
        else ResumeSoundBg();
    }

    private void PlayControlSound(string soundName) => PlaySound(soundName);

    private void Play(AudioSource source, AudioClip? clip, float volume)
    {
        source.Stop();
        source.Clip = clip;
        source.Volume = volume;
        source.Play();
        if (clip != null && clip.Length > TuneSeconds) MakeRoom((float)clip.Length);
    }

    /// <summary>Lowers the music for a tune, which may be in another key and metre, until the last one is over.</summary>
    private void MakeRoom(float seconds)
    {
        if (MusicBg == null) return;
        var now = App.Current.Clock.RealTime;
        tuneEnd = Math.Max(tuneEnd, now + seconds - SilentSeconds);
        Animate.Kill(MusicBg);
        MusicBg.Volume = VolumeBehindTune;
        Animate.Float(MusicBg, () => MusicBg.Volume, volume => MusicBg.Volume = volume, 1, ReturnSeconds)
            .Delay(tuneEnd - ReturnSeconds - now).Unscaled();
    }
}

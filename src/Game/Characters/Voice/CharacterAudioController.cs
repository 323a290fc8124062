/*
 * Gives a model its voice and a mouth that follows the sound. Two signals shared by the models
 * drive it: Started leads to Play, which picks a clip and schedules it, and Stopped leads to Stop.
 * While isSpeaking is set, OnFrame measures the output, smooths it and scales the mouth. The flag
 * isn't cleared at the end of a clip but only by Stop, so a silent source simply lets the mouth
 * close.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>
/// Plays a model's voice when a <see cref="CharacterAudioStateTrigger"/> asks for it, and moves the mouth with its loudness.
/// </summary>
public sealed class CharacterAudioController : Component
{
    private const int SampleCount = 128;
    private const float SmoothSeconds = 0.05f;

    private static readonly GameState[] VoiceScreens =
    [
        GameState.MyWorld, GameState.OtherPlayerWorldPanel, GameState.CharacterDetailsPanel, GameState.FunctionEnterPanel,
        GameState.puzzleResultPanel, GameState.AchievementPanel, GameState.CharactorGetAnimationPanel, GameState.CharactorGetTipsPanel,
        GameState.CivilizationTreePanel,
    ];

    /// <summary>The one beside this component, unless set.</summary>
    public AudioSource? AudioSource;

    /// <summary>The mouth, which grows taller as it opens.</summary>
    public SceneObject? BlendShapeProxy;

    /// <summary>How much taller the mouth is at full loudness, in percent.</summary>
    public float BlendShapeMaxWeight = 100;

    /// <summary>Below this the mouth stays shut.</summary>
    public float Threshold = 0.1f;
    public List<CharacterAudioData> AudioSourceDataList = [];

    private readonly float[] samples = new float[SampleCount];
    /// <summary>
    /// Factor of the clip being played; the measured average is multiplied by it before Threshold
    /// is applied.
    /// </summary>
    private float power;
    private float velocity;
    private float currentVolume;
    private bool isSpeaking;

    internal static bool IsVoiceScreen => VoiceScreens.Contains(UIManager.Instance.GetCurrentState());

    public void Play(CharacterAudioEventData wanted)
    {
        // A request that fails here is dropped, not kept for later. The screen is checked only at
        // this moment, not while the voice goes on.
        if (!Owner.IsActive || !CharacterModel.IsSoundOn || !IsVoiceScreen) return;

        // English stands in only if the current language has no entry at all. An entry that lacks
        // the wanted id gives no voice.
        var clips = ClipsOf(LanguageManager.Instance.CurrentLanguageType) ?? ClipsOf(LanguageType.English);
        if (clips?.AudioConfigList.Find(clip => clip.Id == wanted.AudioId) is not { } voice) return;

        if (BlendShapeProxy == null || AudioSource == null)
        {
            Log.Error(BlendShapeProxy == null ? "blendShapeProxy is null" : "audioSource is null");
            return;
        }

        (AudioSource.Clip, power, isSpeaking) = (voice.AudioClip, voice.Power, true);
        AudioSource.PlayLater(Math.Max(wanted.DelayTime, 0));
    }

    public void Stop()
    {
        (isSpeaking, currentVolume, velocity) = (false, 0, 0);
        AudioSource.OrNone()?.Stop();
        OpenMouth(0);
    }

    public float GetAveragedVolume()
    {
        // Absolute values are summed because a wave swings around zero: 0.5 and -0.5 would
        // otherwise cancel out to silence.
        AudioSource.OrNone()?.GetOutput(samples);
        var sum = 0f;
        foreach (var sample in samples) sum += MathF.Abs(sample);
        return sum / SampleCount;
    }

    // The animator greets as soon as the model is activated, which is before OnStart.
    protected override void OnCreated()
    {
        if (AudioSource == null) AudioSource = Owner.Get<AudioSource>();
        AudioSource.OrNone()?.PlaysOnWake = false;
        this.Listen(CharacterAudioStateTrigger.Started, Play);
        this.Listen(CharacterAudioStateTrigger.Stopped, Stop);
    }

    /// <summary>
    /// Also shuts the mouth, which would otherwise keep the height of the last frame.
    /// </summary>
    protected override void OnDisabled() => Stop();

    protected override void OnFrame()
    {
        if (!isSpeaking) return;

        // With power 30, an average of 0.002 gives 0.06, which is below a Threshold of 0.1 and
        // counts as 0, while 0.02 gives 0.6 and is smoothed towards as it is.
        var loudness = GetAveragedVolume() * power;
        currentVolume =
            Smooth.Damp(currentVolume, loudness < Threshold ? 0 : loudness, ref velocity, SmoothSeconds, App.Current.Clock.FrameTime);
        OpenMouth(Math.Clamp(currentVolume, 0, 1));
    }

    private CharacterAudioData? ClipsOf(LanguageType language) => AudioSourceDataList.Find(clips => clips.LanguageType == language);

    /// <summary>
    /// A part of 0.6 at a weight of 100 makes the height 1.6; 0 brings it back to 1. Width and
    /// depth are set to 1 each time.
    /// </summary>
    private void OpenMouth(float part) => BlendShapeProxy.OrNone()?.LocalScale = new Vector3(1, 1 + part * BlendShapeMaxWeight / 100, 1);
}

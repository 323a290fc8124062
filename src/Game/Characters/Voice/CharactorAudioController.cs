/*
 * Speaks a model's clips and opens its mouth by their loudness, until Clear shuts it down. The
 * trigger's Started signal calls OnAudioPlayHandler, which checks whether the model may be heard,
 * finds the clip by language and id, and starts it after its delay. OnFrame then turns the
 * source's output into a mouth height on each frame. Stopped, disabling and Clear all end in
 * OnAudioStopHandler, which resets the smoothing so that the next voice starts from a shut mouth.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>
/// Plays a model's voice when a <see cref="CharactorAudioStateTriger"/> asks for it, and moves the mouth with its loudness.
/// </summary>
public sealed class CharactorAudioController : Component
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
    public AudioSource? audioSource;

    /// <summary>The mouth, which grows taller as it opens.</summary>
    public SceneObject? blendShapeProxy;

    /// <summary>How much taller the mouth is at full loudness, in percent.</summary>
    public float blendShapeMaxWeigth = 100;

    /// <summary>Below this the mouth stays shut.</summary>
    public float Threshold = 0.1f;
    public List<CharactorAudioData> audioSourceDataList = [];

    private readonly float[] samples = new float[SampleCount];
    private float power;
    /// <summary>
    /// Smooth.Damp's own state between frames; it has to be reset together with currentVolume, or
    /// the next voice would start with leftover speed.
    /// </summary>
    private float velocity;
    private float currentVolume;
    private bool isSpeaking;
    /// <summary>
    /// Set by Clear and not reset here, unlike isSpeaking, so a closed model ignores later requests
    /// even when it is active.
    /// </summary>
    private bool isClose;

    internal static bool IsVoiceScreen => VoiceScreens.Contains(UIManager.Instance.GetCurrentState());

    public void OnAudioPlayHandler(CharactorAudioEventData wanted)
    {
        if (isClose || !Owner.IsActive || !CharacterModel.IsSoundOn || !IsVoiceScreen) return;

        var clips = ClipsOf(LanguageManager.Instance.currentLanguageType) ?? ClipsOf(LanguageType.English);
        // Covers both a missing language list and an unknown id; either one ends without a log
        // entry.
        if (clips?.audioConfigList.Find(clip => clip.id == wanted.audioId) is not { } voice) return;

        // Checked after the clip is found, so a model with no matching voice doesn't log an error
        // for its missing parts.
        if (blendShapeProxy == null || audioSource == null)
        {
            Log.Error(blendShapeProxy == null ? "blendShapeProxy is null" : "audioSource is null");
            return;
        }

        (audioSource.Clip, power, isSpeaking) = (voice.audioClip, voice.power, true);
        // A negative delay counts as none: -0.5 becomes 0. isSpeaking is already set while the
        // delay runs.
        audioSource.PlayLater(Math.Max(wanted.delayTime, 0));
    }

    public void OnAudioStopHandler()
    {
        (isSpeaking, currentVolume, velocity) = (false, 0, 0);
        audioSource.OrNone()?.Stop();
        OpenMouth(0);
    }

    public float GetAveragedVolume()
    {
        // Fills the same buffer on each call, so that measuring on every frame allocates nothing.
        audioSource.OrNone()?.GetOutput(samples);
        var sum = 0f;
        foreach (var sample in samples) sum += MathF.Abs(sample);
        return sum / SampleCount;
    }

    /// <summary>Silences the model for good.</summary>
    public void Clear()
    {
        // Comes before the stop, so that no request is accepted from here on.
        isClose = true;
        OnAudioStopHandler();
    }

    // The animator greets as soon as the model is activated, which is before OnStart.
    protected override void OnCreated()
    {
        // A source that was set beforehand is kept. Looking it up here has it ready for the first
        // Started signal.
        if (audioSource == null) audioSource = Owner.Get<AudioSource>();
        audioSource.OrNone()?.PlaysOnWake = false;
        this.Listen(CharactorAudioStateTriger.Started, OnAudioPlayHandler);
        this.Listen(CharactorAudioStateTriger.Stopped, OnAudioStopHandler);
    }

    protected override void OnDisabled() => OnAudioStopHandler();

    protected override void OnFrame()
    {
        if (!isSpeaking) return;

        var loudness = GetAveragedVolume() * power;
        // Damping over about 0.05 seconds keeps the mouth from jumping with each measurement. A
        // loudness under Threshold aims at 0, so the mouth closes gradually.
        currentVolume =
            Smooth.Damp(currentVolume, loudness < Threshold ? 0 : loudness, ref velocity, SmoothSeconds, App.Current.Clock.FrameTime);
        // Loud clips can exceed 1: an average of 0.05 with power 30 gives 1.5, which is held at 1,
        // the full height set by blendShapeMaxWeigth.
        OpenMouth(Math.Clamp(currentVolume, 0, 1));
    }

    private CharactorAudioData? ClipsOf(LanguageType language) => audioSourceDataList.Find(clips => clips.languageType == language);

    private void OpenMouth(float part) => blendShapeProxy.OrNone()?.LocalScale = new Vector3(1, 1 + part * blendShapeMaxWeigth / 100, 1);
}

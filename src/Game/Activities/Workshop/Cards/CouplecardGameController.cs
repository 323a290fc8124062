using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Runs a round: its clock grows faster, can be slowed down, and stands still while a dialog is open.</summary>
public sealed class CouplecardGameController : Component
{
    private const float FramesASecond = 60;
    private int pauses;

    public CouplecardMapController Road = null!;

    public Signal<CouplecardResult> Ended { get; } = new();

    public bool IsPlaying { get; private set; }

    /// <summary>The round runs, and no dialog is open.</summary>
    public bool IsMoving => IsPlaying && pauses == 0;

    /// <summary>How fast the round's time runs.</summary>
    public float TimeScale { get; private set; } = 1;

    private static SoundManager? Sound => GameManager.Instance.OrNone()?.SoundManager.OrNone();

    private static CouplecardGameDataModule Game => CouplecardGameDataModule.Instance;

    public void StartGame()
    {
        SetScaleTime(1);
        Road.StartGame();
        IsPlaying = true;
    }

    /// <summary>Stops the round's time until it was called with false as often.</summary>
    public void PauseGame(bool isPaused) => pauses = Math.Max(pauses + (isPaused ? 1 : -1), 0);

    public void SetScaleTime(float value) => TimeScale = Math.Clamp(value, Game.ModeTypeData.MinTimeScale, Game.ModeTypeData.MaxTimeScale);

    public void EndGame(CouplecardResult result)
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Road.EndGame();
        HomeUi.PlaySound(result == CouplecardResult.Failure ? "lose" : "win");
        Ended.Raise(result);
    }

    protected override void OnCreated()
    {
        Sound.OrNone()?.PushCurrentSoundAndPlay("workshop_track");
        Road.Ended.Add(EndGame);
        Road.MayOpen = () => IsMoving && !Game.IsGuide;
    }

    protected override void OnDestroyed() => Sound.OrNone()?.PopPreSound();

    protected override void OnFrame()
    {
        if (!IsMoving) return;
        var seconds = App.Current.Clock.FrameTime;
        Road.Step(seconds * TimeScale);
        SetScaleTime(TimeScale + Game.ModeTypeData.AddScaleTime * seconds / FramesASecond);
    }
}

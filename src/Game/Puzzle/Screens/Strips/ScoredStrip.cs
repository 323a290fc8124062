using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// What the play modes share that grade placements by their speed: the placement clock, grade notices and the exit question.
/// </summary>
public abstract class ScoredStrip : LevelStrip
{
    /// <summary>The glow of burning mode.</summary>
    public SceneObject ComboObj = null!;

    /// <summary>Where grade notices appear.</summary>
    public SceneObject CombosPos = null!;

    private float operateTime;
    private bool hasBegun;

    /// <summary>The mode itself holds the placement clock.</summary>
    protected abstract bool IsWaiting { get; }

    public sealed override void OnLevelStart()
    {
        hasBegun = true;
        Screen.Clock.HideCountdown();
        Screen.CloseBattleBtn.Interactable = true;
        Screen.DrawingBtn.Owner.SetActive(false);
        Begin();
    }

    public sealed override void OnPiecePlaced(bool isLevelFinish)
    {
        Grade(operateTime, isLevelFinish);
        operateTime = 0;
    }

    protected abstract void Begin();

    /// <param name="seconds">The time since the placement before, without pauses.</param>
    protected abstract void Grade(float seconds, bool isLevelFinish);

    /// <summary>Called for each frame in which the clock runs.</summary>
    protected abstract void Tick(float seconds);

    protected override void OnFrame()
    {
        if (!hasBegun || IsWaiting || Screen.Clock.IsPaused()) return;
        var seconds = App.Current.Clock.FrameTime;
        operateTime += seconds;
        Tick(seconds);
    }

    protected BroadCastCombosData GradeNotice(ComBosType grade, int count, float seconds) => new()
    {
        AchievementType = grade,
        AchievementNum = count,
        TimeStr = seconds.ToString("f2", CultureInfo.InvariantCulture) + "s",
        Position = CombosPos.LocalPosition,
    };

    /// <summary>The clocks stand still while the player decides.</summary>
    protected void AskToLeave(int question, Action leave)
    {
        Screen.SetClockRunning(false);
        UIManager.Instance.ShowDialog(new(Texts.Get(question))
        {
            IsQuestion = true,
            OnYes = leave,
            OnNo = () => Screen.SetClockRunning(true),
        });
    }
}

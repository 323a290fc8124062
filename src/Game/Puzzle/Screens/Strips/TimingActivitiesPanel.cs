using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Counts 3, 2, 1 before a timed level, after an explanation the first time, and then lets the level's clock start.</summary>
public sealed class TimingActivitiesPanel : Component
{
    private const float ExplanationSeconds = 5;
    private const int CountFrom = 3;

    public SceneObject Explanation = null!;
    public Text InfoActivity = null!;
    public SceneObject Dial = null!;
    public Text TheCountdownTime = null!;

    private static PuzzleManager Play => PuzzleManager.Instance;

    /// <summary>Members get an offer of their own before the clock of a climb tower starts.</summary>
    private static bool GetsMemberBonus =>
        Play.Kind.HasMemberBonus && VipDataManager.Instance.IsShowMonthTakeEffect();

    protected override void OnStart() => StartRoutine(Count());

    private IEnumerator Count()
    {
        var (seenKey, text) = Play.Kind.ClockExplanation;
        if (!UserDataManager.Instance.GetBoolean(seenKey, false, KeyStore.Account))
        {
            UserDataManager.Instance.SetBoolean(seenKey, true, KeyStore.Account);
            InfoActivity.Text = Texts.Get(text);
            Explanation.SetActive(true);
            yield return Wait.Seconds(ExplanationSeconds);
            Explanation.SetActive(false);
        }

        for (var left = CountFrom; left > 0; left--)
        {
            // Switching it on again restarts its motion.
            Dial.SetActive(false);
            Dial.SetActive(true);
            TheCountdownTime.Text = $"{left}";
            TheCountdownTime.Get<DelayDisplayCrashAnimation>()!.ShowGameObject();
            LevelSounds.Play("countdown");
            yield return Wait.Seconds(1);
        }

        LevelSounds.Play("go");
        UIManager.Instance.HideUI(GameState.TheCountdownPanel);
        if (GetsMemberBonus) Play.EndMemberCountdown();
        else Play.HoldCountdown(false);
    }
}

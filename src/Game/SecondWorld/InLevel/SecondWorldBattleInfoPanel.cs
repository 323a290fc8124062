/*
 * Keeps the display of a scored level in step with the events of SecondWorldPuzzleManager.
 * OnCreated subscribes to them, and Init picks the target and the bar and draws the starting
 * state. Each ScoreChanged then goes through OnScore, which moves the number and the bar and plays
 * the notices. Init has to come before the first score, since only it sets the bar that OnScore
 * uses.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Shows the score, the stars and the burning time of a scored level.</summary>
public sealed class SecondWorldBattleInfoPanel : Component
{
    private const float CountSeconds = 0.5f;
    private const float FlightSeconds = 0.75f;

    public Text ScoreNumText = null!;
    public ScoreBar StarBar = null!;
    public ScoreBar GoalBar = null!;
    public Text AddScoreText = null!;
    public SceneObject StarFlyObj = null!;
    public SceneObject DoubleScoreImgObj = null!;
    public BurningTime Burning = null!;
    public CharacterGreeting Greeting = null!;

    private SecondWorldActivityScoreData? target;
    private ScoreBar bar = null!;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>
    /// The target's total so far, or 0 without a target. Number and bar both add the level's own
    /// score to it: 300 carried and 50 scored show as 350.
    /// </summary>
    private int Carried => target?.TotalScore ?? 0;

    /// <param name="onReady">Runs when the level may begin: after the greeting of a second-world level, otherwise at once.</param>
    public void Init(Action onReady)
    {
        var hasStars = PuzzleManager.Instance.Kind is ScoredPlay { HasStars: true };
        target = Scoring.GetCurScoreData();
        bar = hasStars ? StarBar : GoalBar;
        StarBar.Owner.SetActive(hasStars);
        GoalBar.Owner.SetActive(!hasStars && target is { GoalScore: > 0 });
        // Without a target the only goal is 0, which ShareOf counts as reached, but the goal bar
        // has been switched off by then.
        bar.Init(hasStars ? World.GetStarNeedByPuzzle(PuzzleManager.Instance.CurrentLevel) : [target?.GoalScore ?? 0], Carried);
        ShowScore(0);
        if (hasStars) Greeting.Play(CharacterDataManager.Instance.GetCharacterDataById(World.GetFirstCharacterId()), onReady);
        else onReady();
    }

    protected override void OnCreated()
    {
        var scoring = Scoring;
        this.Listen(scoring.ScoreChanged, OnScore);
        this.Listen(scoring.BurnStarted, Burning.Show);
        this.Listen(scoring.BurnEnded, () => Burning.Owner.SetActive(false));
        this.Listen(scoring.TimeChanged, Burning.ShowLeft);
        this.Listen(scoring.BurnExtended, _ => Burning.ShowAddedTime());
    }

    /// <summary>Switching an object on again restarts its motion.</summary>
    private static void Replay(SceneObject item)
    {
        item.SetActive(false);
        item.SetActive(true);
    }

    private void OnScore(int score, bool isDoubled)
    {
        // The change has to be taken before LastScore is overwritten: going from 120 to 150 gives
        // +30.
        var (shown, change) = (Scoring.LastScore, score - Scoring.LastScore);
        Scoring.LastScore = score;
        Animate.Kill(ScoreNumText);
        // Counting starts from the previous score, not from the number at which a killed count
        // stopped.
        Animate.Int(ScoreNumText, () => shown, value => ShowScore(shown = value), score, CountSeconds);
        bar.Show(Carried + score);

        AddScoreText.Text = change < 0 ? Texts.Number(change) : "+" + Texts.Number(change);
        Replay(AddScoreText.Owner);
        if (isDoubled) Replay(DoubleScoreImgObj);
        if (change >= 0) FlyStar();
    }

    private void ShowScore(int score)
    {
        var reached = Carried + score;
        ScoreNumText.Text = target is { GoalScore: > 0 and var goal } ? Texts.Progress(reached, goal) : Texts.Number(reached);
    }

    private void FlyStar()
    {
        // With neither stars nor a goal above 0 the bar is off, so the star would have nowhere to
        // fly.
        if (!bar.Owner.IsActive) return;
        // An earlier flight must end first, or its OnDone could hide the star in the middle of the
        // new one.
        Animate.Kill(StarFlyObj);
        StarFlyObj.SetActive(true);
        StarFlyObj.Position = AddScoreText.Owner.Position;
        Animate.Position(StarFlyObj, bar.Owner.Position, FlightSeconds).Ease(Ease.InQuad).OnDone(() => StarFlyObj.SetActive(false));
    }
}

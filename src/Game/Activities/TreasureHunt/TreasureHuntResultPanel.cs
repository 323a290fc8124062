/*
 * Shows the score of a hunt challenge and offers another attempt when the goal was missed. On
 * start it reports the attempt to the hunt manager; Accept sorts out refusals, and Show fills the
 * texts, the bar and the boat race from the reply. The retry button reports a new attempt through
 * the same Accept. With automatic building on, that reply already holds a result and goes straight
 * to Show; otherwise the screen closes and the puzzle is played again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>After a challenge of the hunt: how far its scores have come, and another attempt when that is not enough.</summary>
public sealed class TreasureHuntResultPanel : ScoredResultScreen
{
    private const float FillSeconds = 0.9f;
    private const float RaceSeconds = 1.8f;
    /// <summary>
    /// X positions of the boat. A share of 0 stands at -260, a half at -150, and a share just under
    /// 1 near -40. A full share jumps to 240, so a won race is clearly apart from a near miss.
    /// </summary>
    private const float Start = -260, Course = 220, Winner = 240;

    public Text OutcomeText = null!;
    public RewardPicture LevelIcon = null!;
    public Text LevelName = null!;
    public Text ScoreInfo = null!;
    public Image Fill = null!;
    public Text PuzzleScoreNumText = null!;
    public Text OperateScoreText = null!;
    public Text TipsInfo = null!;
    public SceneObject Boat = null!;
    public SceneObject OkBtn = null!;
    public SceneObject ReChallengeBtn = null!;
    public SceneObject ExitBtn = null!;
    public SceneObject Celebration = null!;

    protected override GameState State => GameState.TreasureHuntResultPanel;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    protected override void OnStart()
    {
        base.OnStart();
        Hunt.ReportAttempt(isNew: false, reply =>
        {
            if (Accept(reply)) Show(reply.Data!);
        });
    }

    /// <summary>A refused result can only be left.</summary>
    private bool Accept(NetReply reply)
    {
        // The reply may come after the screen was closed, when there is nothing left to fill.
        if (IsDestroyed) return false;
        // Too little energy has a message of its own below; every other code is judged by the
        // shared dialog. Both are given Leave.
        if (reply.Code != NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH) return ActivityDialogs.Accept(reply, Leave);

        ActivityDialogs.Tell(Texts.Get(TextId.StoreNeedMore, Texts.Get(TextId.HuntEnergy)), Leave);
        return false;
    }

    private void Show(TreasureHuntChallengeLevelFinishData result)
    {
        // Reaching the goal exactly counts as won. This one flag picks the texts, the buttons, the
        // celebration and the sound, so they cannot disagree.
        var isWon = result.totalScore >= result.goalScore;
        Content.SetActive(true);
        OutcomeText.Text = Texts.Get(isWon ? TextId.HuntChallengeWon : TextId.HuntChallengeLost);
        LevelIcon.ShowLevel((PuzzleName)result.levelId);
        LevelName.Text = LevelNames.Of((PuzzleName)result.levelId);
        ScoreInfo.Text = Texts.Labelled(TextId.CombosScore, Texts.Progress(result.totalScore, result.goalScore));
        // A total below the earlier score is shown as "+0", not as a negative gain.
        PuzzleScoreNumText.Text = "+" + Texts.Number(Math.Max(result.totalScore - result.preScore, 0));
        OperateScoreText.Text = Texts.Labelled(TextId.HuntBuildingScore, result.operateScore);
        TipsInfo.Text = Texts.Get(isWon ? TextId.HuntWayFree : TextId.HuntGoalMissed);
        // The bar and the boat start at the earlier score and move to the new one. With a goal of
        // 200 and scores of 50, then 150, the bar goes from 0.25 to 0.75 and the boat from -205 to
        // -95.
        var (before, share) = (ShareOf(result.preScore, result.goalScore), ShareOf(result.totalScore, result.goalScore));
        Fill.FillAmount = before;
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, share, FillSeconds);
        Boat.LocalPosition = new(PlaceInRace(before), 0, 0);
        Animate.LocalX(Boat, PlaceInRace(share), RaceSeconds).Ease(Ease.InOutSine);
        OkBtn.SetActive(isWon);
        ReChallengeBtn.SetActive(!isWon);
        ExitBtn.SetActive(!isWon);
        Celebration.SetActive(isWon);
        LevelSounds.Play(isWon ? "reward" : "lose");
    }

    /// <summary>
    /// A goal below 1 counts as 1, which avoids dividing by zero, and a score beyond the goal stays
    /// at a full bar. The cast keeps the fraction that whole numbers would drop.
    /// </summary>
    private static float ShareOf(int score, int goal) => Math.Min(score / (float)Math.Max(goal, 1), 1);

    /// <summary>The rival's boat lies between the place just before the goal and the winner's.</summary>
    private static float PlaceInRace(float share) => share < 1 ? Start + Course * share : Winner;

    /// <summary>With the building skipped, the new result comes at once.</summary>
    private void OnReChallengeCallBack() => Hunt.ReportAttempt(isNew: true, reply =>
    {
        if (!Accept(reply)) return;

        if (SecondWorldManager.Instance.IsAutoOperate) Show(reply.Data!);
        else Replay();
    });

    private static void Replay()
    {
        Hunt.PrepareReplay();
        HomeUi.Close(GameState.TreasureHuntResultPanel);
        PuzzleManager.Instance.Replay();
    }

    private void OnCloseBtnCallBack() => Leave();
}

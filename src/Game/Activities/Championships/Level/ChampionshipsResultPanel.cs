/*
 * Uploads the finished model's result as the screen starts, and fills the screen only once the
 * reply is accepted. OnStart notes the old best score, OnResult sorts out refusals, and Show
 * writes the total and the parts into which ChampionshipScore splits it. A refusal leads to Leave
 * instead. The accepted reply stays in a field, because the detail button needs it later.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>After a model: its score, and where the points come from.</summary>
public sealed class ChampionshipsResultPanel : ScoredResultScreen
{
    private const float CountSeconds = 1.2f;

    private ChampionshipsChallengeLevelFinishData? result;

    public Text PuzzleNameText = null!;
    public RewardPicture PuzzleImg = null!;
    public Text PuzzleScoreNumText = null!;
    public SceneObject Record = null!;
    public Text ModelScoreText = null!;
    public Text FlowerAddText = null!;
    public Text CharacterScoreText = null!;
    public Text ConstellationScoreText = null!;
    public SceneObject CharacterGuardObj = null!;
    public Text CharacterGuardScoreText = null!;
    public Text PropScoreText = null!;
    public SceneObject Upgrades = null!;
    public Text UpgradesText = null!;
    public SceneObject Doublings = null!;
    public Text DoublingsText = null!;
    public Text OperatorScoreText = null!;

    protected override GameState State => GameState.ChampionshipsResultPanel;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    private static PuzzleName Level => PuzzleManager.Instance.CurrentLevel;

    /// <summary>
    /// Gives 0 before the first visit and for a model that isn't in the list, so a first score
    /// above 0 counts as a record.
    /// </summary>
    private static int Best => Manager.Data?.champShipModel.Find(model => model.modelId == (int)Level)?.score ?? 0;

    protected override void OnStart()
    {
        base.OnStart();
        // Taken before the upload, so that the comparison in Show doesn't depend on what the reply
        // does to the manager's data.
        var before = Best;
        Manager.UploadChallengeResultData(reply => OnResult(reply, before));
    }

    /// <summary>How many pieces a prop has helped.</summary>
    private static void ShowHelp(SceneObject prop, Text count, int pieces)
    {
        prop.SetActive(pieces > 0);
        count.Owner.SetActive(pieces > 0);
        count.Text = Texts.Times(pieces);
    }

    /// <summary>What can't be counted any more ends with a reason, outside the level.</summary>
    private void OnResult(NetReply<ChampionshipsChallengeLevelFinishData> reply, int before)
    {
        // The reply comes later, when the screen may be gone; nothing on it may be touched then.
        if (this == null) return;

        var refusal = reply.Code switch
        {
            NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH => TextId.NotEnough,
            NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN => TextId.ChampionshipsClosed,
            NetWorkErrorCode.CHAMPIONSHIP_MODEL_CHANGED => TextId.EventHasChanged,
            NetWorkErrorCode.GACHA_ACTIVITY_END => TextId.ActivityEnded,
            _ => 0,
        };
        // A code without a text of its own gives 0 and goes on to Accept, which decides whether
        // the reply can be shown.
        if (refusal > 0) ActivityDialogs.Tell(Texts.Get(refusal), Leave);
        else if (ActivityDialogs.Accept(reply, Leave)) Show(reply.Data!, before);
    }

    private void Show(ChampionshipsChallengeLevelFinishData data, int before)
    {
        result = data;
        Content.SetActive(true);
        PuzzleNameText.Text = LevelNames.Of(Level);
        PuzzleImg.ShowLevel(Level);
        // Only a higher score is a record: 340 after 340 is none.
        Record.SetActive(data.score > before);
        var shown = 0;
        // Counts up from 0. Each step stores its value in the local variable from which the
        // animation reads where it stands; a negative score ends at 0.
        Animate.Int(
            PuzzleScoreNumText, () => shown, value => PuzzleScoreNumText.Text = Texts.Number(shown = value),
            Math.Max(data.score, 0), CountSeconds);

        var score = ChampionshipScore.Of(data);
        ModelScoreText.Text = Texts.Number(score.Model);
        // This addition is in percent already, not in thousandths, so it bypasses
        // ChampionshipsManager.Percent, which would divide it by 10.
        FlowerAddText.Text = $"({Texts.Get(TextId.GardenBonus)}{Texts.Percent(data.treeAddition)})";
        CharacterScoreText.Text = Texts.Number(score.Character);
        ConstellationScoreText.Text = Texts.Number(score.Sign);
        CharacterGuardObj.SetActive(Manager.RoleGuardList.Count > 0);
        CharacterGuardScoreText.Text = Texts.Number(score.Guard);
        PropScoreText.Text = Texts.Number(score.Props);
        // Both counts come from the puzzle just played on the device, not from the reply.
        ShowHelp(Upgrades, UpgradesText, Scoring.ChangeComboCount);
        ShowHelp(Doublings, DoublingsText, Scoring.GetDoubleScoreCount());
        OperatorScoreText.Text = Texts.Number(score.Play);
        HomeUi.PlaySound("cheer");
    }

    private void OnDetailBtnCallBack()
    {
        // Until a reply is accepted there is nothing to detail, and the button does nothing.
        if (result is not { } shown) return;

        UIManager.Instance.ShowUIWithInputData(
            GameState.ChampionshipsResultDetailPanel, UIGroup.SECOND,
            new ChallengeLevelData
            {
                levelId = shown.levelId,
                score = Math.Max(shown.score, 0),
                operateScore = Scoring.GetSecondWorldReportState(),
            });
    }

    private void OnBackBtnCallBack() => Leave();
}

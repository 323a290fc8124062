using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Breaks a result down: placements by grade, time, building and score. Its input is the result.</summary>
public sealed class SecondWorldResultDetailPanel : DataPanelBase
{
    /// <summary>The state that shows this panel.</summary>
    public GameState Panel = GameState.SecondWorldResultDetailPanel;

    public Text PuzzleNameText = null!;

    /// <summary>The model, where there is room for it.</summary>
    public RewardPicture? Picture;

    /// <summary>The counts from good to super combo.</summary>
    public List<Text> Counts = [];

    /// <summary>The time is measured in the second world only, not in the scored levels of activities.</summary>
    public SceneObject Time = null!;
    public Text TimeTotalTimeText = null!;
    public Text OperateScoreText = null!;
    public SceneObject OperateNewRecord = null!;
    public Text ScoreInfoText = null!;
    public SceneObject NewRecordObj = null!;
    public Button ShareButton = null!;

    /// <summary>Tells how many combos a prop has raised, where props can be taken along.</summary>
    public Text? UpgradesText;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    private static LiveActioncameraController Pictures => LiveActioncameraController.Instance;

    public override void Init(object? data)
    {
        if (data is not ChallengeLevelData result) return;
        var level = (PuzzleName)result.levelId;
        PuzzleNameText.Text = DescriptionPage.NameOf(level);
        Picture.OrNone()?.ShowLevel(level);
        var (normal, burning) = (Scoring.GetNormalCombosCount(), Scoring.GetBurnCombosCount());
        for (var i = 0; i < Counts.Count; i++) Counts[i].Text = $"{normal[i + 1] + burning[i + 1]}";
        Time.SetActive(PuzzleManager.Instance.Kind.KeepsBestTime);
        TimeTotalTimeText.Text = NewRecordBadge.Format(DescriptionPage.SecondsOf(level));
        OperateScoreText.Text = Texts.Number(result.operateScore);
        OperateNewRecord.SetActive(result is { isBreaking: 1, oldStar: >= 0 });
        ScoreInfoText.Text = Texts.Number(result.score);
        NewRecordObj.SetActive(result is { newScore: true, oldStar: >= 0 });
        UpgradesText.OrNone()?.Text = Texts.Get(TextId.CombosRaised, Scoring.ChangeComboCount);
        UpgradesText.OrNone()?.Owner.SetActive(Scoring.ChangeComboCount > 0);
        var channel = CNChannelTools.Instance;
        ShareButton.Owner.SetActive(channel.IsSupportShared() && !channel.IsHardCodeChannel());
    }

    public override void Reset()
    {
    }

    protected override void OnCreated() => this.Listen(
        LiveActioncameraController.OnShareClickOkCallBack, (bool _, GameState _) => ShareButton.Interactable = true);

    private void OnShareBtnCallBack()
    {
        ShareButton.Interactable = false;
        ShareButton.Owner.SetActive(false);
        CallLater(Share, 0);
    }

    /// <summary>Runs when a frame without the button was drawn.</summary>
    private void Share()
    {
        var camera = UIManager.Instance.GetUICamera();
        if (camera == null) return;

        var screen = camera.TakePicture(App.Current.Screen.Width, App.Current.Screen.Height);
        ShareButton.Owner.SetActive(true);
        Pictures.ShareTexture(Pictures.GetPictureFunction().Stamp(screen), Panel);
    }

    private void OnBackBtnCallBack() => UIManager.Instance.HideUI(Panel);
}

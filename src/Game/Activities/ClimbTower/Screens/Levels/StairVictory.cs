/*
 * Celebrates a finished level and then leads out of the battle. OnStart fills in the picture,
 * names, stair progress and record, and keeps the actions hidden until ShowActions reveals them.
 * OnLeaveClick asks for an ad, puts the loading screen in place of the battle and only then exits
 * it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A stair's model is built: its picture, a new best time, and how much of the stair is done.</summary>
public sealed class StairVictory : StairPanel
{
    private const float Pause = 1;
    private const float FadeSeconds = 0.6f;

    public RewardPicture Picture = null!;
    public Text LevelName = null!;
    public Text PlaceName = null!;
    public SceneObject Record = null!;
    public Text RecordText = null!;
    public StairLine Line = null!;
    public Text ButtonText = null!;
    public Button LeaveBtn = null!;
    public PanelGroup Actions = null!;

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    protected override void OnStart()
    {
        var (stair, level) = (Activity.GetCurrentBattleStairIndex(), Puzzle.CurrentLevel);
        Picture.ShowLevel(level);
        LevelName.Text = LevelNames.Of(level);
        PlaceName.Text = LevelPlaces.Of(level);
        // The button promises the cards if this level made one due, else the next stair.
        ButtonText.Text = Texts.Get(Activity.IsCardDue(stair) ? TextId.TurnCards : TextId.NextStair);
        Line.Show(Activity, stair, grows: true);
        ShowRecord();
        (Actions.Alpha, LeaveBtn.Interactable) = (0, false);
        // The button can be clicked after 1 second, as soon as the fade of 0.6 seconds begins.
        CallLater(ShowActions, Pause);
    }

    private void ShowActions()
    {
        LeaveBtn.Interactable = true;
        Animate.Fade(Actions, 1, FadeSeconds);
    }

    private void ShowRecord()
    {
        Record.SetActive(Puzzle.HasBeatenTime);
        RecordText.Text = NewRecordBadge.Format(UserDataManager.Instance.GetFloat(Puzzle.CurrentLevelTimeKey));
        // Clears the record mark, so this must come after HasBeatenTime is read.
        Puzzle.SetNewRecord(false);
    }

    private void OnLeaveClick()
    {
        // Keeps a second click from exiting the battle twice.
        LeaveBtn.Interactable = false;
        AdsMgr.Instance.ShowInterstitialAd(Screens.Ad);
        Ui.HideUI(GameState.BattleUI);
        Close();
        Ui.ShowUI(GameState.Loading);
        Puzzle.ExitBattle();
    }
}

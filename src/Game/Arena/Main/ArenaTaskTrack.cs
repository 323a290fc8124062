using Brenvale.Engine;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>While the celebration runs, or more days of it are sold: its prizes for the points that battles bring.</summary>
public sealed class ArenaTaskTrack : Component
{
    private const int DaysForSale = 7;

    public Anniversary2ArenaTrack Track = null!;
    public Text Anniversary2LeftTimeText = null!;

    /// <summary>Shown after the end, while the player can still go on for some days.</summary>
    public SceneObject Anniversary2CanDelayObj = null!;
    public Text Anniversary2DelayAddTimeText = null!;

    /// <summary>The way to the celebration's hub; hidden when everything there is done.</summary>
    public SceneObject GoAnniversary2BtnObj = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static AnniversaryManager Celebration => AnniversaryManager.Instance;

    public void Refresh()
    {
        // The guide of the first visit points at the season's prize, in whose place the track stands.
        var isShown = Arena.GetArenaTaskObjShowStatus() && !ArenaGuide.IsRunning;
        Owner.SetActive(isShown);
        if (!isShown) return;

        ShowPoints(Arena.GetArenaTokenTasks(), Celebration.Data.arenaScoreTotal);
        var isForSale = Celebration.IsCanBuyDelay();
        Anniversary2CanDelayObj.SetActive(isForSale);
        Anniversary2DelayAddTimeText.Text = $"+{DaysForSale}{Texts.Get(TextId.Days)}";
        GoAnniversary2BtnObj.SetActive(!isForSale && !Arena.IsAllAnniversaryActivityFinished());
        if ((isForSale ? Celebration.SaleEnd : Celebration.End) is { } end) Countdown.Show(Anniversary2LeftTimeText, end, onEnded: Refresh);
    }

    /// <summary>The points of the latest battle light up one after another, once.</summary>
    private void ShowPoints(List<AnniverTask> marks, int points)
    {
        var (before, after) = (Arena.TaskProgressOldNum, Arena.TaskProgressNewNum);
        var isRising = before >= 0 && before < after;
        Track.Show(marks, isRising ? before : points);
        if (isRising) Track.LightUp(marks, before, after);
        (Arena.TaskProgressOldNum, Arena.TaskProgressNewNum) = (points, points);
    }

    private void OnClickTaskHelp() => UIManager.Instance.ShowUI(GameState.Anniversary2ArenaInfoPanel, UIGroup.SECOND);

    private void OnClickGoToTaskKit()
    {
        PlayerDataManager.Instance.CurrentKit = (Kit)Celebration.GetArenaKitId();
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }

    private void OnClickGoDelay()
    {
        UIManager.Instance.GoTo(() =>
        {
            HomeUi.Close(GameState.ArenaPanel);
            Celebration.ShowAnniversaryUIByType(AnniversaryUIType.Anniversary);
        });
        Celebration.SetFirstEnterAnniversaryFlag();
    }
}

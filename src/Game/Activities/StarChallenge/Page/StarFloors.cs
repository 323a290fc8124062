/*
 * Lays out one page for each floor of the board along a scroll strip and plays the opening of a
 * star that the board reports. Show makes the missing pages, draws them, then either opens the
 * star or, on the first call, scrolls to the open floor. When the opening is over, the callback
 * shows the reward of a complete floor or checks whether the activity has ended. The lists pages
 * and floors are matched by index, which is also the strip's index.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The floors side by side. It opens a star that was lit, and hands over the model of a floor that is complete.</summary>
public sealed class StarFloors : Component
{
    private const float Pause = 0.5f;

    private List<StarFloorPage> pages = [];
    private List<ChallengeStarFloorData> floors = [];

    public ScrollViewExtras Strip = null!;
    public StarFloorPage Page = null!;
    public Text NameText = null!;
    public Text ProgressText = null!;
    public SceneObject LeftBtn = null!;
    public SceneObject RightBtn = null!;

    /// <summary>The player has turned to another floor.</summary>
    public Signal Turned { get; } = new();

    /// <summary>A star is opening: the next one has to wait.</summary>
    public bool IsOpening { get; private set; }

    /// <summary>The floor in view has the star that can be lit now.</summary>
    public bool ShowsOpenFloor => floors.ElementAtOrDefault(Strip.CurSelectIndex) is { floorState: ChallengeStarFloorState.Challenging };

    private static ChallengeStarManager Manager => ChallengeStarManager.Instance;

    /// <summary>
    /// FindIndex gives -1 when no floor is being challenged; Max turns that into 0, so the strip
    /// goes to the first floor.
    /// </summary>
    private int OpenFloor => Math.Max(floors.FindIndex(floor => floor.floorState == ChallengeStarFloorState.Challenging), 0);

    public void Show(ChallengeStarBoard board)
    {
        // Read before the loop below adds pages, since afterwards the count no longer tells a
        // first call from a later one.
        var (isFirst, opening) = (pages.Count == 0, board.floorId);
        floors = board.starFloorList;
        while (pages.Count < floors.Count)
        {
            var copy = Page.Owner.Copy(Strip.Content);
            copy.SetActive(true);
            pages.Add(copy.Get<StarFloorPage>()!);
        }

        Strip.Init();
        // Only the floor with the opening star gets the star's number. Its page then draws that
        // star still shuttered, so that Open has a shutter to raise; the other pages get 0 and
        // show their plain state.
        foreach (var (page, floor) in pages.Zip(floors)) page.Show(floor, floor.floorId == opening ? board.poolId : 0);
        if (opening > 0) Open(floors.FindIndex(floor => floor.floorId == opening), board.poolId);
        else if (isFirst) Strip.MoveTo(OpenFloor);
        ShowFloor();
    }

    public void JumpToOpenFloor() => Strip.MoveTo(OpenFloor);

    /// <summary>The player has taken the model, and goes on with the next floor.</summary>
    public void OnModelTaken()
    {
        Strip.MoveTo(OpenFloor);
        CallLater(CheckEnd, Pause);
    }

    protected override void OnCreated() => this.Listen(Strip.OnSelectGridChanged, _ => ShowFloor());

    private static void CheckEnd()
    {
        // An activity that is over takes precedence: its dialog is shown even if the floors are
        // finished too.
        if (!Manager.IsActivated()) ActivityDialogs.ShowEnded();
        else if (Manager.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void Open(int index, int star)
    {
        // Comes before the index check, so an opening whose floor is not in the list is marked as
        // well, while IsOpening stays false.
        Manager.MarkOpeningShown();
        if (index < 0) return;

        IsOpening = true;
        Strip.MoveTo(index);
        pages[index].Open(floors[index], star, () =>
        {
            IsOpening = false;
            if (floors[index].floorState == ChallengeStarFloorState.Finish) ShowReward(floors[index].rewardLevelId);
            else CheckEnd();
        });
    }

    private static void ShowReward(int model) => UIManager.Instance.ShowUIWithInputData(
        GameState.CommonLevelRewardPanel, UIGroup.SECOND,
        new CommonLevelRewardData(model, GameState.OverallActivtyBar, CommonLevelRewardType.Puzzle, OverallActivityType.ChallengeStar));

    private void ShowFloor()
    {
        // An index outside the list, as with no floors at all, leaves the texts and arrows as they
        // are and does not raise Turned.
        if (floors.ElementAtOrDefault(Strip.CurSelectIndex) is not { } floor) return;

        NameText.Text = LevelNames.Of((PuzzleName)floor.rewardLevelId);
        ProgressText.Text = $"{floor.levelList.Count(star => star.state == ChallengeStarLevelState.Finish)}/{floor.levelList.Count}";
        LeftBtn.SetActive(Strip.CurSelectIndex > 0);
        RightBtn.SetActive(Strip.CurSelectIndex < floors.Count - 1);
        Turned.Raise();
    }

    private void OnArrow(int way) => Strip.MoveTo(Strip.CurSelectIndex + way);
}

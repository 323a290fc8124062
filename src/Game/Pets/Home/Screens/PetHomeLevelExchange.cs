/*
 * Shows the home's level, its experience, the attributes it adds and a track of level rewards.
 * Refresh redraws it all whenever the home changes, and OnTap claims, previews or explains the
 * reward that was touched. The track knows a reward only by its position, so drawing, scrolling
 * and tapping must all use the same filtered Rewards list.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The level of the home, what it adds to the characters, and what all levels bring. Its input may be a plan to show.</summary>
public sealed class PetHomeLevelExchange : DataPanelBase
{
    private GoodsType wanted;

    public Text LevelNumText = null!;
    public Text ExpProgressText = null!;
    public Image ExpSliderImg = null!;
    public HomePropertyRow Row = null!;
    public RewardTrack Track = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// Filtered anew on each read. Entries without a reward id are left out, so a position here is
    /// not a level: if level 2 brings nothing, level 3 may stand at index 1.
    /// </summary>
    private static List<HomeLevelReward> Rewards => Home.GetHomeLevelRewardList().FindAll(reward => reward.rewardId > 0);

    /// <summary>
    /// Other input leaves the value 0, which matches no entry because Rewards holds only ids above
    /// 0.
    /// </summary>
    public override void Init(object? data) => wanted = data is GoodsType goods ? goods : default;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        this.Listen(Home.Changed, Refresh);
        Refresh();
        // Searched after Refresh has filled the track; without a match the track stays where it
        // is.
        var place = Rewards.FindIndex(reward => reward.rewardType == HomeLevelReward.Plan && reward.rewardId == (int)wanted);
        if (place >= 0) Track.ScrollTo(place);
    }

    private static TrackReward Describe(HomeLevelReward reward)
    {
        var isArea = reward.rewardType == HomeLevelReward.Area;
        var caption = isArea ? Texts.Get(TextId.NewArea) : Home.GetFurnitureByDrawPaperId(reward.rewardId)?.FurnitureName ?? "";
        var state = reward.state switch
        {
            HomeLevelReward.Ready => TrackState.Reached,
            HomeLevelReward.Taken => TrackState.Claimed,
            _ => TrackState.Locked,
        };
        // A claimed area ignores taps, while a claimed plan can still be opened for its preview.
        return new(reward.id, state, caption, isArea ? default : (GoodsType)reward.rewardId,
            Picture: isArea ? Resources.Load<Sprite>(PetHomeLevelRewardPanel.AreaPicture) : null,
            TakesTaps: !isArea || state != TrackState.Claimed);
    }

    private void Refresh()
    {
        if (Home.GetGlobalConfigData() is not { } home) return;

        LevelNumText.Text = $"{home.homeLevel}";
        // A needed amount of 0 or less means there is no further level, so the top-level text
        // replaces the progress.
        ExpProgressText.Text = home.needExp > 0 ? Texts.Progress(home.leftExp, home.needExp) : Texts.Get(TextId.GardenTopLevel);
        ExpSliderImg.FillAmount = Home.GetLevelShare();
        Row.ShowCopies(home.homeAttribList, (row, attribute) => row.ShowTotal(attribute));
        Track.Show([.. Rewards.Select(Describe)], home.homeLevel, OnTap);
    }

    private void OnTap(int place)
    {
        var reward = Rewards[place];
        // A ready reward is requested and presented only once the server agrees. Otherwise a plan
        // opens its preview, and what remains, such as a locked area, names reward.id as the level
        // to reach.
        if (reward.state == HomeLevelReward.Ready) Home.RequestHomeLevelRewardResData(reward.id, reply =>
        {
            if (reply.IsOk) Present(reward);
            else if (reply.IsRefused) OfferUi.TellCode(reply.Code);
        });
        else if (reward.rewardType == HomeLevelReward.Plan) RewardPreview.Open((GoodsType)reward.rewardId, -1, isPaidRow: false);
        else UIManager.Instance.ShowToast(Texts.Get(TextId.ReachLevelFirst, reward.id));
    }

    private static void Present(HomeLevelReward reward) => UIManager.Instance.ShowUIWithInputData(
        GameState.PetHomeLevelRewardPanel, UIGroup.SECOND,
        new PetHomeLevelRewardData((PetHomeLevelRewardType)reward.rewardType, reward.rewardId));

    private void OnCloseBtnClick() => HomeUi.Close(GameState.PetHomeLevelExchange);
}

/*
 * Shows the ways to go on that are open to a player whose level time is over. Refresh works them
 * out from the props, videos and pack at hand, at the start and again when goods change or a
 * purchase succeeds. The clicks on prop, video and diamond pack go to a StairRevival, which calls
 * Close once the level may go on. Giving up opens the route's own screen for it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The time of a stair's level is over. The player goes on by a prop, a video, a pack or coins, or gives up.</summary>
public sealed class StairFailure : StairPanel
{
    private const float GiveUpDelay = 3;

    private PropsPack? pack;

    public RewardPicture Picture = null!;
    public Text LevelName = null!;
    public Text PlaceName = null!;
    public StairLine Line = null!;
    public Text TimeText = null!;
    public SceneObject UseBtn = null!;
    public Text PropCount = null!;
    public WatchVideoBtn VideoBtn = null!;
    public Text VideoCount = null!;
    public SceneObject VideoBadge = null!;
    public SceneObject PackBtn = null!;
    public Text PackPrice = null!;
    public Text PackCount = null!;
    public SceneObject PackDiamond = null!;
    public SceneObject PackTips = null!;
    public SceneObject GiveUpBtn = null!;

    /// <summary>
    /// Made on first use and then kept. Its payment guard works only while all clicks share this
    /// one object.
    /// </summary>
    private StairRevival Revival => field ??= new(Activity, Screens, Close);

    protected override void OnStart()
    {
        var level = PuzzleManager.Instance.CurrentLevel;
        Picture.ShowLevel(level, isGray: true);
        LevelName.Text = LevelNames.Of(level);
        PlaceName.Text = LevelPlaces.Of(level);
        TimeText.Text = U2TimeUtils.ExtraTime(Activity.GetAdditionBattleTime());
        Line.Show(Activity, Activity.GetCurrentBattleStairIndex(), grows: false);
        PackDiamond.SetActive(Screens.TimePack is not null);
        GiveUpBtn.SetActive(false);
        // The way out appears only after 3 seconds, behind the offers to go on.
        CallLater(() => GiveUpBtn.SetActive(true), GiveUpDelay);
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => Refresh());
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ =>
        {
            Refresh();
            // The pack is null as long as ShowPack has not had to create one.
            pack?.OnBought();
        });
        Refresh();
        LevelSounds.Play("lose");
    }

    private void Refresh()
    {
        var (props, videos) = (StairRevival.PropsLeft, StairRevival.VideosLeft(Activity));
        UseBtn.SetActive(props > 0);
        PropCount.Text = $"{props}";
        // Props come first: with 1 prop neither video nor pack is shown, with 0 props and 2 videos
        // left the video is.
        VideoBtn.Owner.SetActive(props <= 0 && videos > 0);
        VideoCount.Text = $"{videos}";
        VideoBadge.SetActive(Route != PuzzleLevelEnterType.UPSTAIR);
        if (props <= 0) ShowPack();
        // A pack with an empty Id has no product to buy, so its button stays hidden.
        PackBtn.SetActive(props <= 0 && (Screens.TimePack is not null || pack is { Id: not "" }));
    }

    private void ShowPack()
    {
        PackTips.SetActive(Screens.TimePack is null);
        if (Screens.TimePack is { } sold)
        {
            (PackPrice.Text, PackCount.Text) = (Texts.Number(sold.Diamonds), Texts.Times(sold.Count));
            return;
        }

        // Refresh runs repeatedly, but creating a tower's pack counts as an offer, so it is
        // created once.
        if (pack is not null) return;
        pack = new(Activity, Screens.HasLargePack);
        pack.ShowPrice(PackPrice);
        // A count of 0 stands for an unknown pack and leaves the label blank.
        PackCount.Text = pack.Count > 0 ? Texts.Times(pack.Count) : "";
    }

    private void OnUseClick() => Revival.UseProp();

    private void OnVideoClick() => Revival.WatchVideo(VideoBtn);

    private void OnPackClick()
    {
        if (Screens.TimePack is { } sold) BuyForDiamonds(sold);
        // Where a time pack is sold, ShowPack returns before creating a pack, so the method ends
        // here.
        if (pack is not { Id: not "" }) return;
        if (Activity is CardTower && App.Current.Get<Device>().IsOnline) PuzzleManager.Instance.BeginTowerPurchase(pack.Id);
        pack.Buy();
    }

    private void BuyForDiamonds(DiamondPack sold)
    {
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, sold.Diamonds)) Open(Screens.Props);
        else Revival.BuyProps(sold);
    }

    private void OnGiveUpClick() => Open(StairPlay.Of(Route).GiveUp, Brenvale.Game.Ui.UIGroup.FIRST);
}

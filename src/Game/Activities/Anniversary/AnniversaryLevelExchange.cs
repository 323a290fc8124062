/*
 * Sets the kit, the text and the buttons beside the track for spent diamonds. Refresh runs at the
 * start and whenever FestivalManager signals EntranceChanged. The targets come from
 * FestivalManager, but whether the whole track is finished comes from AnniversaryManager. Both
 * ways out report the tap before they leave.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>What the track for spent diamonds has beside its rewards: the kit that they belong to, and the way to the gacha.</summary>
public sealed class AnniversaryLevelExchange : Component
{
    private const int ReportNumber = 4;

    public RewardPicture KitPicture = null!;
    public Text DesText = null!;
    public SceneObject KitDetailBtn = null!;
    public SceneObject ReceiveAllBtn = null!;
    public SceneObject GotoConsumeBtn = null!;
    public SceneObject FinishedBtn = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>
    /// Looked up at each use, so it follows the festival's current data.
    /// </summary>
    private static Kit Kit => (Kit)Festival.GetDiamondCostTotalKitId();

    public void OnGoToKitDetailsBtnClick()
    {
        Report();
        // The info panel is opened without an argument, so the kit has to be set as the current
        // one first.
        PlayerDataManager.Instance.CurrentKit = Kit;
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }

    public void OnGotoGachaBtnClick()
    {
        Report();
        // The tap is reported even when the gacha is closed and the player only gets a toast.
        if (!GachaManager.Instance.IsActivated())
        {
            HomeUi.Toast(TextId.TaskNotOpenYet);
            return;
        }

        UIManager.Instance.GoTo(GameState.GachaPanel);
    }

    protected override void OnCreated() => this.Listen(Festival.EntranceChanged, Refresh);

    protected override void OnStart() => Refresh();

    private static void Report() => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, ReportNumber);

    private void Refresh()
    {
        // If the player data does not know the kit, its picture and detail button are hidden and
        // the text speaks of rewards in general.
        var isKnown = PlayerDataManager.Instance.GetKitDataById(Kit) is not null;
        DesText.Text = isKnown ? Texts.Get(TextId.SpendForModels, LevelNames.Of(Kit)) : Texts.Get(TextId.SpendForRewards);
        KitDetailBtn.SetActive(isKnown);
        KitPicture.Owner.SetActive(isKnown);
        if (isKnown) KitPicture.ShowKit(Kit);

        // One target ready to claim is enough. With one ready and two still open, the claim button
        // shows and the way to the gacha stays hidden until the ready one is claimed.
        var isReached = Festival.Data.totalConsumeTaskList.Exists(target => target.taskStatus == FestivalTaskStatus.CanExchange);
        var isFinished = AnniversaryManager.Instance.IsDiamondConsumeFinished();
        ReceiveAllBtn.SetActive(isReached);
        GotoConsumeBtn.SetActive(!isReached && !isFinished);
        FinishedBtn.SetActive(isFinished);
    }
}

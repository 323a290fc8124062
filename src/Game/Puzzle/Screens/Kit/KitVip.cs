/*
 * Opening prepares the richer look and, in the one kit that has it, shows the button and schedules
 * a single offer. The button sends non-members to the offer, while for members its effect depends
 * on the show mode held by KitShow. Closing the success dialog of the membership purchase leads
 * straight to the richer look.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>One big kit has a richer look for members; everybody else is offered the membership.</summary>
public sealed class KitVip : LevelScreenPart<kitBattlePanel>
{
    private const string OfferedKey = "isShowKitVipKey";
    private const float OfferDelay = 5;
    private bool isShowVipObject;

    public SceneObject VipButton = null!;

    private static bool HasVariant => Puzzle.CurrentLevel == PuzzleName.WindmillVillageBigMap;

    public void Open()
    {
        VipButton.SetActive(HasVariant);
        // Done for every kit, since KitShow turns the variant off on each switch to AutoShow,
        // whatever the level.
        Owner.GetOrAdd<PuzzleKitBigMapVipConfig>().Init(Puzzle.Scene!.PuzzleEffectObj);
        this.Listen(PayMgr.Instance.SuccessDialogClosed, product =>
        {
            if (product == ProductOrderID.MonthcCardPackageId) ShowToMember();
        });
        if (HasVariant) CallLater(ShowVipPanel, OfferDelay);
    }

    public void ShowVariant(bool isShown)
    {
        isShowVipObject = isShown;
        Get<PuzzleKitBigMapVipConfig>()!.SetVipOrNoVipActive(isShown);
    }

    private static void Offer()
    {
        UIManager.Instance.ShowActivityVip(VipEnterType.KitPuzzle);
        UserDataManager.Instance.SetInt(OfferedKey, 1, KeyStore.Account);
    }

    private void ShowVipPanel()
    {
        // Offer sets the stored flag on a button click too, so a click within the first five
        // seconds also prevents this automatic offer.
        if (!SceneVipEffectController.IsVip && UserDataManager.Instance.GetInt(OfferedKey, 0, KeyStore.Account) == 0) Offer();
    }

    private void OnVipBtnCallBack()
    {
        var mode = Screen.OnFinish.ModelState;
        // For a member, ManualShow toggles the look, AutoShow changes to ManualShow with the look
        // on, and Operation ignores the click.
        if (!SceneVipEffectController.IsVip) Offer();
        else if (mode == FinishPanelModelState.ManualShow) ShowVariant(!isShowVipObject);
        else if (mode == FinishPanelModelState.AutoShow) ShowToMember();
    }

    private void ShowToMember()
    {
        Screen.OnFinish.SwitchFinishPanelModelState(FinishPanelModelState.ManualShow);
        ShowVariant(true);
    }
}

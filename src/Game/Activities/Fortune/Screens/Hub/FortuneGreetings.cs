using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What comes up by itself when the tower's tab opens: the first of its offers that is due.</summary>
internal sealed class FortuneGreetings
{
    private const int PackTickets = 2;
    private const int PackCoins = 800;
    private const int PackCoupons = 2;
    private const int AfterRestart = 5;

    private readonly HashSet<CharacterForm> offeredForms = [];

    /// <summary>Players with the month card can claim the VIP pack.</summary>
    public static bool IsVipPackWaiting => !Tower.IsGotVipPackage() && !Tower.IsFinished()
        && VipDataManager.Instance.IsShowMonthTakeEffect();

    private static FortuneManager Tower => FortuneManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public static void OfferSpeedUp() => Ui.ShowCommonBuy(new CommonBuyData
    {
        BuyItem = PayProductEnum.FortuneSpeedUpPackageId,
        FirstItemCount = PackTickets,
        SecondItemCount = PackCoins,
        ThirdItemCount = PackCoupons,
        Title = Texts.Get(TextId.SpeedUpPack),
        SpArr =
        [
            Resources.Load<Sprite>("TextureUI/Icon/Icon/icon_fortune_tower_ticket.png"),
            FortunePictures.Of((int)FragmentType.Fortune_Cmn1_SilverCoin),
            Resources.Load<Sprite>("TextureUI/A_ActivityCommon/ActivityCommon/icon_fuhuo.png"),
        ],
    }, UIGroup.FIRST);

    public void Run()
    {
        if (Tower.HasOpenRide) AskToGoOn();
        else if (IsVipPackWaiting && !Tower.IsShowVipPackagePanel()) Ui.ShowUI(GameState.FortuneVipPanel);
        else if (Tower.IsNeedExchangeCoin()) Ui.ShowUI(GameState.FortuneCompensationPanel, UIGroup.SECOND);
        else if (Tower.IsShowSpeedUpPackagePanelByActive() && !Tower.GetTodayIsShowSpeedUpPanel())
        {
            Tower.RecordTodayShowSpeedUpPanel();
            OfferSpeedUp();
        }
        else OfferCharacter();
    }

    /// <summary>Says once that the pieces for a form are complete.</summary>
    public void OfferCharacter()
    {
        if (Tower.IsFinished() || Tower.Character is not { } character || !character.IsCanUnlockOutLevel(out var form)) return;
        if (offeredForms.Add(form))
            Ui.ShowUIWithInputData(GameState.FortuneGetPlayerPanel, UIGroup.SECOND, new object[] { Tower.CharacterID, form });
    }

    /// <summary>A ride was interrupted and still stands on its floor.</summary>
    private void AskToGoOn()
    {
        FortuneReports.Relive(FortuneReliveStep.Asked);

        // The back key would end the ride.
        var (leave, end) = Tower.IsGotBomb ? (TextId.GiveLevelUp, (Action)AskToGiveUp) : (TextId.LeaveWheel, Leave);
        Ui.ShowDialog(new(Texts.Get(TextId.FortuneGoOnQuestion))
        {
            IsQuestion = true,
            YesText = Texts.Get(TextId.PlayOn),
            NoText = Texts.Get(leave),
            OnYes = GoOn,
            OnNo = end,
            ClosesOnBack = false,
        });
    }

    /// <summary>Returns to the interrupted ride, which needs no other ticket.</summary>
    internal static void GoOn()
    {
        // The tower may have closed and collected the ride since the question came up.
        if (!Tower.HasOpenRide)
        {
            FortuneLotteryDrawPanel.Leave();
            return;
        }

        FortuneReports.Relive(FortuneReliveStep.Resumed);
        FortuneHierarchyManager.Instance.RequestPlan(() =>
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_enter, AfterRestart, 0);
            FortuneEntry.OpenLift();
        });
    }

    private static void Leave()
    {
        FortuneReports.Relive(FortuneReliveStep.GivenUp);
        FortuneLotteryDrawPanel.EndRide();
    }

    private void AskToGiveUp() => HomeUi.Ask(
        Texts.Get(TextId.FortuneGiveUpQuestion), GiveUp, AskToGoOn, Texts.Get(TextId.GiveLevelUp), Texts.Get(TextId.FortuneStay));

    private void GiveUp()
    {
        FortuneReports.Relive(FortuneReliveStep.GivenUp);
        Tower.TowerQuit(isGiveUp: true);
        Run();
    }
}

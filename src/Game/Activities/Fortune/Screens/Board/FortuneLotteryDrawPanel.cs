using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// A ride in the lift. <see cref="FortuneManager"/> has booked each step before the panel plays it, so the panel may be closed at any
/// moment.
/// </summary>
public sealed class FortuneLotteryDrawPanel : Component
{
    private const float FloorSeconds = 0.6f;
    private const float DirectSeconds = 2.4f;
    private const int FirstBombFloor = 2;
    private const int BombPercent = 10;

    public FortuneDial Dial = null!;
    public FortuneDoors Doors = null!;
    public FortuneCards Cards = null!;
    public FortuneTopShow Top = null!;
    public FortuneRewardSlots Rewards = null!;
    public FortuneDestinations Destinations = null!;
    public FortuneDirectButton Direct = null!;
    public FortuneRideGuide Guide = null!;
    public SceneObject LotteryDrawTipObj = null!;
    public Text TipText = null!;
    public SceneObject ExitBtn = null!;

    /// <summary>The character whose pieces the ride can win, on her suitcase.</summary>
    public SceneObject Rider = null!;
    public RewardPicture CharacterFullbodyImg = null!;

    /// <summary>Swallows touches while something moves.</summary>
    public SceneObject Shield = null!;

    private int bombCard = -1;

    private static FortuneManager Tower => FortuneManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>Plays a ride straight to the top, which is paid.</summary>
    public void RideUp()
    {
        Tower.WinDirect();
        StartRoutine(RideToTop());
    }

    /// <summary>Keeps the player from the cards while a payment is under way.</summary>
    internal void Hold(bool isHeld) => Shield.SetActive(isHeld);

    /// <summary>Ends the ride; the player keeps its rewards.</summary>
    public void StopRide()
    {
        // The lift may still be moving.
        StopRoutines();
        EndRide();
    }

    /// <summary>Ends a ride that stands on no bomb, and shows what it has brought.</summary>
    internal static void EndRide()
    {
        var rewards = Tower.GetRewardCache();
        Tower.TowerQuit(isGiveUp: false);
        if (rewards.Count == 0) Leave();
        else HomeUi.Open<FortuneRewardDialog>(GameState.FortuneRewardDialog).OrNone()?.Show(rewards);
    }

    /// <summary>Goes back to the tower's tab, or home when the tower has closed meanwhile.</summary>
    internal static void Leave()
    {
        HomeUi.Close(GameState.FortuneRewardDialog, GameState.FortuneLotteryDrawPanel);
        if (Tower.IsActivated()) OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Fortune);
        else Ui.ShowUI(GameState.MyWorld);
    }

    protected override void OnStart()
    {
        Tower.TowerStart();
        FortunePictures.ShowCharacter(CharacterFullbodyImg);
        Dial.Show(Tower.GetCurFloorId());
        Rewards.Refresh();
        Guide.Begin();
        this.Listen(FortuneManager.Instance.Revived, OnRelived);

        // The save may be another one now. The ride waits in its own.
        this.Listen(KeepAccountSDKDataManagerNew.LoggedIn, ActivityDialogs.GoHome);
        StartRoutine(Tower.IsGotBomb ? ContinueOnBomb() : Arrive());
    }

    private IEnumerator ContinueOnBomb()
    {
        yield return Arrive();
        bombCard = Tower.GetExceptionExitBombCardIndex();
        Cards[bombCard].Owner.SetActive(false);
        Ui.ShowUI(GameState.FortuneReliveDialog);
    }

    /// <summary>The doors open on a floor.</summary>
    private IEnumerator Arrive()
    {
        Shield.SetActive(true);
        Destinations.Refresh();
        ShowTip(FloorTip());

        // Starting a ride takes the panel's first frame.
        yield return null;
        yield return Doors.Open();
        yield return Cards.Deal(Tower.FloorStart());
        Shield.SetActive(false);
        Guide.OnFloor(Tower.GetCurFloorId());
    }

    private void OnCardClick(int number)
    {
        Guide.OnCardTouched();
        var cards = Tower.FloorDrawCard(number - 1);
        if (cards.Count > 0) StartRoutine(TurnOver(number - 1, cards[number - 1]));
    }

    private IEnumerator TurnOver(int index, FortuneItemData item)
    {
        Shield.SetActive(true);
        ShowTip("");
        yield return Cards[index].Reveal(item);
        if (item.IsBomb)
        {
            bombCard = index;
            Ui.ShowUI(GameState.FortuneReliveDialog);
            yield break;
        }

        Cards[index].Owner.SetActive(false);
        yield return Rewards.Collect(Cards[index].Owner, item);
        yield return RideTo(Tower.GetCurFloorId(), FloorSeconds);
        yield return Tower.TowerData.IsAtTop ? ShowTop() : Arrive();
    }

    private IEnumerator RideTo(int floorId, float seconds)
    {
        yield return Doors.Close();
        Cards.Hide();
        yield return Dial.MoveTo(floorId, seconds);
    }

    private IEnumerator RideToTop()
    {
        Shield.SetActive(true);
        ShowTip("");
        HomeUi.PlaySound("go");
        yield return RideTo(FortuneTowerData.TopFloor, DirectSeconds);
        yield return ShowTop();
    }

    private IEnumerator ShowTop()
    {
        ExitBtn.SetActive(false);
        Direct.Owner.SetActive(false);
        Destinations.Owner.SetActive(false);
        Rider.SetActive(false);
        Top.Prepare(Tower.TopPrize!);
        yield return Doors.Open();
        Shield.SetActive(false);
        yield return Top.Celebrate();
    }

    /// <summary>The floor goes on without the card of the bomb.</summary>
    private void OnRelived()
    {
        Cards[bombCard].Owner.SetActive(false);
        Shield.SetActive(false);
        if (Tower.GetNearBySafeFloor() is { } safe)
            ShowTip(Texts.Get(TextId.FortuneNextSafeFloor, safe + 1, Texts.Get(TextId.FortuneLuckyCoins)));
    }

    private static string FloorTip()
    {
        var floor = Tower.GetCurFloorId();
        return FortuneTowerData.IsSafe(floor) ? Texts.Get(TextId.FortuneSafeFloor)
            : floor < FirstBombFloor || !Tower.IsGuideComplete() ? ""
            : Texts.Get(TextId.FortuneBombChance, BombPercent);
    }

    private void ShowTip(string text)
    {
        TipText.Text = text;
        LotteryDrawTipObj.SetActive(text != "");
    }

    private void OnFlyCharacterFragmentClick() => Top.TakePiece();

    private void OnExitPanelClick()
    {
        // The back key also comes while the bomb's card turns, and its own dialog is about to open.
        if (Tower.IsGotBomb) return;

        if (Tower.IsGuideComplete())
            HomeUi.Ask(
                Texts.Get(TextId.FortuneLeaveQuestion), StopRide,
                yesText: Texts.Get(TextId.LeaveWheel), noText: Texts.Get(TextId.FortuneStay));
        else StopRide();
    }

    private void OnToLevelAwardProbabilityClick() => Ui.ShowUI(GameState.FortuneActivityRulePanel);
}

/*
 * Lets the player tap a pet until its heart is full and then collects what it found. Each tap
 * raises the percentage and the marker's heart; at 100 a delayed TakeReward sends the request, and
 * the answer arrives through the manager's EventRewardAnswered. Depending on that answer, the
 * panel closes or drops back to one tap short of full.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The player is close to a pet on the island. Some taps get what it has found, and drags turn the camera round it.</summary>
public sealed class PetInteractivePanel : DataPanelBase, IDrag
{
    private const int FirstPercent = 10;
    private const int PercentPerTap = 15;
    /// <summary>
    /// From here one tap fills the heart. With the steps above the values run 10, 25, 40, 55, 70,
    /// 100, so five taps are needed.
    /// </summary>
    private const int LastTapFrom = 70;
    private const int Full = 100;
    private const float PauseBeforeReward = 0.4f;

    private static readonly StoredBool HasTapped = new("IsEnterPetInteractivePanelFlag", KeyStore.Account);

    public SceneObject GuideObj = null!;
    public SceneObject TipsObj = null!;
    public Text TipsText = null!;
    public SceneObject Tokens = null!;

    private int pointId;
    private int percent = FirstPercent;
    private bool isAsking;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// Looked up anew at each use, so CanTrigger follows the pet's current data. An unknown place
    /// falls back to pet id 0.
    /// </summary>
    private PetData? Pet => PetDataManager.Instance.GetPetDataByPetId((PetEnum)(Home.GetPetPointInfoById(pointId)?.petId ?? 0));

    private bool CanTrigger => Pet is { IsCanTriggerPop: true };

    public override void Init(object? data) => pointId = data is int point ? point : 0;

    /// <summary>
    /// Drops a reward request that is still waiting out its pause.
    /// </summary>
    public override void Reset() => CancelCalls(TakeReward);

    public void OnDrag(PointerEvent e) => Home.TurnAroundPet(e.Movement);

    protected override void OnStart()
    {
        this.Listen(Home.EventRewardAnswered, OnReward);
        TipsObj.SetActive(CanTrigger);
        TipsText.Text = Texts.Get(TextId.TapPet, Pet?.PetName);
        // The hint stays away once the account has made a counting tap.
        GuideObj.SetActive(CanTrigger && !HasTapped.Value);
    }

    private void OnBgClickCallBack()
    {
        Home.PlayPetInteractiveAni(pointId);
        HomeUi.PlaySound("pet");
        // The animation and sound above come first, so a pet with nothing to give, or a full
        // heart, still reacts to taps.
        if (!CanTrigger || percent >= Full) return;

        HasTapped.Value = true;
        GuideObj.SetActive(false);
        percent = percent >= LastTapFrom ? Full : percent + PercentPerTap;
        Home.FindPetMarker(pointId).OrNone()?.ChangeFillVal(percent / (float)Full);
        if (percent == Full) CallLater(TakeReward, PauseBeforeReward);
    }

    private void TakeReward()
    {
        // Held from the request until its answer, so a second call in between sends nothing.
        if (isAsking || Pet is null) return;

        isAsking = true;
        Home.RequestEventReward(Pet.PetId);
    }

    private void OnReward(NetReply<PetHomeConfigResData> reply)
    {
        isAsking = false;
        if (reply.IsOk)
        {
            // A successful answer may lack an item; the panel still closes after the same delay.
            if (reply.Data.rewardItem is { } reward) Celebrate(reward, reply.Data.eventId);
            CallLater(OnClose, CommonAnimation.Seconds);
        }
        else if (reply.Code == PetCode.NothingFound)
        {
            // Here the closing is left to the dialog's callback.
            RequestDialogs.Tell(Texts.Get(TextId.RewardAlreadyTaken), OnClose);
        }
        else
        {
            // Whoever declines can ask again by another tap.
            percent = LastTapFrom;
            RequestDialogs.AskToRetry(TextId.NoNetwork, reply.SendAgain);
        }
    }

    private void Celebrate(CBagItem reward, int eventId)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_event_pet, (int)Pet!.PetId, eventId, reward.itemNum);
        PetUi.FlyTokens(Tokens, reward.itemNum);
    }

    private void OnClose()
    {
        UIManager.Instance.HideUI(GameState.PetInteractivePanel);
        Home.FindPetMarker(pointId).OrNone()?.ResetShowTex();
        Home.ClosePetInteractive(pointId);
        Home.OpenOperator();
    }
}

/*
 * Keeps the skip toggle in step with ArenaManager, which holds the settings. Refresh first settles
 * a pending offer, then reads the toggle, the card count and the mark from the manager. A tap goes
 * to SkipAsVip or SkipByRankOrCard, the choice is stored, and Refresh runs again. Buying VIP also
 * leads to Refresh.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Arena;

/// <summary>
/// Whether battles are watched or lead straight to their result. Skipping needs VIP, a high rank or a skip card, and is offered from the
/// tenth battle on.
/// </summary>
public sealed class ArenaSkipChoice : Component
{
    private const int BattlesBefore = 10;
    private const float VipNoticeSeconds = 2.5f;

    /// <summary>
    /// True while Refresh sets the toggle itself. Without it, a change raised by that assignment
    /// would be stored as the player's choice and call Refresh again.
    /// </summary>
    private bool isShowing;

    public Toggle SkipToggle = null!;

    /// <summary>The skip cards that the player has; marked while the next battle uses one.</summary>
    public Text CardCount = null!;
    public SceneObject CardMark = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static bool IsVip => VipDataManager.Instance.IsVip();

    public void Refresh()
    {
        Owner.SetActive(Arena.GetBattleNumber() >= BattlesBefore);
        // Comes before the toggle is read, because it may store a choice.
        TakeOverOffer();
        isShowing = true;
        SkipToggle.IsOn = Arena.IsSkipBattleDetailAnim();
        isShowing = false;
        CardCount.Text = $"{Arena.GetSkipCardNum()}";
        CardMark.SetActive(Arena.IsUseSkipCard());
    }

    protected override void OnStart()
    {
        Refresh();
        this.Listen(VipDataManager.Instance.StateChanged, OnVipBought);
    }

    /// <summary>A player who was told of the right to skip, and has not chosen yet, skips.</summary>
    private static void TakeOverOffer()
    {
        var mayAlreadySkip = IsVip ? Arena.GetVipSkipState() : Arena.GetSkipBattleDetailAnimation();
        // Only a missing key counts as not chosen, so a stored refusal is not overwritten.
        if (mayAlreadySkip && !UserDataManager.Instance.HasKey(ArenaKeys.LastSkipChoice.Name)) Arena.SetUserLastSkipSelect(true);
        // Clearing this when VIP has ended lets SkipAsVip show its notice again if the player
        // returns to VIP.
        if (!IsVip) Arena.SetVipSkipState(false);
    }

    private void SkipBattleChangeValueClick(bool isOpen)
    {
        if (isShowing) return;

        if (!isOpen) Arena.SetSkipBattleDetailAnimation(false);
        else if (IsVip) SkipAsVip();
        else SkipByRankOrCard();
        // Written after SkipAsVip, which needs the old value to tell whether its notice is due.
        Arena.SetVipSkipState(IsVip && isOpen);
        Arena.SetUserLastSkipSelect(isOpen);
        // The toggle ends up where the manager says, which need not be where the tap put it.
        Refresh();
    }

    private static void SkipAsVip()
    {
        if (!Arena.GetVipSkipState())
        {
            // A VIP whose rank also allows skipping gets the rank's setting switched on as well.
            if (Arena.IsCanTierSkipBattleDetailAnim())
            {
                Arena.SetSkipBattleDetailAnimation(true);
                Arena.SetShowSkipBattleDetailAnimationDialog(true);
            }

            UIManager.Instance.ShowDynamicAni(new DynamicAnimationData
            {
                AnimationPrefabPath = "prefab/UI/DynamicAnimations/VipTime_fx",
                DurationTime = VipNoticeSeconds,
                ChangeData = Texts.Get(TextId.ArenaVipSkips),
            });
        }

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_skip, 1, 1);
    }

    private static void SkipByRankOrCard()
    {
        if (Arena.IsCanTierSkipBattleDetailAnim())
        {
            Arena.SetSkipBattleDetailAnimation(true);
            HomeUi.Toast(TextId.ArenaRankSkips);
        }
        else if (Arena.IsCanUseSkipCard()) HomeUi.Toast(TextId.ArenaCardSkips);
        else
        {
            // Without rank or card nothing is switched on here; the question names the rank needed
            // and leads to the VIP offer.
            var needed = Arena.GetTierNameById(CommonConfigManager.Instance.GetSkipArenaBattleAnimationNeed());
            HomeUi.Ask(Texts.Get(TextId.ArenaSkipNeeds, needed), VipOffer.Open);
        }
    }

    private void OnVipBought()
    {
        HomeUi.Close(GameState.VipBannerPopPanel);
        Refresh();
    }
}

/*
 * Presents a waiting reward and carries it through claim, flight and stamp. OnStart copies the
 * selection and fills the texts; the button asks the manager to claim, and the result returns
 * through an event to OnClaimEnded. Success starts the flight to the top bar, whose end raises the
 * stamp event for the card in the list and closes the panel. A failed claim closes it at once.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Progress;

/// <summary>Shows the reward of a pin or a medal, claims it, and lets the goods fly to the top bar.</summary>
public sealed class AchievementRewardPanel : Component
{
    public AchievementEmblem Emblem = null!;
    public Text Title = null!;
    public Text Description = null!;
    public SceneObject DiamondItem = null!;
    public Text DiamondNumText = null!;
    public Text CoinNumText = null!;

    /// <summary>The state that this template stands for.</summary>
    public GameState State;

    private int achieveId;
    private AchievementType type;
    /// <summary>
    /// Set by the result of the claim, so that taps made while the goods are flying do not claim
    /// again.
    /// </summary>
    private bool isPaid;

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void OnGetBtnCallBack()
    {
        if (!isPaid) Manager.Claim(achieveId, type);
    }

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(State);

    /// <summary>
    /// The id and type are copied here, so the claim and the later stamp keep to this achievement
    /// even if the manager's selection changes.
    /// </summary>
    protected override void OnStart()
    {
        (achieveId, type) = (Manager.CurAchieveId, Manager.CurAchieveType);
        this.Listen(Manager.OnGetAchieveRewardSulAima, OnClaimEnded);
        DiamondItem.SetActive(HomeUi.IsPaymentEnabled);
        var current = Manager.GetCurAchieveData();
        if (current is CityAchievement city) Show(city);
        if (current is SysAchievement achievement) Show(achievement);
    }

    private void Show(CityAchievement city)
    {
        Emblem.Show(city);
        Show(city.NameId, Texts.Get(TextId.AchievementEarned), Manager.GetRewardInfoById(city.PrizeId));
    }

    private void Show(SysAchievement achievement)
    {
        // The emblem shows the level after this one. A badge counts from None, a counter from the
        // last level it claimed.
        var claimed = achievement.IsBadge ? SysAchievementLevel.None : achievement.SysAchievementRewardLevel;
        var value = achievement is { IsBadge: true, UserCurrent: > 0 }
            ? $"{achievement.UserCurrent}"
            : Manager.GetNextLevelCount(achievement, claimed);
        Emblem.Show(achievement, claimed + 1);
        Show(achievement.NameId, AchievementTexts.Describe(achievement, value), Manager.NextRewardOf(achievement));
    }

    private void Show(int nameId, string description, RewardInfo reward)
    {
        (Title.Text, Description.Text) = (Texts.Get(nameId), description);
        (DiamondNumText.Text, CoinNumText.Text) = (Texts.Number(reward.Diamonds), Texts.Number(reward.Coins));
    }

    private void OnClaimEnded(bool isSuccess)
    {
        isPaid = isSuccess;
        // Without a top bar there is nowhere to fly to, so a paid claim also ends here, without
        // the stamp.
        if (!isSuccess || App.Current.World.FindComponent<TopInfoUI>() is not { } bar)
        {
            OnCloseBtnCallBack();
            return;
        }

        List<CommonAnimationType> goods = [CommonAnimationType.Diamond, CommonAnimationType.Coin];
        List<Vector3> targets = [bar.DiamondIconObj.Position, bar.GoldIconObj.Position];
        // Both lists hold diamonds at 0 and coins at 1 and must keep the same order; starting at 1
        // drops the diamonds from both when payment is off.
        var first = HomeUi.IsPaymentEnabled ? 0 : 1;
        HomeUi.PlaySound("reward");
        UIManager.Instance.ShowAnimation(goods[first..], targets[first..], UIGroup.FIRST, OnGoodsArrived);
    }

    private void OnGoodsArrived()
    {
        // The stamp is raised before the check, so it does not depend on the panel still being
        // there.
        Manager.OnPlayAchieveItemAni.Raise(achieveId);
        if (this != null) OnCloseBtnCallBack();
    }
}

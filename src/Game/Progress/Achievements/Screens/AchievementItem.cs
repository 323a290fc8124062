/*
 * Fills one card from an achievement's id and type, and turns a tap on it into the matching detail
 * screen. InitData can run again on the same card with another id, so the stored pair decides what
 * a later tap or celebration refers to. A tap first hands the pair to the manager, from which the
 * opened screen reads its subject. The stamp is played by an event that carries an id, and only a
 * card holding that id reacts.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Progress;

/// <summary>The card of one achievement in the list.</summary>
public sealed class AchievementItem : Component
{
    public AchievementEmblem Emblem = null!;
    public Text AchieveName = null!;
    public Text Goal = null!;
    public SceneObject ImgGift = null!;
    public SceneObject FireworksFx = null!;

    private AchievementType type;

    public int AchieveId { get; private set; }

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    public void InitData(int achieveId, AchievementType achievementType)
    {
        // A card that takes over another achievement must not keep the previous one's fireworks,
        // while a redraw with the same id leaves them running.
        if (achieveId != AchieveId) FireworksFx.SetActive(false);
        (AchieveId, type) = (achieveId, achievementType);
        if (type == AchievementType.City && Manager.GetCityAchievementById(achieveId) is { } city) Show(city);
        else if (Manager.GetSysAchievementById(achieveId) is { } achievement) Show(achievement);
    }

    public void OnAchievementItemClick()
    {
        // The selection has to be stored first, because the switch below asks for the current
        // achievement and so do the screens it opens.
        Manager.SetCurAchieveType(type, AchieveId);
        UIManager.Instance.ShowUI(Manager.GetCurAchieveData() switch
        {
            CityAchievement { IsReward: true } => GameState.AchievementRewardPanel,
            SysAchievement { IsReward: true } => GameState.SysAchievementRewardPanel,
            SysAchievement when !Manager.GetSysAchievementIsMaxLevel(AchieveId) => GameState.SysAchievementPopPanel,
            _ => GameState.AchievementPopPanel,
        });
    }

    protected override void OnCreated() => this.Listen(Manager.OnPlayAchieveItemAni, Celebrate);

    protected override void OnDisabled() => FireworksFx.SetActive(false);

    private void Show(CityAchievement city)
    {
        var isUnderWay = city.CityAchievementState == CityAchievementState.Active;
        AchieveName.Text = Texts.Get(city.NameId) + (isUnderWay ? $" ({city.FinishedCount}/{city.LevelIdList.Count})" : "");
        Goal.Text = AchievementTexts.Describe(city);
        Emblem.Show(city);
        ImgGift.SetActive(city.IsReward);
    }

    /// <summary>From the first one on, it shows the medal that was claimed last, not one that still waits.</summary>
    private void Show(SysAchievement achievement)
    {
        // A badge takes its name and emblem from the one received in its group, or from itself
        // when there is none; goal and gift still follow the achievement passed in.
        var shown = achievement.IsBadge ? Manager.ReceivedInGroup(achievement) ?? achievement : achievement;
        AchieveName.Text = Texts.Get(shown.NameId);
        Goal.Text = AchievementTexts.GoalWithCount(achievement);
        Emblem.Show(shown, shown.SysAchievementRewardLevel);
        ImgGift.SetActive(achievement.IsReward);
    }

    private void Celebrate(int achieveId)
    {
        if (achieveId != AchieveId) return;
        // Switching the effect off first lets it start over when it is still active from an
        // earlier stamp.
        FireworksFx.SetActive(false);
        FireworksFx.SetActive(true);
        Emblem.Get<Animator>()!.Play("Stamp");
        HomeUi.PlaySound("stamp");
    }
}

/*
 * Presents one won reward and offers two ways on: taking note of it, or going to the place where
 * it is used. Init picks picture, name and buttons from the reward data. Closing by
 * OnClickGetRewardBtn raises signals that others wait for, among them the island guide, while
 * OnClickInLevelBtn opens the build tray or loads the island or small house scene.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>Presents something for the island or the small house that the player has won, and leads to where it is used.</summary>
public sealed class PetHomeLevelRewardPanel : DataPanelBase
{
    internal const string AreaPicture = "pass/island";
    private const int GuideStepReward = 4;

    private PetHomeLevelRewardData? reward;

    public RewardPicture LevelRewardIcon = null!;
    public Text LevelNameTxt = null!;
    public SceneObject GetLevelBtnObj = null!;
    public SceneObject InLevelBtnObj = null!;

    private static UIManager Ui => UIManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// The cast to a nullable lets a missing current state compare as unequal instead of failing.
    /// </summary>
    private static bool IsIn(StateName state) => (StateName?)GameApp.State.CurrentState?.GetName() == state;

    public override void Init(object? data)
    {
        if (data is not PetHomeLevelRewardData shown) return;

        reward = shown;
        var goods = (GoodsType)shown.RewardId;
        // An area is not a kind of goods, so it has a fixed picture and caption; the id of other
        // rewards is read as goods.
        if (shown.RewardType == PetHomeLevelRewardType.AreaPoint) LevelRewardIcon.Show(Resources.Load<Sprite>(AreaPicture));
        else LevelRewardIcon.ShowGoods(goods);
        LevelNameTxt.Text = shown.RewardType == PetHomeLevelRewardType.AreaPoint
            ? Texts.Get(TextId.NewArea)
            : GoodItemsManager.Instance.GetIconName(goods);
        // The guide continues on LevelRewardClosed, which the other button does not raise, so that
        // button is hidden during the guide.
        InLevelBtnObj.SetActive(!shown.IsFromGuide);
        HomeUi.PlaySound("reward");
        if (shown.IsFromGuide) CallLater(PointAtButton, 0.1f);
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// Completing the guide step runs the same handler as the button, so the panel closes and the
    /// signals are raised in both cases.
    /// </summary>
    private void PointAtButton() => GuideMgr.Instance.Show(
        UIGroup.SECOND, new(GuideIdType.PetHome, GuideStepReward, OnClickGetRewardBtn) { Target = GetLevelBtnObj, HidesShade = true });

    private void OnClickGetRewardBtn()
    {
        Ui.HideUI(GameState.PetHomeLevelRewardPanel);
        // Raised after the panel is hidden, because the guide answers by showing its next step.
        Home.LevelRewardClosed.Raise();
        PetHomeBattleManager.Instance.RewardPanelClosed.Raise();
    }

    /// <summary>Inside the island the tray opens at once; from elsewhere the way leads through its scene.</summary>
    private void OnClickInLevelBtn()
    {
        // Stays null until Init has received valid data.
        if (reward is not { } shown) return;

        var isForHouse = shown.RewardType == PetHomeLevelRewardType.HousePape;
        // Something for the small house needs its own scene, so it takes the longer way even when
        // the player is already on the island.
        if (!isForHouse && IsIn(StateName.PetHomeState))
        {
            Ui.HideAllUI();
            Home.EnterEditMode(PetHomeEditMode.Build, new(TabOf(shown.RewardType)));
            return;
        }

        Ui.HideUI(GameState.PetHomeLevelRewardPanel);
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        Ui.HideAllUI();
        // A new area leads to building and a plan to the list of all plans; a sky or decoration
        // names no special target.
        if (isForHouse) SmallHouseManager.Instance.LoadSmallHouseScene(HouseTabOf((GoodsType)shown.RewardId));
        else Home.LoadPetHomeScene(shown.RewardType switch
        {
            PetHomeLevelRewardType.AreaPoint => HomeJumpToScene.Build,
            PetHomeLevelRewardType.DrawingPape => HomeJumpToScene.AllBuild,
            _ => HomeJumpToScene.None,
        });
    }

    private static BuildBtnTypeEnum TabOf(PetHomeLevelRewardType type) => type switch
    {
        PetHomeLevelRewardType.HomeSky => BuildBtnTypeEnum.Sky,
        PetHomeLevelRewardType.Decorate => BuildBtnTypeEnum.Decorate,
        _ => BuildBtnTypeEnum.Build,
    };

    /// <summary>
    /// Ground pieces are told apart by their goods subtype, as the reward type is the same for
    /// everything in the house.
    /// </summary>
    private static HouseBtnTypeEnum HouseTabOf(GoodsType goods) =>
        GoodItemsManager.Instance.GetSubType(goods) == GoodsSubType.SmallHouse_GroundBase
            ? HouseBtnTypeEnum.Ground
            : HouseBtnTypeEnum.Build;
}

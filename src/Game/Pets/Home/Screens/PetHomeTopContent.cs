/*
 * Keeps the level, the experience bar and the reward mark of the upper strip in step with the
 * home, and leads from its buttons to help, shop, level and token screens. Other screens also use
 * its HomeTokens object as the place for flying tokens.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>The upper strip of the pet home and the small house: goods, and the level of the home with its rewards.</summary>
public sealed class PetHomeTopContent : Component
{
    public Text ExpInfoText = null!;
    public Image ExpSliderImg = null!;
    public SceneObject RedPointImage = null!;

    /// <summary>Where won tokens fly to.</summary>
    public SceneObject HomeTokens = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Home.Changed, Refresh);
        // The signal tells only of later changes, so the first values are drawn here.
        Refresh();
    }

    private void Refresh()
    {
        ExpInfoText.Text = Texts.Get(TextId.KitCharacterLevel, Home.GetHomeLevel());
        ExpSliderImg.FillAmount = Home.GetLevelShare();
        RedPointImage.SetActive(Home.IsHaveLevelRewardCanReceive());
    }

    private void OnHelpBtnCallBack() => Ui.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(TextId.PetHomeHelp, true, GuideIdType.PetHome));

    private void OnClickDiamondAddCallBack() =>
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Diamond);

    private void OnClickGoldAddCallBack() =>
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin);

    private void OnClickLevelBtnCallback()
    {
        // Ignored while a pet's details are open, so the level screen does not come up over them.
        if (!Ui.IsOpenPanel(GameState.PetDetailsPanel)) Home.OnGotoUpLevel();
    }

    private void OnClickTokenBtnCallback()
    {
        // Any one of these three open panels is enough to make the token button do nothing.
        GameState[] busy = [GameState.PetDetailsPanel, GameState.PetListPanel, GameState.PetChoicePanel];
        if (!busy.Any(Ui.IsOpenPanel)) Ui.ShowUI(GameState.PetTokenDetailsPanel, UIGroup.SECOND);
    }
}

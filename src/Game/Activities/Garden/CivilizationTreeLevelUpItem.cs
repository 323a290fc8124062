/*
 * Draws one main property's level: the plant, its texts, and either the button or the flowers
 * gathered for the next level. Show remembers the record it drew, so the next call can tell a
 * risen level from a first drawing and animate only the rise. A press hands the remembered
 * property to the dialog, and the new level returns through Show once the manager raises Changed.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The garden's level in one main property: a flower that grows with it, and what the next level costs.</summary>
public sealed class CivilizationTreeLevelUpItem : Component
{
    private const float GrowTime = 0.6f;
    private const float SmallestFlower = 0.6f;

    public SceneObject Sprout = null!;
    public Image Flower = null!;
    public Image Picture = null!;
    public Text NameText = null!;
    public Text Level = null!;
    public Text Addition = null!;
    public SceneObject Flowers = null!;
    public Image FlowerIcon = null!;
    public Text FlowersText = null!;
    public Image Fill = null!;
    public Button LevelUpBtn = null!;
    public SceneObject Cost = null!;
    public Image CostIcon = null!;
    public Text CostText = null!;
    public SceneObject RedDot = null!;
    public SceneObject TopLevel = null!;

    private CivilizationTreeLevelUpItemData? shown;

    public void Show(CivilizationTreeLevelUpItemData level)
    {
        // Must be worked out before shown is replaced. On the first call shown is null, so the
        // first comparison fails and nothing is animated; the same holds when the row is given
        // another property.
        var hasRisen = shown?.civilizationTreeType == level.civilizationTreeType && level.currLevelNum > shown.currLevelNum;
        shown = level;
        var property = level.civilizationTreeType;
        (Picture.Sprite, NameText.Text) = (property.Picture, property.Name);
        Level.Text = Texts.Get(TextId.KitCharacterLevel, level.currLevelNum);
        Addition.Text = Texts.Get(TextId.GardenAddition, property.Name, Texts.Percent(level.currMainProperAddition));
        ShowPlant(level, hasRisen);
        ShowNextLevel(level);
    }

    private void ShowPlant(CivilizationTreeLevelUpItemData level, bool hasRisen)
    {
        Flower.Sprite = FlowerIcon.Sprite = CostIcon.Sprite = CivilizationTreeManager.Instance.GetFlowerSprite(level.civilizationTreeType);
        Flower.Owner.SetActive(level.currLevelNum > 0);
        Sprout.SetActive(level.currLevelNum == 0);
        // Grows evenly from the smallest size to 1: level 5 of 10 gives 0.6 + 0.4 * 5 / 10 = 0.8.
        // The float factor comes first, which avoids integer division, and Max prevents a division
        // by zero.
        var size = SmallestFlower + (1 - SmallestFlower) * level.currLevelNum / Math.Max(level.maxLevelNum, 1);
        // After a rise the flower starts at half its new size, such as 0.4 for 0.8, and the
        // animation brings it to the full one.
        Flower.Owner.LocalScale = new Vector3(hasRisen ? size * 0.5f : size);
        if (hasRisen) Animate.Scale(Flower.Owner, size, GrowTime).Ease(Ease.OutBack);
    }

    /// <summary>The button takes the place of the bar of flowers, whose count then stands above the plant.</summary>
    private void ShowNextLevel(CivilizationTreeLevelUpItemData level)
    {
        var isTop = level.currLevelNum >= level.maxLevelNum;
        // The state in the record decides, not a comparison of the two flower counts below.
        LevelUpBtn.Interactable = level.cTreeUpLevelStateType == CTreeUpLevelStateType.CanUpLeve;
        LevelUpBtn.Owner.SetActive(LevelUpBtn.Interactable);
        RedDot.SetActive(LevelUpBtn.Interactable);
        Cost.SetActive(LevelUpBtn.Interactable);
        TopLevel.SetActive(isTop);
        // Hidden at the top level and whenever the button is visible, so bar and button never show
        // together.
        Flowers.SetActive(!isTop && !LevelUpBtn.Interactable);
        FlowersText.Text = CostText.Text = Texts.Progress(level.currFruitNum, level.reqUpgradeNum);
        // The cast keeps the fraction: 3 of 4 flowers fill 0.75, where integer division would give
        // 0. A requirement of 0 is treated as 1.
        Fill.FillAmount = level.currFruitNum / (float)Math.Max(level.reqUpgradeNum, 1);
    }

    private void OnClickLevelUp()
    {
        if (shown is not null) CivilizationTreeLevelUpDialog.LevelUp(shown.civilizationTreeType);
    }
}

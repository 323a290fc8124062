/*
 * Fills one row of the garden with a property's level, bonus and fruit count, and sends a click on
 * to CivilizationTreeLevelUpDialog.LevelUp. Show keeps the data it was given; that is how the
 * click knows its property, and how the next Show can tell that the level rose.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>The garden's level in one main property, and what the next one costs.</summary>
public sealed class CivilizationTreeLevelUpItem : Component
{
    private const float GrowTime = 0.4f;

    public Image Picture = null!;
    public Text NameText = null!;
    public Text Level = null!;
    public Text Addition = null!;
    public Image Flower = null!;
    public Text Flowers = null!;
    public Button LevelUpBtn = null!;
    public Text LevelUpText = null!;
    public SceneObject RedDot = null!;

    private CivilizationTreeLevelUpItemData? shown;

    public void Show(CivilizationTreeLevelUpItemData level)
    {
        // Must run before shown is overwritten. Level 3 followed by 4 of the same property
        // celebrates; the first Show, or a row that changes to another property, does not.
        var hasRisen = shown?.civilizationTreeType == level.civilizationTreeType && level.currLevelNum > shown.currLevelNum;
        shown = level;
        var property = level.civilizationTreeType;
        var isTop = level.currLevelNum >= level.maxLevelNum;
        (Picture.Sprite, NameText.Text) = (property.Picture, property.Name);
        Level.Text = Texts.Get(TextId.KitCharacterLevel, level.currLevelNum);
        Addition.Text = Texts.Get(TextId.GardenAddition, property.Name, Texts.Percent(level.currMainProperAddition));
        Flower.Sprite = CivilizationTreeManager.Instance.GetMainProperMainFruitSprite(property);
        // At the top level there is no next price, so the bare fruit count replaces the progress.
        Flowers.Text = isTop ? Texts.Number(level.currFruitNum) : Texts.Progress(level.currFruitNum, level.reqUpgradeNum);
        LevelUpText.Text = Texts.Get(isTop ? TextId.GardenTopLevel : TextId.LevelUpButton);
        LevelUpBtn.Interactable = level.cTreeUpLevelStateType == CTreeUpLevelStateType.CanUpLeve;
        RedDot.SetActive(LevelUpBtn.Interactable);
        if (hasRisen) Celebrate();
    }

    private void Celebrate()
    {
        // Starts enlarged, so that the animation shrinks the picture back to its normal scale of
        // 1.
        Picture.Owner.LocalScale = new Vector3(1.5f);
        Animate.Scale(Picture.Owner, 1, GrowTime).Ease(Ease.OutBack);
    }

    private void OnClickLevelUp()
    {
        if (shown is not null) CivilizationTreeLevelUpDialog.LevelUp(shown.civilizationTreeType);
    }
}

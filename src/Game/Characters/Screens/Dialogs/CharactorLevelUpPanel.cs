/*
 * Puts levels and star stages on one integer scale, so that the slider, the buttons and the cost
 * list work alike for both. Init derives current and limit from the record and the input. Each
 * change of target then goes through Choose, which clamps the wish and redraws everything that
 * depends on it. The up button passes target - current, the number of steps, to
 * CharacterStarLevelManager. When that manager reports bought items, Choose runs again with the
 * same target.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Lets the player choose how many levels or star stages to gain at once, and shows what that costs.</summary>
public sealed class CharactorLevelUpPanel : CharacterDialog
{
    private const int StepsPerStar = 6;

    public Text Title = null!;
    public CharacterPortrait Head = null!;
    public Text TargetText = null!;
    public Text LimitText = null!;
    public Slider Progress = null!;
    public Button ReductionBtn = null!;
    public Button AddBtn = null!;
    public SceneObject ItemObjs = null!;
    public Text UpBtnText = null!;

    private CharacterData? currentData;
    private CharacterUpType upType;

    // Levels, or stars counted in stages.
    private int current;
    private int target;
    private int limit;

    protected override GameState State => GameState.CharactorLevelUpPanel;

    private static CharacterStarLevelManager Upgrades => CharacterStarLevelManager.Instance;

    private bool IsStar => upType == CharacterUpType.Star;

    public override void Init(object? data)
    {
        // The guard stands before the first assignment. While currentData is null, Choose and the
        // up button do nothing.
        if (data is not ResCharacterPanelData input || CharacterUi.RecordOf(input.CharacterEnum) is not { } character) return;
        (currentData, upType) = (character, input.CharacterUpType);
        // A star counts as six stages: star 2 with stage 3 becomes 2 * 6 + 3 = 15, and StarText
        // splits 15 back into 2 and 3.
        current = IsStar ? character.StarLevel * StepsPerStar + character.StarSubLevel : character.CurrentLevel;
        // Keeps the limit at least one step above current, because Math.Clamp in Choose throws
        // when its lower bound exceeds its upper one. Level 30 with an allowed maximum of 30 gives
        // 31.
        limit = Math.Max(current + 1, IsStar ? input.CanStarLevelMax * StepsPerStar + input.CanSubStarLevelMax : input.CanLevelMax);

        Title.Text = Texts.Get(IsStar ? TextId.StarUpTitle : TextId.LevelUpTitle);
        UpBtnText.Text = Texts.Get(IsStar ? TextId.StarUpButton : TextId.LevelUpButton);
        LimitText.Text = Texts.Get(TextId.UpgradeLimit, IsStar ? StarText(limit) : Texts.Get(TextId.KitCharacterLevel, limit));
        Head.Show(CharacterPictures.Header(character, character.CharacterLevel));
        (Progress.Max, Progress.Min) = (limit, current);
        Choose(current + 1);
    }

    /// <summary>
    /// The cast drops the fraction. The slider starts at current, but Choose writes back at least
    /// current + 1.
    /// </summary>
    public void SliderChangeValue(float value) => Choose((int)value);

    public void OnReductionBtnClick() => Choose(target - 1);

    public void OnAddBtnClick() => Choose(target + 1);

    public void OnUpBtnClick()
    {
        if (currentData is null) return;
        // Works on a copy of the usual options, whose callback takes the same way out as the close
        // button.
        var options = CharacterStarLevelManager.UsualOptions with { OnAlertClosed = OnCloseBtnClickBack };
        if (IsStar) Upgrades.UpdateCharacterStar(target - current, currentData.Id, options);
        else Upgrades.UpdateCharacterLevel(target - current, currentData.Id, options);
    }

    public void OnCloseBtnClickBack()
    {
        Close();
        Characters.LevelUpClosed.Raise();
    }

    protected override void OnCreated() => this.Listen(Upgrades.LevelItemsBought, OnItemsBought);

    /// <summary>A rise changes the goods too, but has closed this dialog by then.</summary>
    private void OnItemsBought()
    {
        // The subscription is made on creation and not tied to the dialog being open, hence the
        // check. Passing the old target keeps the player's choice and rebuilds the costs.
        if (UIManager.Instance.IsOpenPanel(State)) Choose(target);
    }

    private static string StarText(int step) => Texts.Get(TextId.CharacterStarStage, step / StepsPerStar, step % StepsPerStar);

    private void Choose(int wanted)
    {
        if (currentData is not { } data) return;
        // With current 10 and limit 15, a wish for 10 gives 11 and a wish for 20 gives 15, so at
        // least one step is chosen.
        Progress.Value = target = Math.Clamp(wanted, current + 1, limit);
        TargetText.Text = IsStar ? StarText(target) : $"{Texts.Get(TextId.CharacterLevelLabel)} {target}/{limit}";
        ReductionBtn.Interactable = target > current + 1;
        AddBtn.Interactable = target < limit;

        // The record prices the first step, the tables all further ones.
        var costs = (IsStar ? data.StarUpItemList : data.LevelUpItemList).ConvertAll(first => new CBagItem
        {
            itemId = first.itemId,
            itemNum = first.itemNum
                + Characters.GetNeedCostNumByLvAndType(data.Rarity, current + 1, target, (GoodsType)first.itemId, upType),
        });
        // For current 10 and target 13, each amount is the record's own price plus what the tables
        // give for the bounds 11 and 13.
        CostSlot.Fill(ItemObjs, costs, data, OnIconClickCallBack);
    }

    private void OnIconClickCallBack(GoodsType goods)
    {
        // Bypasses OnCloseBtnClickBack, so this method does not itself raise LevelUpClosed before
        // it leads to the place where the goods are found.
        Close();
        CharacterUi.Open(GameState.CharacterHowToGetNeedGoodsDialog, goods);
    }
}

/*
 * Shows a character's level, experience, attributes and the cost of the next level, and sends the
 * request for it. Init sets the bar without motion, RefreshCharacterInfo redraws everything except
 * the bar, and RefreshCharacterProgressInfo animates it.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The tab for a character's level and attributes.</summary>
public sealed class CharacterDetailItemLevelUp : CharacterDetailItemBase
{
    private const float BarSeconds = 0.5f;

    public Text LevelText = null!;
    public Text ExpText = null!;
    public Image Fill = null!;
    public SceneObject UpLevelObj = null!;
    public SceneObject UpLevelMaxObj = null!;
    public Text MaxLevelText = null!;
    public Button BtnLevelUp = null!;
    public SceneObject LevelUpRedPointObj = null!;

    public override CharacterDetailsUpEnum Kind => CharacterDetailsUpEnum.LevelUp;

    /// <summary>
    /// A MaxLevel of 0 does not count as the top; otherwise level 0 of 0 would show a full bar and
    /// the panel for the last level.
    /// </summary>
    private bool IsAtTop => Data.MaxLevel > 0 && Data.CurrentLevel >= Data.MaxLevel;

    /// <summary>
    /// 30 of 120 gives 0.25, and 150 of 100 is held at 1. The divisor is at least 1, so a
    /// NextLevelExp of 0 cannot divide by zero.
    /// </summary>
    private float Progress => IsAtTop ? 1 : Math.Min(1, Data.LevelCurExp / (float)Math.Max(1, Data.NextLevelExp));

    public override void Init(CharacterData data)
    {
        base.Init(data);
        // A motion left from the previous character would overwrite the fill set next.
        Animate.Kill(Fill);
        Fill.FillAmount = Progress;
    }

    public override void RefreshCharacterInfo()
    {
        LevelText.Text = $"{Texts.Get(TextId.CharacterLevelLabel)} {Data.CurrentLevel}/{Data.MaxLevel}";
        ExpText.Text = $"{Texts.Get(TextId.CharacterExp)}{Texts.Progress(Data.LevelCurExp, Data.NextLevelExp)}";
        // Inactive lines are counted too, because a line's place in the hierarchy decides its
        // attribute: index 0 is attribute 1, the numbering SpecialId uses.
        foreach (var (index, line) in Owner.GetAllBelow<AttributeLine>(withInactive: true).Index())
        {
            var value = Data.BaseAttribList.ElementAtOrDefault(index);
            // AttribAddList holds totals after the next level, so 130 over a current 120 shows
            // +10.
            var gain = !IsAtTop && index < Data.AttribAddList.Count ? $"+{Data.AttribAddList[index] - value}" : "";
            line.Show(index + 1, value, gain, isMain: index + 1 == Data.SpecialId);
        }

        ShowCosts(Data.LevelUpItemList, GoodsType.Charactor_UpLevel);
        UpLevelObj.SetActive(!IsAtTop);
        UpLevelMaxObj.SetActive(IsAtTop);
        MaxLevelText.Text = Data.CurView < Data.MaxView
            ? Texts.Get(TextId.CharacterNeedsKnowledge, Data.CurView + 1)
            : Texts.Get(TextId.CharacterTopLevel);
        // Only a locked character switches the button off; missing material merely fades it in the
        // next call.
        BtnLevelUp.Interactable = Data.IsUnlocked();
        ShowReadiness(BtnLevelUp, Data.LevelUpItemList);
        LevelUpRedPointObj.SetActive(Data.IsHaveCharacterCanUpLevel());
    }

    /// <summary>The bar runs to its end once, however many levels were gained.</summary>
    public void RefreshCharacterProgressInfo() => MoveBar(1).OnDone(() =>
    {
        // Progress is read after the first run has ended, so the second run goes to the record's
        // value at that time.
        Fill.FillAmount = 0;
        MoveBar(Progress);
    });

    public void OnBtnLevelUpCallBack() => CharacterStarLevelManager.Instance.RequestLevelCheck(Data.Id);

    private Motion MoveBar(float to)
    {
        Animate.Kill(Fill);
        return Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, to, BarSeconds).Ease(Ease.Linear);
    }
}

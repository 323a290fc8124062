/*
 * Shows a character's star road as closed, with the kit progress that opens it, as open with a
 * next step, or as complete. OnStarRoadBtnCallBack sends a step and sets isWaiting, which keeps
 * the button off through each refresh. OnAnswered clears it and redraws, so it must be called
 * after a failure as well as a success, or the button stays off.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The tab for a character's star road, which opens once all levels of its kit are unlocked.</summary>
public sealed class CharacterDetailItemStarRoad : CharacterDetailItemBase
{
    public Text NameTipsText = null!;
    public Text AddTipsText = null!;
    public SceneObject StarRoadNeedFinishKitPanelObj = null!;
    public CharacterPortrait KitUnCompleteImg = null!;
    public CharacterPortrait KitCompleteImg = null!;
    public Image Fill = null!;
    public Text KitCompleteNumText = null!;
    public Text StarRoadUnlockText = null!;
    public SceneObject AddPropertyObj = null!;
    public BonusLine Rate = null!;
    public SceneObject ClosedObj = null!;
    public Text FirstRateText = null!;
    public SceneObject StepObj = null!;
    public Button StarRoadBtn = null!;
    public SceneObject StarRoadRedPointObj = null!;
    public SceneObject StarRoadMaxObj = null!;
    public Text StarRoadMaxText = null!;

    /// <summary>
    /// Belongs to the tab and not to a character, so it holds when Init shows another one while a
    /// step is under way.
    /// </summary>
    private bool isWaiting;

    public override CharacterDetailsUpEnum Kind => CharacterDetailsUpEnum.StarRoad;

    private static CharacterStarRoadManager Road => CharacterStarRoadManager.Instance;

    public override void RefreshCharacterInfo()
    {
        var isOpen = Road.GetStarRoadIsUnlocked(Data.MannerData);
        // Requires an open road, so that a closed one with counts of 0 of 0 is not shown as
        // complete.
        var isAtTop = isOpen && Data.CurAstrology >= Data.MaxAstrology;
        NameTipsText.Text = $"{Data.GetCommonName()} · {Texts.Get(Road.GetCharacterConstellationNameId(Data.Id))}";
        AddTipsText.Text = Texts.Get(TextId.StarRoadStep, Data.CurAstrology);
        StarRoadNeedFinishKitPanelObj.SetActive(!isOpen);
        AddPropertyObj.SetActive(isOpen);
        ClosedObj.SetActive(!isOpen);
        if (!isOpen) ShowKit();
        var next = isAtTop ? null : CharacterUi.Percent(Data.NextAstrologyAttributes);
        Rate.Show(TextId.StarRoadRate, CharacterUi.Percent(Data.CurAstrologyAttributes), next);

        // No tap action is given, so these slots open no list of sources.
        CostSlot.Fill(ItemObjs, Data.AstrologyItemList, Data, null);
        StepObj.SetActive(isOpen && !isAtTop);
        StarRoadMaxObj.SetActive(isAtTop);
        StarRoadMaxText.Text = Texts.Get(TextId.StarRoadComplete, Data.GetCommonName());
        // A refresh can run while a step is unanswered; without isWaiting it would switch the
        // button on again and let a second step be sent.
        StarRoadBtn.Interactable = !isWaiting && Data.IsUnlocked();
        ShowReadiness(StarRoadBtn, Data.AstrologyItemList);
        StarRoadRedPointObj.SetActive(Data.IsHaveCharacterCanUpStarRoad(true));
    }

    public void OnStarRoadBtnCallBack()
    {
        (isWaiting, StarRoadBtn.Interactable) = (true, false);
        Road.UpdateCharacterStarRoad(Data.Id);
    }

    /// <summary>The step was answered, or has failed.</summary>
    public void OnAnswered()
    {
        // Cleared before the redraw, which reads it to set the button.
        isWaiting = false;
        RefreshCharacterInfo();
    }

    public void OnTipsBtnClickCallBack() => CharacterUi.ShowRules(TextId.StarRoadRulesTitle, TextId.StarRoadRules);

    public void OnKitCompleteClickCallBack() => CharacterUi.Open(GameState.CharacterHowToGetNeedKitDialog, Data.MannerData);

    private void ShowKit()
    {
        // Before the first step the next attributes are what that step will bring.
        FirstRateText.Text = Texts.Get(TextId.StarRoadRate, CharacterUi.Percent(Data.NextAstrologyAttributes));
        var kit = (Kit)Data.MannerData;
        var (unlocked, levels) = CharacterStarRoadManager.KitProgress(Data.MannerData);
        // 3 of 12 levels gives 0.25, used as the fill of both the bar and the complete picture.
        // The divisor is at least 1, so 0 of 0 gives 0 and not NaN.
        var share = unlocked / (float)Math.Max(1, levels);
        (Fill.FillAmount, KitCompleteImg.Get<Image>()!.FillAmount, KitCompleteNumText.Text) = (share, share, $"{unlocked}/{levels}");
        KitUnCompleteImg.Owner.SetActive(levels > 0);
        // A kit without levels or without a data row cannot be worked towards yet. The text says
        // so, and the pictures are left as they were.
        if (levels == 0 || PlayerDataManager.Instance.GetKitDataById(kit) is not { } row)
        {
            StarRoadUnlockText.Text = Texts.Get(TextId.TaskNotOpenYet);
            return;
        }

        KitUnCompleteImg.Show($"kit_{kit}_gray", $"{kit}_gray");
        // This picture is filled only by the share set above, so it grows over the gray one as
        // levels are unlocked.
        KitCompleteImg.Show($"kit_{kit}", $"{kit}");
        var progress = $"<color=red>{unlocked}</color>/{levels}";
        StarRoadUnlockText.Text = CharacterUi.Lines(TextId.StarRoadNeedsKit, Texts.Get(row.KitNameID), progress);
    }
}

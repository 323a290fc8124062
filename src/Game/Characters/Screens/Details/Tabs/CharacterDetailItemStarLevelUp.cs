/*
 * Shows a character's stars, the gain and cost of the next step, and sends the request for it.
 * StarSubLevel decides the view: it fills that many images of ProgressSlider, and once all are
 * full the next star and BtnStarObj take over from BtnSubStarObj. RefreshCharacterInfo sets the
 * resting state, over which the two animations refill the newest stage or fly a star to a target.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>The tab for a character's stars: five stages fill a star, and the step after them wins it.</summary>
public sealed class CharacterDetailItemStarLevelUp : CharacterDetailItemBase
{
    private const float StageSeconds = 0.4f;
    private const float FlightSeconds = 1;

    public List<Image> ProgressSlider = [];
    public Text StarInfoText = null!;
    public CharacterStars StarObj = null!;
    public SceneObject NextStar = null!;
    public AttributeLine Property = null!;
    public SceneObject StarPanel = null!;
    public SceneObject MaxStarPanel = null!;
    public Button BtnSubStarObj = null!;
    public Button BtnStarObj = null!;
    public SceneObject StarUpRedPointObj = null!;
    public SceneObject StarFly = null!;

    public override CharacterDetailsUpEnum Kind => CharacterDetailsUpEnum.StarLevelUp;

    /// <summary>
    /// Goes by which button is switched on, so it is right only after RefreshCharacterInfo has set
    /// both.
    /// </summary>
    public Button ShownButton => BtnStarObj.Owner.ActiveSelf ? BtnStarObj : BtnSubStarObj;

    public override void RefreshCharacterInfo()
    {
        // Both counts must be at their limit, since the last star level can still have stages to
        // fill.
        var isAtTop = Data.StarLevel >= Data.MaxStarLevel && Data.StarSubLevel >= Data.MaxSubStarLevel;
        var isStarNext = Data.StarSubLevel >= ProgressSlider.Count;
        StarInfoText.Text = Texts.Get(TextId.CharacterStarStage, Data.StarLevel, Data.StarSubLevel);
        StarObj.InitCharacterStars(Data.CharacterEnum);
        // Sub level 3 fills images 0 to 2 and empties the rest.
        foreach (var (index, stage) in ProgressSlider.Index()) stage.FillAmount = index < Data.StarSubLevel ? 1 : 0;
        NextStar.SetActive(isStarNext);
        Property.Show(Data.SpecialId, Data.StarBaseVal, isAtTop ? "" : $"+{Data.StarAddVal - Data.StarBaseVal}", isMain: true);

        ShowCosts(Data.StarUpItemList, GoodsType.Charactor_UpStar);
        StarPanel.SetActive(!isAtTop);
        MaxStarPanel.SetActive(isAtTop);
        // Both buttons are switched before ShownButton is read below; in the other order the state
        // would go to the button being hidden.
        BtnStarObj.Owner.SetActive(isStarNext);
        BtnSubStarObj.Owner.SetActive(!isStarNext);
        ShownButton.Interactable = Data.IsUnlocked();
        // Besides materials, the character's level must reach LimitLevel, or the button is faded.
        ShowReadiness(ShownButton, Data.StarUpItemList, Data.LimitLevel);
        StarUpRedPointObj.SetActive(Data.IsHaveCharacterCanUpStar());
    }

    /// <summary>Fills the newest stage again; after a whole star there is none.</summary>
    public void RefreshCharacterProgressInfo()
    {
        // Sub level 3 takes image 2. Sub level 0 asks for index -1, for which ElementAtOrDefault
        // gives null instead of throwing, and nothing is animated.
        if (ProgressSlider.ElementAtOrDefault(Data.StarSubLevel - 1).OrNone() is not { } stage) return;
        stage.FillAmount = 0;
        Animate.Float(stage, () => stage.FillAmount, value => stage.FillAmount = value, 1, StageSeconds).Ease(Ease.Linear);
    }

    public void FlyUpStarAnimation(SceneObject desObj, Action callBack)
    {
        // Ends a flight still under way, so that two motions do not move the same object.
        Animate.Kill(StarFly);
        StarFly.Position = NextStar.Rect!.WorldCentre;
        StarFly.SetActive(true);
        HomeUi.PlaySound("whoosh");
        Animate.Position(StarFly, desObj.Rect!.WorldCentre, FlightSeconds).Ease(Ease.InOutQuad).OnDone(() =>
        {
            // Hidden before the callback, so the flying star is gone when the caller's code runs.
            StarFly.SetActive(false);
            callBack();
        });
    }

    public void OnBtnStarUpCallBack() => CharacterStarLevelManager.Instance.RequestStarCheck(Data.Id);

    public void OnTipsBtnClickCallBack() => CharacterUi.ShowRules(TextId.StarRulesTitle, TextId.StarRules);
}

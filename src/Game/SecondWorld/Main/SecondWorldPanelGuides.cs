/*
 * Shows the guide steps that begin on the second world's screen. OnCreated sets up two listeners:
 * a forced guide found by GuideHelper leads to Show, which picks the step by its type, and the end
 * of the mystery guide leads to LeadToExpeditions. Steps that point at CloseGuideObj end in
 * SecondWorldPanel.LeaveWithGuide, which stores the guide's type in PlayerDataManager and returns
 * to the world choice.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.SecondWorld;

/// <summary>The guide steps that start on the second world's screen.</summary>
public sealed class SecondWorldPanelGuides : Component
{
    private const float Delay = 0.1f;
    private const string UpgradeModule = GuideModuleKeys.UpgradeCharacterAtSecondWorld;

    /// <summary>The way back to the world choice.</summary>
    public SceneObject CloseGuideObj = null!;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private SecondWorldPanel Panel => Get<SecondWorldPanel>()!;

    protected override void OnCreated()
    {
        this.Listen(GuideHelper.Instance.ForcedGuideFound, type => Animate.Call(Delay, () => Show(type), this));
        this.Listen(MysteryManager.Instance.GuideFinished, LeadToExpeditions);
    }

    /// <summary>The way out is no step of the expeditions' own guide, whose opening words are read by now.</summary>
    private void LeadToExpeditions()
    {
        // Only whether a mystery guide is due matters here; its type is dropped, as the step below
        // passes on Mystery1 in either case.
        if (!MysteryManager.Instance.IsMysteryGuideCanShowAndGetType(out _)) return;
        GuideMgr.Instance.Show(
            UIGroup.FIRST, new GuideStep(GuideModuleKeys.MysteryExtra, 0, () => Panel.LeaveWithGuide(GuideIdType.Mystery1))
            {
                Target = CloseGuideObj,
                DialogPosition = HomeGuide.Lowered,
                HandPosition = HomeGuide.HandAt(CloseGuideObj),
            });
    }

    private void Show(GuideIdType type)
    {
        // The call comes 0.1 seconds after the guide was found, and another panel may have come up
        // meanwhile. The step is then not shown.
        if (UIManager.Instance.GetCurrentState() != GameState.SecondWorldPanel) return;
        void Leave() => Panel.LeaveWithGuide(type);
        switch (type)
        {
            case GuideIdType.SecondWorldOpen:
                // Brings the first city into sight before the listeners of LevelGuideStarted run.
                Panel.ShowFirstCity();
                World.LevelGuideStarted.Raise();
                break;
            case GuideIdType.CharacterUp1:
                World.ShowCharacterUpgradeGuideOnSecondWorld(0, HomeGuide.HandAt(CloseGuideObj), false, CloseGuideObj, Leave);
                // Step 0 is finished right after it is shown, without waiting for the player to
                // follow the hand.
                GuideMgr.Instance.FinishModuleStep(UpgradeModule, 0);
                break;
            case GuideIdType.CityGift:
                ShowGiftGuide();
                break;
            case GuideIdType.Mystery1 or GuideIdType.Mystery2:
                UIManager.Instance.ShowUI(GameState.MysteryGuidePanel);
                break;
            case GuideIdType.DailyGacha:
                HomeGuide.Explain(type, 0, CloseGuideObj, Leave, TextId.GuideDailyGacha, hasHead: true);
                break;
            case GuideIdType.KnowledgeAndStarRoad:
                var text = LanguageManager.WithLines(Texts.Get(TextId.RepeatGuideIntro));
                CharacterGuideManager.Instance.ShowCharacterGuideDialog(0, HomeGuide.HandAt(CloseGuideObj), text, CloseGuideObj, Leave);
                break;
        }
    }

    private void ShowGiftGuide()
    {
        // Moves the list to its top, so that the gift button exists and is in sight. Without a
        // header object there is nothing to point at, and the guide is left out.
        var city = Panel.ShowFirstCity();
        if (city == null) return;
        HomeGuide.Point(GuideIdType.CityGift, 0, city.CityGiftBtn, () =>
        {
            // Opens the gifts just as the button does, then sets the same two values as
            // LeaveWithGuide, but without leaving this screen.
            city.OnGiftBtnClickCallBack();
            (PlayerDataManager.Instance.IsBottomUiFromGuide, PlayerDataManager.Instance.CurrentGuideIdType) = (true, GuideIdType.CityGift);
        }, HomeGuide.Lowered, Texts.Get(TextId.CityGiftGuide));
    }
}

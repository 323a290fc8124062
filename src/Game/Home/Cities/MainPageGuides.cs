/*
 * Reacts to forced guides and offers a character while the city list exists. On creation it
 * subscribes to the guide event and hands TryOfferCharacter to the popup manager, which gets back
 * whether a panel was opened. Guides are sorted by type in OnFindOutGuideIdTypeCanShow, and the
 * one for the second world ends in the back button's handler of CityCounters, so that component
 * must sit on the same object.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>The guides and the character offer that greet the player on the city list.</summary>
public sealed class MainPageGuides : Component
{
    private const int FirstCharacter = 1;
    private const int FinishedLevelsCondition = 1;

    public SceneObject BackToWorldChoseGuideObj = null!;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnCreated()
    {
        this.Listen(GuideHelper.Instance.ForcedGuideFound, OnFindOutGuideIdTypeCanShow);
        PopupWindowManager.Instance.Offer(GameState.CharacterPromotionBuyPanel, TryOfferCharacter, true);
    }

    /// <summary>
    /// Returns true only after opening the panel; each unmet condition returns false without
    /// showing anything.
    /// </summary>
    private static bool TryOfferCharacter()
    {
        var adUsers = AdUserManager.Instance;
        if (adUsers.GetAdUserType() != AdUserType.IAA || adUsers.GetIaaConfigByType(IaaConfigType.CionPop) is not { } rule) return false;
        var id = rule.GetContent.FirstOrDefault();
        var characters = CharacterDataManager.Instance;
        // A character that the player has, or could unlock already, is not offered.
        if (characters.GetCharacterDataById(id) is { } character && (character.IsCanUnlock() || character.IsUnlocked())) return false;
        if (characters.GetIsCharacterPromotionExchanged(id) || characters.HadShownCharacterPromotion(id)) return false;

        // The two lists are parallel: types [3, 1] with values [5, 10] ask for 10 finished levels.
        // If the condition is not listed, the index is -1 and the value 0, so the next line makes
        // no offer.
        var levels = rule.ConditionVal.ElementAtOrDefault(rule.ConditionType.IndexOf(FinishedLevelsCondition));
        if (levels < 1 || PlayerDataManager.Instance.GetLevelCompleteCount() < levels) return false;
        Ui.ShowUIWithInputData(GameState.CharacterPromotionBuyPanel, UIGroup.SECOND, (CharacterEnum)id);
        return true;
    }

    private static void ShowGuideCharacterPanel()
    {
        // The guide opens only while the city list is the current state, not over another panel.
        if (Ui.GetCurrentState() != GameState.MainUI) return;
        if (CharacterDataManager.Instance.GetCharacterDataById(FirstCharacter) is not { } character) return;
        if (!character.GetCanUnlockByFinishPuzzleCount() || character.GetCharacterUnlockGuideFinishStatus()) return;
        // An unlocked character still gets the panel as long as its first guide after the unlock
        // is unfinished.
        if (character.IsUnlocked() && character.GetCharUnlockFirstGuideFinishStatus()) return;
        Ui.ShowUIWithInputData(GameState.ExchangeCharactorPanel, UIGroup.FIRST, (CharacterEnum)FirstCharacter);
    }

    private void OnFindOutGuideIdTypeCanShow(GuideIdType type)
    {
        switch (type)
        {
            case GuideIdType.KitGet or GuideIdType.Kit2Get:
                KitExchangeOffer.ShowGuide(type);
                break;
            case GuideIdType.CharacterGet:
                ShowGuideCharacterPanel();
                break;
            // If the guide can't start yet, no case matches and the event passes without effect.
            case GuideIdType.SecondWorldOpen when GuideHelper.Instance.IsCanStartGuide(type):
                SecondWorldManager.Instance.ShowSecondWorldGuideDialog(
                    0, HomeGuide.HandAt(BackToWorldChoseGuideObj), false, BackToWorldChoseGuideObj, Get<CityCounters>()!.OnBackBtnCallBack);
                break;
        }
    }
}

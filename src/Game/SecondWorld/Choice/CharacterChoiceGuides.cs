/*
 * Runs the tutorial on top of an open choice panel. Start tells GuideHelper the level and, after a
 * delay, TryShow picks one of two chains: tip, best card and start button, or one card after
 * another and then the score. Each step hands the next one to its dialog as a callback, and the
 * callbacks choose through the picker's Toggle, as a tap on a card does. A chain ends quietly when
 * the panel or the target of a step is missing.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.SecondWorld;

/// <summary>Teaches the choice of characters: at the first level, and when two and three of them may come.</summary>
internal sealed class CharacterChoiceGuides(CharacterChoicePanel panel, PuzzleName level)
{
    private const float Delay = 0.4f;
    private const int TipStep = 4;
    private const int CardStep = 5;
    private const int StartStep = 6;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static GuideHelper Guides => GuideHelper.Instance;

    public void Start()
    {
        Guides.SetCurrentLevelId((int)level);
        panel.CallLater(TryShow, Delay);
    }

    private static Vector3 HandAt(SceneObject target) =>
        new(GetScreenPositionFromUI.GetScreenPosition(target, UIManager.Instance.UiCanvasList[(int)UIGroup.SECOND]), 0);

    private void TryShow()
    {
        var guide = Guides.GetCanShowGuideTypeByScene(GuideAllScene.BeforeLevelUI);
        // The opening guide goes before whatever the scene query returned, and guides other than
        // these three show nothing.
        if (Guides.IsCanStartGuide(GuideIdType.SecondWorldOpen)) ShowTip();
        else if (guide is GuideIdType.SecondWorldLevel2 or GuideIdType.SecondWorldLevel3) ShowChoice(guide, 0);
    }

    private void ShowTip() => ShowOpening(TipStep, panel.Fitting.Owner, () => ShowCard());

    private void ShowCard()
    {
        // The panel and the best character are looked up when the player answers the tip, not when
        // it appears, because either may have changed by then. An empty list ends the chain.
        if (panel == null || panel.Picker.Listed is not [var best, ..]) return;
        ShowOpening(CardStep, panel.Picker.CardOf(best.Id), () =>
        {
            panel.Picker.Toggle(best.Id);
            ShowStart();
        });
    }

    /// <summary>
    /// The last step presses the real start button's method, so it relies on the character that the
    /// step before has chosen.
    /// </summary>
    private void ShowStart() => ShowOpening(StartStep, panel.BtnOKObj.Owner, panel.OnOkBtnCallBack);

    private void ShowOpening(int step, SceneObject? target, Action next)
    {
        if (panel != null && target != null) World.ShowSecondWorldGuideDialog(step, HandAt(target), false, target, next);
    }

    /// <summary>The player chooses as many characters as the level takes, then sees the score.</summary>
    private void ShowChoice(GuideIdType guide, int step)
    {
        var count = guide == GuideIdType.SecondWorldLevel2 ? 2 : 3;
        if (panel == null) return;
        // Steps below count point at cards, and the step equal to count points at the score. For
        // SecondWorldLevel2 these are cards 0 and 1, then the score at step 2.
        if (step == count)
        {
            Show(guide, step, panel.Score.Owner, "", hidesHand: true, () => { });
            return;
        }

        // The step is also the index in the list. That list is sorted by score and not by choice,
        // so choosing the best leaves the second best at index 1 for the next step.
        if (panel.Picker.Listed.ElementAtOrDefault(step) is not { } character) return;
        var card = panel.Picker.CardOf(character.Id);
        // CardOf finds only cards in sight, so a card scrolled away ends the chain.
        if (card == null) return;
        Show(guide, step, card, step == 0 ? Texts.Get(TextId.ChooseCharacterGuide) : "", hidesHand: false, () =>
        {
            panel.Picker.Toggle(character.Id);
            ShowChoice(guide, step + 1);
        });
    }

    private static void Show(GuideIdType guide, int step, SceneObject target, string message, bool hidesHand, Action next) =>
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(guide, step, message, next) with
        {
            Target = target,
            DialogPosition = new Vector3(0, step == 0 ? 135 : -30, 0),
            HandPosition = HandAt(target),
            HidesHand = hidesHand,
            OnlyLoadLocal = false,
        });
}

/*
 * Draws the knowledge map at rest and plays the animation of a new step on it. InitViewMapInfo
 * paints the resting state and must have run before LightUp, which needs the stored record.
 * LightUp starts LightUpSteps, a routine that runs the light, walks the figure, shows the popup
 * and flies a footprint, after which Finish paints the resting state again. While it plays,
 * isLighting and the static IsCanViewAnimatorPlay are both set; Stop clears them and all effects
 * when the map is disabled or gets another character.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Characters;

/// <summary>
/// The map of the seven continents, on which the character stands where its last knowledge step led. While it is locked, all
/// continents are lit, to show what there is to see.
/// </summary>
public sealed class KnowledgeMap : Component
{
    private const float UnlockSeconds = 1.3f;
    private const float GlowSeconds = 0.6f;
    private const float WalkDelay = 0.5f;
    private const float WalkSeconds = 3;
    private const float WholeMapSeconds = 2;
    private const float FootprintSeconds = 1;

    public List<SceneObject> ContinentImages = [];
    public List<Text> ContinentNameObjs = [];
    public ParticleEffect MapParticle = null!;
    public CharacterPortrait CharacterImage = null!;
    public SceneObject KnowledgeLockObj = null!;
    public Animator ViewUnlockAnimator = null!;
    public SceneObject KnowledgeLevelUpFootprint = null!;
    public Text KnowledgeLevelText = null!;
    public SceneObject FootPrintFlyAnimObj = null!;
    public ParticleEffect ViewLevelAddParticle = null!;
    public SceneObject WholeMapEffect = null!;
    public KnowledgePopup ViewLevelUpObj = null!;

    private CharacterData data = null!;
    private bool isLighting;

    private static CharacterKnowledgeManager Knowledge => CharacterKnowledgeManager.Instance;

    public void InitViewMapInfo(CharacterData character)
    {
        // A redraw for the same character in the middle of the animation would put the figure and
        // the continents at their end state too early.
        if (isLighting && character == data) return;
        if (character != data) Stop();
        data = character;
        var isOpen = data.IsKnowledgeOpen();
        if (isOpen) Knowledge.SetHasShowedViewAfterUnlock(data.Id, true);
        foreach (var (index, continent) in ContinentImages.Index()) continent.SetActive(!isOpen || data.SevenContinentArray[index] == 1);
        KnowledgeLevelText.Text = $"+{data.CurView}";
        CharacterImage.Show(CharacterPictures.FullBody(data));
        // Entry 1 of SevenContinentsIndex is the continent reached, entry 0 the one walked from.
        // With CurView 0 there is no place yet, and -1 hides the figure.
        PutCharacterOn(data.CurView > 0 ? data.SevenContinentsIndex[1] : -1);

        // The opening is played once per character, and only before its first step; in other cases
        // the lock is simply shown or hidden.
        var isOpening = isOpen && data.CurView <= 0 && !Knowledge.IsHasShowedUnlockAnimation(data.Id);
        if (isOpening) ViewUnlockAnimation();
        else ShowLock(!isOpen);
    }

    /// <summary>Plays the step that the record has just adopted.</summary>
    public void LightUp(CharacterDetailItemKnowledge tab)
    {
        // A copy of the continents that were dark before the step, so the routine keeps its own
        // list if the record changes. If the reached one is not among them, or the map is hidden,
        // the animation is left out.
        List<int> dark = [.. data.SevenContinentArrayOfPreUnLight];
        if (Owner.IsActive && dark.Contains(data.SevenContinentsIndex[1]))
        {
            CharacterKnowledgeManager.IsCanViewAnimatorPlay = isLighting = true;
            StartRoutine(LightUpSteps(dark, data.SevenContinentsIndex[1], tab));
        }
        else Finish();
    }

    protected override void OnDisabled() => Stop();

    private void Stop()
    {
        StopRoutines();
        Animate.Kill(CharacterImage.Owner);
        Animate.Kill(FootPrintFlyAnimObj);
        FootPrintFlyAnimObj.SetActive(false);
        WholeMapEffect.SetActive(false);
        ViewLevelUpObj.Owner.SetActive(false);
        CharacterKnowledgeManager.IsCanViewAnimatorPlay = isLighting = false;
    }

    private void Finish()
    {
        // Must be cleared first, or InitViewMapInfo would take the animation as still running and
        // return without painting.
        CharacterKnowledgeManager.IsCanViewAnimatorPlay = isLighting = false;
        if (Owner.IsActive) InitViewMapInfo(data);
    }

    private void ShowLock(bool isLocked)
    {
        // A HideLock still waiting from an earlier opening would otherwise hide a lock that has
        // just been shown.
        CancelCalls(HideLock);
        KnowledgeLockObj.SetActive(isLocked);
        if (isLocked) ViewUnlockAnimator.Play("Locked");
    }

    private void HideLock() => KnowledgeLockObj.SetActive(false);

    private void ViewUnlockAnimation()
    {
        // ShowLock starts the "Locked" clip, which the next line replaces at once; the lock object
        // stays on for 1.3 seconds so that the opening can be seen.
        ShowLock(true);
        ViewUnlockAnimator.Play("Lock_fx");
        HomeUi.PlaySound("unlock");
        CallLater(HideLock, UnlockSeconds);
        Knowledge.SetHasShowedUnlockAnimation(data.Id, true);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_view_unlock, data.Id, 1);
    }

    /// <summary>
    /// The name labels mark the places, so the figure and the particle need the same local
    /// coordinates as the labels.
    /// </summary>
    private Vector3 PlaceOf(int continent) => ContinentNameObjs[continent].Owner.LocalPosition;

    private void PutCharacterOn(int continent)
    {
        CharacterImage.Owner.SetActive(continent is >= 0 and < CharacterProgress.Continents);
        if (CharacterImage.Owner.ActiveSelf) CharacterImage.Owner.LocalPosition = PlaceOf(continent);
    }

    private IEnumerator LightUpSteps(List<int> dark, int reached, CharacterDetailItemKnowledge tab)
    {
        // After the pauses of the light, the steps take 0.6 + 0.5 + 3 + 2 + 1 = 7.1 seconds, or
        // 9.1 with the whole-map effect. Without a walk it is 3 less.
        yield return RunLight(dark, reached);
        yield return WalkTo(reached);
        if (data.CurView == data.MaxView && !Knowledge.IsHasShowedMapALlAnimation(data.Id))
        {
            // Stored before the wait, so that the effect is not repeated if the player leaves
            // while it plays.
            Knowledge.SetHasShowedMapALlAnimation(data.Id, true);
            WholeMapEffect.SetActive(true);
            HomeUi.PlaySound("cheer");
            HomeUi.PlaySound("firework");
            yield return Wait.Seconds(WholeMapSeconds);
        }

        ViewLevelUpObj.Show(data, ContinentNameObjs[reached].Text);
        yield return Wait.Seconds(UpgradePopup.Seconds);
        ViewLevelUpObj.Owner.SetActive(false);
        yield return FlyFootprint(tab);
        Finish();
    }

    /// <summary>A light runs round the dark continents and stops on the reached one.</summary>
    private IEnumerator RunLight(List<int> dark, int reached)
    {
        // With dark continents 2, 4 and 5 and 4 reached, the position passed is 2. Steps 0, 1, 2
        // and 3 light 2, 4, 5 and 2 again, so the light ends on 4 only if there are 2, 5, 8 or so
        // on pauses.
        foreach (var (step, pause) in Knowledge.AnimationTime(dark.Count, dark.IndexOf(reached) + 1).Index())
        {
            yield return Wait.Seconds(pause);
            foreach (var (position, continent) in dark.Index()) ContinentImages[continent].SetActive(position == step % dark.Count);
            HomeUi.PlaySound("count");
        }

        MapParticle.Owner.LocalPosition = PlaceOf(reached);
        MapParticle.Play();
        HomeUi.PlaySound("sparkle");
        yield return Wait.Seconds(GlowSeconds);
    }

    private IEnumerator WalkTo(int reached)
    {
        var from = data.SevenContinentsIndex[0];
        PutCharacterOn(from);
        yield return Wait.Seconds(WalkDelay);
        if (from == reached) yield break;
        Animate.LocalPosition(CharacterImage.Owner, PlaceOf(reached), WalkSeconds).Ease(Ease.InOutSine);
        yield return Wait.Seconds(WalkSeconds);
    }

    private IEnumerator FlyFootprint(CharacterDetailItemKnowledge tab)
    {
        tab.BtnLightParticle.Play();
        // World positions are used because the button belongs to the tab and the target to the
        // map.
        FootPrintFlyAnimObj.Position = tab.BtnLevelUp.Owner.Rect!.WorldCentre;
        FootPrintFlyAnimObj.SetActive(true);
        Animate.Position(FootPrintFlyAnimObj, KnowledgeLevelUpFootprint.Rect!.WorldCentre, FootprintSeconds).Ease(Ease.InOutQuad);
        yield return Wait.Seconds(FootprintSeconds);
        FootPrintFlyAnimObj.SetActive(false);
        ViewLevelAddParticle.Play();
        HomeUi.PlaySound("star");
    }
}

/*
 * Draws one character's constellation and the lock over it, and plays the effects of an unlock or
 * a step. SetStarRoadData comes first, because it stores the character that the delayed calls read
 * when they fire. Those calls are dropped when another character is set or the component is
 * disabled.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Characters;

/// <summary>The night sky above the star road's tab: the constellation, its lock, and the animation of a step.</summary>
public sealed class CharacterStarRoadController : Component
{
    private const float TipDelay = 1.5f;
    private const float StepDelay = 0.7f;

    public CharacterPortrait CharacterImage = null!;
    public CharacterConstellationItem Constellation = null!;
    public SceneObject LockObj = null!;
    public Animator LockAnimator = null!;
    public ParticleEffect UpStarRoadEffect = null!;

    private CharacterData data = null!;

    private static CharacterStarRoadManager Road => CharacterStarRoadManager.Instance;

    public void SetStarRoadData(CharacterData character)
    {
        // Called by hand to drop the pending tip and star of the previous character, which would
        // otherwise run against the new data.
        OnDisabled();
        data = character;
        CharacterImage.Show(CharacterPictures.FullBody(data));

        var isOpen = Road.GetStarRoadIsUnlocked(data.MannerData);
        Constellation.SetConstellationInfo(data, isOpen);
        // While the character guide is incomplete the unlock value stays unset, so a later call
        // can still play the unlock; until then an open road just has its lock hidden.
        var isOpening = isOpen && !Road.GetStarRoadUnlockVal(data.Id) && CharacterGuideManager.Instance.GetCharacterGuideIsComplete();
        LockObj.SetActive(!isOpen || isOpening);
        if (isOpening) PlayUnlock();
        else if (!isOpen) LockAnimator.Play("Locked");
    }

    public void PlayUpStarRoadAnimation()
    {
        if (!Owner.IsActive) return;
        UpStarRoadEffect.Play();
        HomeUi.PlaySound("sparkle");
        // A second step within the delay restarts it, so one call lights the star, with the count
        // read at that moment.
        CancelCalls(LightNextStar);
        CallLater(LightNextStar, StepDelay);
    }

    protected override void OnDisabled()
    {
        CancelCalls(ShowUnlockTip);
        CancelCalls(LightNextStar);
    }

    private void PlayUnlock()
    {
        LockAnimator.Play("Lock_fx");
        HomeUi.PlaySound("unlock");
        CallLater(ShowUnlockTip, TipDelay);
        // Recorded at once and not with the tip, so leaving during the delay does not replay the
        // unlock next time.
        Road.SetStarRoadUnlockVal(data.Id, 1);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.role_astrology_unlock, data.Id, 1);
    }

    private void ShowUnlockTip()
    {
        LockObj.SetActive(false);
        CharacterUi.ShowTip(Texts.Get(TextId.StarRoadOpened, Texts.Get(Road.GetCharacterConstellationNameId(data.Id))));
    }

    private void LightNextStar() => Constellation.PlayConstellationAnimation(data.CurAstrology, data.CurAstrology >= data.MaxAstrology);
}

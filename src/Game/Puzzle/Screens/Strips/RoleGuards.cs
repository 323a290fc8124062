/*
 * Slides in a card for each guard whose character is unlocked and whose id is not yet stored as
 * shown. Introduce starts the coroutine once, and ShowCards takes the guards in order: it loads
 * the picture, stores the id and waits for the card to arrive. The card then leaves by its own
 * motions while the coroutine moves on. IsAnimating is raised by the first card that shows and
 * falls when the coroutine ends.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// Introduces the owned characters that raise a championships level's score, each once on a device. Its children are their cards.
/// </summary>
public sealed class RoleGuards : Component
{
    private const string ShownKey = "ChampionsRoleGuardAniShown";
    private const string PictureFolder = "Assets/Level/CharacterFullBodyImage/";
    private const float MoveSeconds = 0.5f;
    private const float RestSeconds = 1;
    private const float SecondsBetweenCards = 1.3f;

    /// <summary>Where a card rests, and where it fades out.</summary>
    public Vector2 RestPlace, ExitPlace;

    private bool hasIntroduced;

    /// <summary>The level's clocks wait for a card.</summary>
    public bool IsAnimating { get; private set; }

    /// <summary>
    /// Ids are joined by underscores: 3_7 reads as 3 and 7. Empty entries are removed, so a key
    /// that was never written gives no ids.
    /// </summary>
    private static string[] ShownIds =>
        UserDataManager.Instance.GetString(ShownKey, "", KeyStore.Account).Split('_', StringSplitOptions.RemoveEmptyEntries);

    public void Introduce(IReadOnlyList<ChampionshipsRoleGuard> guards)
    {
        if (hasIntroduced) return;
        hasIntroduced = true;
        StartRoutine(ShowCards(guards));
    }

    private IEnumerator ShowCards(IReadOnlyList<ChampionshipsRoleGuard> guards)
    {
        // Cards are matched by position, and Zip stops at the shorter list, so guards beyond the
        // number of children get no card.
        foreach (var (guard, card) in guards.Zip(Owner.Children))
        {
            var character = CharacterDataManager.Instance.GetCharacterDataById(guard.charId);
            if (character is null || !character.IsUnlocked() || ShownIds.Contains($"{guard.charId}")) continue;

            // Null means that the loader has not answered yet. A failed load skips the card before
            // its id is stored, so a later level can try again.
            bool? hasPicture = null;
            var name = "FullBody_" + character.CharacterEnum;
            var picture = card.FindDeep("Picture")!.Get<Image>();
            BrenAssetBundleManager.LoadAssetSprite(name, name, picture, PictureFolder, isLoaded => hasPicture = isLoaded);
            yield return Wait.Until(() => hasPicture is not null);
            if (hasPicture == false) continue;

            IsAnimating = true;
            // Stored before the slide, so a level closed in the middle of it still counts the card
            // as shown.
            UserDataManager.Instance.SetString(ShownKey, string.Join('_', [.. ShownIds, $"{guard.charId}"]), KeyStore.Account);
            // The rate is in tenths: 25 becomes 2.5. Dividing by a double keeps the fraction.
            card.GetBelow<Text>(withInactive: true)!.Text = $"+{Texts.Percent(guard.addRate / 10.0)}";
            yield return SlideIn(card);
            // The wait of 1.3 seconds is shorter than the 1.5 that a card needs to rest and leave,
            // so the next may arrive while the last one fades. After the last of several the full
            // 1.5 is waited out.
            if (guard != guards[^1]) yield return Wait.Seconds(SecondsBetweenCards);
            else if (guards.Count > 1) yield return Wait.Seconds(RestSeconds + MoveSeconds);
        }

        IsAnimating = false;
    }

    /// <summary>Ends when the card has arrived; it leaves by itself.</summary>
    private Motion SlideIn(SceneObject card)
    {
        card.SetActive(true);
        LevelSounds.Play("whoosh");
        return Animate.Place(card.Rect!, RestPlace, MoveSeconds).Ease(Ease.OutQuart).OnDone(() =>
        {
            // Move and fade share delay and length, so the card is fully faded when it is switched
            // off.
            Animate.Place(card.Rect!, ExitPlace, MoveSeconds).Delay(RestSeconds).OnDone(() => card.SetActive(false));
            Animate.Fade(card.Get<PanelGroup>()!, 0, MoveSeconds).Delay(RestSeconds);
        });
    }
}

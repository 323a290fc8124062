/*
 * Loads the character's full-body picture, then shows it, types a greeting into its bubble,
 * shrinks the whole object away and only then calls onDone. Play chooses the picture, Show puts it
 * in place and starts the routine, and Greet runs the timed steps in order.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The first chosen character says what matters, before the clock of a second-world level starts.</summary>
public sealed class CharacterGreeting : Component
{
    public Image CharacterImg = null!;
    public SceneObject Bubble = null!;
    public Text TipsInfoText = null!;

    /// <param name="onDone">Runs at once when there is no character or no picture of it.</param>
    public void Play(CharacterData? character, Action onDone)
    {
        if (character is null)
        {
            onDone();
            return;
        }

        // The second form is asked for once all the character's levels are unlocked.
        var form = character.IsAllLevelUnlocked() ? CharacterForm.Second : CharacterForm.None;
        BrenAssetBundleManager.GetAsset<Sprite>(CharacterPictures.FullBody(character, form), picture =>
        {
            // The picture may arrive after this component is destroyed. Then neither the greeting
            // nor onDone runs, so a late reply starts nothing.
            if (IsDestroyed) return;
            if (picture == null) onDone();
            else Show(picture, onDone);
        });
    }

    private void Show(Sprite picture, Action onDone)
    {
        CharacterImg.Sprite = picture;
        TipsInfoText.Text = "";
        Owner.SetActive(true);
        StartRoutine(Greet(onDone));
    }

    private IEnumerator Greet(Action onDone)
    {
        yield return Wait.Seconds(0.7f);
        Bubble.SetActive(true);
        yield return Animate.Type(TipsInfoText, Texts.Get(TextId.ScoredLevelGreeting), 0.6f);
        yield return Wait.Seconds(1.2f);
        yield return Animate.Scale(Owner, 0, 0.3f).Ease(Ease.InBack);
        Owner.SetActive(false);
        onDone();
    }
}

/*
 * Shows the new character's portrait on the overlay's card. Init sets the background by rarity and
 * requests the sprite, and OnLoaded then starts the opening stage or, on failure, shows a dialog
 * that leads out. The bundle name is kept from Init to Reset, so that the bundle released is the
 * one requested.
 */
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>The card that turns over while a new character's model loads.</summary>
public sealed class CharactorGetAnimationPanel : RevealPanel
{
    private string? pictureBundle;

    protected override IRevealManager Manager => GetCharacterManager.Instance;

    public override void Init(object? data)
    {
        var reveal = GetCharacterManager.Instance;
        if (CharacterDataManager.Instance.GetCharacterDataById(reveal.CurrentCharacter) is not { } character) return;

        ChangeBgByRarityLevel(isSsr: character.Rarity == CharacterRarityLevel.SSR);
        pictureBundle = CharacterPictures.Card(character, reveal.CurrentCharacterLevel);
        BrenAssetBundleManager.LoadAssetSprite(pictureBundle, pictureBundle, RoleImage, ResultCallBack: OnLoaded);
    }

    public override void Reset()
    {
        if (pictureBundle is not null) BrenAssetBundleManager.UnloadAssetBundle(pictureBundle);
        pictureBundle = null;
    }

    private void OnLoaded(bool isLoaded)
    {
        // The sprite can arrive after the panel is gone, when neither the animation nor the error
        // dialog may start.
        if (IsDestroyed) return;

        if (isLoaded) PlayAnimation();
        else ShowLoadError(Leave);
    }

    private void Leave()
    {
        UIManager.Instance.HideUI(GameState.CharactorGetAnimationPanel);
        Manager.ExitGetCharacterState();
    }
}

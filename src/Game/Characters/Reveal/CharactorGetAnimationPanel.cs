using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>The card that turns over while a new character's model loads.</summary>
public sealed class CharactorGetAnimationPanel : RevealPanel
{
    private string? pictureBundle;

    protected override IRevealManager Manager => GetCharactorManager.Instance;

    public override void Init(object? data)
    {
        var reveal = GetCharactorManager.Instance;
        if (CharactorDataManager.Instance.GetCharactorDataById(reveal.CurrentCharactor) is not { } character) return;

        ChangeBgByRarityLevel(isSsr: character.rarityLevel == CharactorRarityLevel.SSR);
        pictureBundle = CharactorPictures.Card(character, reveal.CurrentCharactorLevel);
        BrenAssetBundleManager.LoadAssetSprite(pictureBundle, pictureBundle, RoleImage, ResultCallBack: LoadAssertCallbBack);
    }

    public override void Reset()
    {
        if (pictureBundle is not null) BrenAssetBundleManager.UnloadAssetBundle(pictureBundle);
        pictureBundle = null;
    }

    private void LoadAssertCallbBack(bool isLoaded)
    {
        if (IsDestroyed) return;

        if (isLoaded) PlayAnimation();
        else ShowLoadError(Leave);
    }

    private void Leave()
    {
        UIManager.Instance.HideUI(GameState.CharactorGetAnimationPanel);
        Manager.ExitGetCharactorState();
    }
}

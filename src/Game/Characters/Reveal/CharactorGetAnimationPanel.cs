using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>The card that turns over while a new character's model loads.</summary>
public sealed class CharactorGetAnimationPanel : RevealPanel
{
    public SceneObject m_blueBg = null!;
    public SceneObject m_blueBgMask = null!;
    public SceneObject m_purpleBg = null!;
    public SceneObject m_purpleBgMask = null!;

    protected override IRevealManager Manager => GetCharactorManager.Instance;

    public override void Init(object? data)
    {
        var reveal = GetCharactorManager.Instance;
        if (CharactorDataManager.Instance.GetCharactorDataById(reveal.CurrentCharactor) is not { } character) return;

        var isSsr = character.rarityLevel == CharactorRarityLevel.SSR;
        m_purpleBg.SetActive(isSsr);
        m_purpleBgMask.SetActive(isSsr);
        m_blueBg.SetActive(!isSsr);
        m_blueBgMask.SetActive(!isSsr);
        Begin(CharactorPictures.Card(character, reveal.CurrentCharactorLevel));
    }

    protected override void Leave()
    {
        UIManager.Instance.HideUI(GameState.CharactorGetAnimationPanel);
        Manager.ExitGetCharactorState();
    }
}

/*
 * Gives the base class what it needs to stage a character: the manager, the bundle, the overlay
 * and the loader. The base class calls Load at the start and Present when the overlay has ended.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The stage on which a new character appears.</summary>
public sealed class GetCharactorSceneController : RevealSceneController
{
    private CharacterEnum character;

    protected override IRevealManager Manager => GetCharactorManager.Instance;

    protected override string BundleName => CharacterModel.BundleOf(character);

    protected override GameState Overlay => GameState.CharactorGetAnimationPanel;

    /// <summary>
    /// Read once, so the manager must be set before the scene is created; load and unload then name
    /// the same bundle.
    /// </summary>
    protected override void OnCreated() => character = GetCharactorManager.Instance.CurrentCharactor;

    protected override void Load(Action<SceneObject?> finish) =>
        CharacterLoadManager.Instance.LoadCharacterFromDisk(character, (_, template) => finish(template));

    protected override void Present(SceneObject model)
    {
        var isSecond = GetCharactorManager.Instance.CurrentCharactorLevel == CharactorLevel.Second;
        UIManager.Instance.ShowUI(GameState.CharactorGetTipsPanel, UIGroup.FIRST);
        // The model is still hidden here, so it appears in the right form; None counts as First.
        CharacterModel.ShowForm(model, isSecond ? CharactorLevel.Second : CharactorLevel.First);

        // In the background: the loading panel would cover the moment and silence the voice.
        CharactorStarLevelManager.Instance.GetCharactorInfoById((int)character, SendOptions.Silent);
    }
}

/*
 * Supplies the character's part of a reveal, while the base class loads, places and shows the
 * model. The manager must know the character before the scene is created, because it is copied
 * here once.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The stage on which a new character appears.</summary>
public sealed class GetCharacterSceneController : RevealSceneController
{
    private CharacterEnum character;

    protected override IRevealManager Manager => GetCharacterManager.Instance;

    protected override string BundleName => CharacterModel.BundleOf(character);

    protected override GameState Overlay => GameState.CharactorGetAnimationPanel;

    /// <summary>
    /// The copy keeps BundleName steady, so Clear unloads the bundle that was loaded even if the
    /// manager has moved on.
    /// </summary>
    protected override void OnCreated() => character = GetCharacterManager.Instance.CurrentCharacter;

    protected override void Load(Action<SceneObject?> finish) =>
        CharacterLoadManager.Instance.LoadCharacterFromDisk(character, (_, template) => finish(template));

    protected override void Present(SceneObject model)
    {
        var isSecond = GetCharacterManager.Instance.CurrentCharacterLevel == CharacterForm.Second;
        UIManager.Instance.ShowUI(GameState.CharactorGetTipsPanel, UIGroup.FIRST);
        // A form of None is shown as the first form.
        CharacterModel.ShowForm(model, isSecond ? CharacterForm.Second : CharacterForm.First);

        // In the background: the loading panel would cover the moment and silence the voice.
        CharacterStarLevelManager.Instance.RequestCharacter((int)character, SendOptions.Silent);
    }
}

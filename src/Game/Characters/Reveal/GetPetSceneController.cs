/*
 * Supplies the pet's part of a reveal: its bundle, overlay, loader and tips panel. The base class
 * drives the order, and the pet is copied from the manager on creation, before the load needs it.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>The stage on which a new pet appears.</summary>
public sealed class GetPetSceneController : RevealSceneController
{
    private PetEnum pet;

    protected override IRevealManager Manager => GetPetManager.Instance;

    protected override string BundleName => pet.ToString();

    protected override GameState Overlay => GameState.PetNewGetAnimationPanel;

    protected override object? OverlayInput => pet;

    /// <summary>
    /// Place sets this as the copy's local scale on all three axes; the default is 1.
    /// </summary>
    protected override float ModelScale => 2;

    protected override void OnCreated() => pet = GetPetManager.Instance.CurrentCharacter;

    protected override void Load(Action<SceneObject?> finish) =>
        PetLoadManager.Instance.LoadPetAndInstanceForShow(pet, (_, template) => finish(template));

    protected override void Present(SceneObject model) => UIManager.Instance.ShowUI(GameState.PetGetTipsPanel, UIGroup.SECOND);
}

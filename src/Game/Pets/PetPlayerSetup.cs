using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Opens the screens of a pet's reveal by winning one.</summary>
public sealed class PetPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state is not (GameState.PetGetTipsPanel or GameState.PetNewGetAnimationPanel)) return false;

        var options = new PetDebugOptions();
        options.AddLockedPet();
        options.WinPet();
        return true;
    }
}

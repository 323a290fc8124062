using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>What the scene and the overlay of a reveal need of its manager, be it for a character or a pet.</summary>
public interface IRevealManager
{
    /// <summary>Raised while the overlay waits, once the model has loaded.</summary>
    Signal<bool> Loaded { get; }

    /// <summary>The model has loaded in this visit.</summary>
    bool IsCharacterLoad { get; }

    void SetCharacterShowController(RevealSceneController scene);

    /// <summary>Raises <see cref="Loaded"/> if the model has loaded; true when it did.</summary>
    bool TellIfLoaded();

    /// <summary>The overlay is over: the model appears.</summary>
    void OnAnimationEnded();

    /// <summary>Leaves the scene for where the player came from.</summary>
    void ExitGetCharacterState();
}

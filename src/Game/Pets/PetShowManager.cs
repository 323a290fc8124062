using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Shows the pets that the player has.</summary>
[Pending("pets")]
public sealed class PetShowManager : KeptSingleton<PetShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    public Action? EndPetShowAction;

    public bool IsRecordUI = true;

    public PetEnum m_currentPet;

    public PetDetailsPanel? m_petDetailPanel;

    public List<GameState> currentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndPetShowAction;
        set => EndPetShowAction = value;
    }

    public void ClearWorld()
    {
    }
}

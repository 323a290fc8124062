using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Shows the pets that the player has.</summary>
public sealed class PetShowManager : KeptSingleton<PetShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    [Pending("pets")]
    public event Action? EndPetShowAction;

    [Pending("pets")]
    public bool IsRecordUI = true;

    [Pending("pets")]
    public PetEnum m_currentPet;

    [Pending("pets")]
    public PetDetailsPanel? m_petDetailPanel;

    [Pending("pets")]
    public List<GameState> currentShowGameStates { get; } = [];

    [Pending("pets")]
    Action? IShowManager.EndAction
    {
        get => EndPetShowAction;
        set => EndPetShowAction = value;
    }

    [Pending("pets")]
    public void ClearWorld()
    {
    }

    [Pending("pets")]
    public void ShowPet(PetEnum pet, AchievementFromScene fromScene, bool isFromReveal)
    {
    }
}

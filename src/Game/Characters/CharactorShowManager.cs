using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>Shows the characters that the player has.</summary>
[Pending("characters")]
public sealed class CharactorShowManager : KeptSingleton<CharactorShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    public Action? EndCharactorShowAction;

    public List<GameState> currentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndCharactorShowAction;
        set => EndCharactorShowAction = value;
    }

    public void ClearWorld()
    {
    }
}

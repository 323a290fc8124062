using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>Shows the characters that the player has.</summary>
public sealed class CharactorShowManager : KeptSingleton<CharactorShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    [Pending("characters")]
    public Action? EndCharactorShowAction;

    [Pending("characters")]
    public List<GameState> currentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndCharactorShowAction;
        set => EndCharactorShowAction = value;
    }

    [Pending("characters")]
    public void ClearWorld()
    {
    }
}

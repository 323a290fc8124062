using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>Shows a character that the player just got.</summary>
public sealed class GetCharactorManager : KeptSingleton<GetCharactorManager>, IShowManager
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

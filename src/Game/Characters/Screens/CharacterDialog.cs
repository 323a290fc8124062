using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>A character dialog that takes an input and closes its own state.</summary>
public abstract class CharacterDialog : DataPanelBase
{
    protected static CharacterDataManager Characters => CharacterDataManager.Instance;

    protected abstract GameState State { get; }

    public override void Reset()
    {
    }

    public void Close() => HomeUi.Close(State);
}

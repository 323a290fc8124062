using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Presents the prop that is used in a level, before the player's first model.</summary>
public sealed class ChampionshipsPropOpenPanel : Component
{
    private void CloseUI()
    {
        HomeUi.Close(GameState.ChampionshipsPropOpenPanel);
        ChampionshipsManager.Instance.PropIntroductionClosed.Raise();
    }
}

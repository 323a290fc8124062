using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>The level or house that the player shows as the own world.</summary>
[Pending("player data")]
public sealed class PlayerWorldManager : InnerSingleton<PlayerWorldManager>
{
    public void StartMyWorld()
    {
    }

    public void HidePlayerWorld()
    {
    }

    public void Clear()
    {
    }

    public void PlayMainSound()
    {
    }

    public bool IsSetSmallHouseToMyWorld() => false;

    public string GetSmallHouseSceneName() => "SmallHouse";

    public PuzzleName GetCurrentPlayerWorldPuzzleName() => PuzzleName.Windmill;
}

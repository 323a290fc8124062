using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Profile;

/// <summary>Visits to the worlds of other players.</summary>
[Pending("profile")]
public sealed class OtherPlayerDataManager : KeptSingleton<OtherPlayerDataManager>, IKeepsPanels
{
    public List<GameState> currentShowGameStates { get; } = [];

    public ExitOtherPlayeWorldManner MExitType { get; set; } = ExitOtherPlayeWorldManner.NONE;

    public bool IsDataFromOtherUser() => false;

    public EnterOtherWorldType GetEnterType() => EnterOtherWorldType.None;

    public void SetEnterType(EnterOtherWorldType enterOtherWorldType)
    {
    }

    public void ClearWorldData()
    {
    }
}

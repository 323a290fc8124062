using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Profile;

/// <summary>Visits to the worlds of other players.</summary>
public sealed class OtherPlayerDataManager : KeptSingleton<OtherPlayerDataManager>, IKeepsPanels
{
    [Pending("profile")]
    public List<GameState> currentShowGameStates { get; } = [];

    [Pending("profile")]
    public ExitOtherPlayeWorldManner MExitType { get; set; } = ExitOtherPlayeWorldManner.NONE;

    [Pending("profile")]
    public bool IsDataFromOtherUser() => false;

    [Pending("profile")]
    public EnterOtherWorldType GetEnterType() => EnterOtherWorldType.None;

    [Pending("profile")]
    public void SetEnterType(EnterOtherWorldType enterOtherWorldType)
    {
    }

    [Pending("profile")]
    public void ClearWorldData()
    {
    }

    [Pending("profile")]
    public void SetCloseShareState(int state)
    {
    }

    [Pending("profile")]
    public bool m_isCloseShare => false;

    [Pending("profile")]
    public PuzzleName GetPlayerWorldPuzzleName() => PuzzleName.Windmill;

    [Pending("profile")]
    public bool IsShowOtherPlayerCharatorModule() => false;

    [Pending("profile")]
    public bool IsFromMyself() => false;

    [Pending("profile")]
    public void SetCurrentConfig(PuzzleCofig config)
    {
    }

    [Pending("profile")]
    public int GetPetId() => 0;

    [Pending("profile")]
    public CharactorLevel GetLevelShowCharacterLevel() => CharactorLevel.None;

    [Pending("other players")]
    public void JumpToMySelf(FromOtherWorldTabType tabType, EnterOtherWorldFuncType funcType)
    {
    }
}

using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Puzzle;

/// <summary>Tells what a model scene has been loaded for, by the state of the game.</summary>
internal static class SceneKind
{
    public static StateName State =>
        GameApp.HasStarted && GameApp.State.CurrentState is { } state ? (StateName)state.GetName() : StateName.None;

    public static bool IsPlay => State is StateName.PuzzleLevelState or StateName.ChangeLevelState;

    public static bool IsPetHome => State == StateName.PetHomeState;

    public static bool IsMyWorld => State == StateName.SelectLevelState;

    public static bool IsOtherWorld => State == StateName.OtherPlayerInfoLevelState;

    public static bool IsArena => State == StateName.ArenaBattleState;

    public static bool IsSmallHouse => State == StateName.SmallHouseState;

    public static bool IsWorld => IsMyWorld || IsOtherWorld;

    /// <summary>The player furnishes this scene.</summary>
    public static bool IsBuilding => IsPetHome || IsSmallHouse;

    /// <summary>The small house is shown, perhaps as somebody's world.</summary>
    public static bool ShowsSmallHouse => App.Current.Get<Scenes>().Active == "SmallHouse";

    /// <summary>The level whose scene this is.</summary>
    public static PuzzleName Level
    {
        get
        {
            if (!IsWorld || PlayerWorldManager.Instance.IsSetSmallHouseToMyWorld()) return PuzzleManager.Instance.CurrentLevel;
            return IsMyWorld
                ? PlayerWorldManager.Instance.GetCurrentPlayerWorldPuzzleName()
                : OtherPlayerDataManager.Instance.GetPlayerWorldPuzzleName();
        }
    }
}

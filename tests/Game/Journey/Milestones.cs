using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Function = Brenvale.Game.Enums.FunctionIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>Every guide and function of the game, and the stage of the journey that meets it.</summary>
internal static class Milestones
{
    public static readonly Enum[] InSecondWorld =
    [
        GuideIdType.SecondWorldLevel2, GuideIdType.SecondWorldLevel3, GuideIdType.CharacterUp1, GuideIdType.CityGift,
        GuideIdType.PageBack2, GuideIdType.KnowledgeAndStarRoad, GuideIdType.LevelFailedTip, GuideIdType.Tower, GuideIdType.AttributeTower,
        Function.TowerEntrance, Function.Tower, Function.RwTower, Function.LsTower, Function.KjTower, Function.YsTower, Function.CzTower,
        Function.ZrTower,
    ];

    public static readonly Enum[] AmongPets = [GuideIdType.Pet, GuideIdType.SmallHouse, GuideIdType.PetGift, GuideIdType.PetHomePetPoint];

    public static readonly Enum[] InEvents =
    [
        GuideIdType.WorkShop, GuideIdType.PetHomeBattle, GuideIdType.GraffitiChamber, GuideIdType.TreasureHunt, GuideIdType.ChallengeStar,
        GuideIdType.Championships, GuideIdType.Championships_Tools, GuideIdType.Combos, GuideIdType.TravelDiary, GuideIdType.Adventure,
    ];

    /// <summary>
    /// These belong to a tie-in that is switched off, to activities outside this week, and to players with one kind of expeditions only.
    /// </summary>
    private static readonly string[] modulesElsewhere =
        [GuideModuleKeys.Tamberlo, GuideModuleKeys.CombosPop, GuideModuleKeys.WorkShop, GuideModuleKeys.MysteryLevel,
            GuideModuleKeys.MysteryStar];

    public static readonly Enum[] InArena = [GuideIdType.ArenaLike];

    /// <summary>What no player meets in the first week; each list belongs to a later stage.</summary>
    public static IEnumerable<Enum> Later =>
        [.. InSecondWorld, .. AmongPets, .. InEvents, .. InArena, Function.ChallengeStar, Function.Championships];

    public static IEnumerable<Enum> All => Guides.GetAllGuideDatas().Where(guide => guide.IsOpen).Select(guide => (Enum)guide.Id)
        .Concat(Enum.GetValues<Function>().Except([Function.None]).Cast<Enum>());

    /// <summary>The guides that are finished and the functions that are unlocked.</summary>
    public static IEnumerable<Enum> Reached => All.Where(milestone =>
        milestone is GuideIdType guide ? Guides.IsGuideFinished(guide) : Guides.GetIsFunctionUnlock((Function)milestone));

    /// <summary>The guides that the guide table does not list.</summary>
    public static IEnumerable<string> ModulesWithoutRow =>
        GuideConfigAsset.ReadModules(GuideMgr.ConfigAssetPath).Select(guide => guide.Module).Except(modulesElsewhere);

    /// <summary>The guide whose step is on the screen.</summary>
    public static string? ShownModule =>
        PreparedPlayers.HasLanded ? ModuleIn(GameState.GuideForcePanel) ?? ModuleIn(GameState.GuideForceOneClickStitchingPanel) : null;

    private static GuideHelper Guides => GuideHelper.Instance;

    public static string Names(IEnumerable<Enum> milestones) => string.Join(", ", milestones
        .Select(milestone => $"{(milestone is GuideIdType ? "guide" : "function")} {milestone}").Order(StringComparer.Ordinal));

    private static string? ModuleIn(GameState panel) =>
        UIManager.Instance.GetObjByGameState(panel).OrNone()?.Get<GuideForcePanel>()?.Step?.Module;
}

/*
 * Gives the strings under which guide modules are looked up. GuideMgr compares them exactly, case
 * included, with the modules it loaded, and a value that matches none reads as unfinished.
 * GuidePlayerSetup and LevelHints put such a key into the steps they show.
 */
namespace Brenvale.Game.Progress;

/// <summary>The guide modules that code names; the guide table declares more.</summary>
public static class GuideModuleKeys
{
    public const string Tamberlo = "Guide_Tamberlo";
    public const string WorkShop = "Guide_WorkShop";
    public const string OneClickStitching = "Guide_OneClickStitching";
    public const string Arena = "Guide_Arena";
    public const string CivilizationTree = "Guide_CivilizationTree";
    public const string CombosPop = "Guide_CombosPop";
    /// <summary>
    /// The value and not the constant's name is what a lookup compares. The two are spelled
    /// differently here, as in MysteryExtra, ArenaEntrance and BattleGuideInfo.
    /// </summary>
    public const string ExchangeCharacter = "Guide_ExchangeCharactor";
    public const string KnowledgeAndStarRoad = "Guide_KnowledgeAndStarRoad";
    public const string GachaCrystalAndPiece = "Guide_GachaCrystalAndPiece";
    public const string ArenaLike = "Guide_ArenaLike";
    public const string MysteryLevel = "Guide_MysteryLevel";
    public const string MysteryStar = "Guide_MysteryStar";
    public const string MysteryAll = "Guide_MysteryAll";
    public const string MysteryExtra = "Guide_MysteryExtral";
    public const string ArenaEntrance = "Guide_Arena_Entrance";
    public const string SecondWorld = "Guide_SecondWorld";
    public const string SecondWorldUpFight = "Guide_SecondWorldUpFight";
    public const string UpgradeCharacterAtSecondWorld = "Guide_UpgradeCharacterAtSecondWorld";
    public const string BattleGuideInfo = "Guide_BattleInfo";
}

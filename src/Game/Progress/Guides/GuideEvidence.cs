/*
 * Answers from the player's actual progress whether a guide has become needless, even if its
 * module was never played through. GuideHelper.IsGuideFinished asks ShowsFinished after the
 * module's own flag and before the stored keys of the row. A true answer therefore keeps a forced
 * guide from starting and satisfies conditions that wait for that guide. The class keeps no state
 * and reads the managers at each call.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Progress;

/// <summary>Conditions outside a guide's module under which it counts as finished.</summary>
internal static class GuideEvidence
{
    /// <summary>
    /// The step whose guide is asked about for the civilization tree; the tree guide counts as
    /// finished once GetCivilizationTreeGuide returns false for it.
    /// </summary>
    private const int LastTreeStep = 7;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static List<CharacterData> Characters => CharacterDataManager.Instance.AllCharacterDatas;

    /// <summary>
    /// One character above level 1 is enough; with no characters this is false.
    /// </summary>
    private static bool HasLevelledUp => Characters.Exists(character => character.CurrentLevel > 1);

    /// <summary>
    /// A guide without a case gives false, which only means no evidence: IsGuideFinished then still
    /// checks the stored keys. Mind the direction of each check, since CivilizationTree and
    /// LevelFailedTip are negated. For CharacterUpStar, star level 0 with sub-level 1 sums to 1 and
    /// is enough. MysteryAll finishes both mystery guides, while MysteryLevel and MysteryStar
    /// finish one each.
    /// </summary>
    public static bool ShowsFinished(GuideIdType guide) => guide switch
    {
        GuideIdType.CorePlayPuzzle => Player.GetFinishStatus(PuzzleName.Windmill),
        GuideIdType.CorePlayScale => Player.IsFinishScaleSceneGuide() && Player.IsFinishDragSceneGuide(),
        GuideIdType.CorePlayMap => DrawingPanel.WasOpened,
        GuideIdType.CharacterUp1 => SecondWorldManager.Instance.IsCanShowCharacterUpgradeGuide() && HasLevelledUp,
        GuideIdType.CharacterUp2 => HasLevelledUp,
        GuideIdType.CharacterUpStar => Characters.Exists(character => character.StarLevel + character.StarSubLevel > 0),
        GuideIdType.KitGet => Player.GetKitIsGuide(PuzzleName.Japan1),
        GuideIdType.Kit2Get => Player.GetKitIsGuide(PuzzleName.RamenShop),
        GuideIdType.CharacterGet => HasMetFirstCharacter(),
        GuideIdType.CivilizationTree => !CivilizationTreeManager.Instance.GetCivilizationTreeGuide(LastTreeStep),
        GuideIdType.CorePlayAutoPuzzle => UserDataManager.Instance.GetBoolean("HadReceiveFreeAutoFinishPropsKey"),
        GuideIdType.SecondWorldPlay => UserDataManager.Instance.GetInt("IsShowSecondWorldGuideKey", 0, KeyStore.Account) == 1,
        GuideIdType.LevelFailedTip => !SecondWorldManager.Instance.IsFailedTipGuideCanShow(),
        GuideIdType.CityGift => SecondWorldManager.Instance.HasReceivedCityGift(),
        GuideIdType.Mystery1 => IsFinished(GuideModuleKeys.MysteryLevel) || IsFinished(GuideModuleKeys.MysteryAll),
        GuideIdType.Mystery2 => IsFinished(GuideModuleKeys.MysteryStar) || IsFinished(GuideModuleKeys.MysteryAll),
        GuideIdType.DailyGacha => DailyGachaManager.Instance.HasSpecialPackageFlag(),
        GuideIdType.ArenaEntrance => ArenaManager.Instance.HadShowArenaOpenPanel() || ArenaManager.Instance.IsArenaEntranceGuideFinish(),
        GuideIdType.GachaKnowledge or GuideIdType.GachaStarRoad => GachaGuides.IsFinished,
        GuideIdType.PetHome => PetHomeManager.Instance.HasPlacedFurniture(),
        GuideIdType.SmallHouse => SmallHouseManager.Instance.IsHaveUnlockFurniture()
            && PetHomeManager.Instance.HadFinishDecorateGuide(),
        _ => false,
    };

    /// <summary>An owner who quit in the gift dialog gets it again in the gallery; the city list has nothing more to show.</summary>
    private static bool HasMetFirstCharacter() => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI) is { } first
        && (first.GetCharacterUnlockGuideFinishStatus() || (first.IsUnlocked() && first.GetCharUnlockFirstGuideFinishStatus()));

    /// <summary>
    /// Asks GuideMgr by module key. GuideHelper.IsGuideFinished would call ShowsFinished again, so
    /// using it here for the same guide could recurse without end.
    /// </summary>
    private static bool IsFinished(string module) => GuideMgr.Instance.IsModuleFinishAll(module, false);
}

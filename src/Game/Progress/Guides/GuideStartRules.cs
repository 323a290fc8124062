/*
 * Decides whether a guide may start from the conditions of its table row. AreMet passes each
 * condition to Judge, which picks a check by the kind of condition, the guide and its scenes, and
 * then combines the verdicts in row order. ChosenLevel and SecondWorldResult have to be set before
 * the call, since the checks before a level and after a failed one read them.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Progress;

/// <summary>Checks the open conditions of a guide row. Some guides give a kind of condition a meaning of their own.</summary>
internal sealed class GuideStartRules
{
    private const int FailedResult = 1;

    private enum Verdict
    {
        /// <summary>
        /// Leaves the result of the earlier conditions as it is.
        /// </summary>
        Ignored,
        Met,

        /// <summary>Not met, but a later condition overrides it.</summary>
        Unmet,
        /// <summary>
        /// Ends the check at once; no later condition can override it.
        /// </summary>
        Refused,
    }

    public int ChosenLevel { get; set; }

    public int SecondWorldResult { get; set; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static CharacterData? FirstCharacter => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI);

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>
    /// The last verdict that isn't Ignored decides, so the order of conditions matters: Unmet then
    /// Met gives true, Met then Unmet gives false, Met then Ignored stays true. A row with no
    /// conditions, or only ignored ones, gives false. Judging is lazy, so conditions after a
    /// refusal are not evaluated.
    /// </summary>
    public bool AreMet(GuideBaseData row)
    {
        var canGuide = false;
        foreach (var verdict in row.OpenConditions.Select(condition => Judge(row, condition)))
        {
            if (verdict == Verdict.Refused) return false;
            if (verdict != Verdict.Ignored) canGuide = verdict == Verdict.Met;
        }

        return canGuide;
    }

    /// <summary>
    /// Makes a condition strict: a false answer refuses the whole guide instead of leaving it to a
    /// later condition. Null, meaning no answer, has no effect.
    /// </summary>
    private static Verdict Require(bool? holds) => holds switch { true => Verdict.Met, false => Verdict.Refused, null => Verdict.Ignored };

    /// <summary>What a guide needs besides the usual meaning of a condition.</summary>
    private static bool HasExtra(GuideIdType guide, GuideOpenCondition kind) => (kind, guide) switch
    {
        (GuideOpenCondition.FirstWorldFinishLevel, GuideIdType.SwitchGroup) =>
            Player.GetPackageInfo(PuzzleManager.Instance.CurrentLevel).Split(';', StringSplitOptions.RemoveEmptyEntries).Length > 1,

        // Without all that it costs, these guides would force a tap that ends in "not enough" and an offer.
        (GuideOpenCondition.FirstWorldFinishLevel, GuideIdType.CharacterUp2) =>
            FirstCharacter is { LevelUpItemList.Count: > 0 } owned && owned.IsHaveCharacterCanUpLevel(),
        (GuideOpenCondition.FirstWorldFinishLevel, GuideIdType.CharacterUpStar) =>
            FirstCharacter is { StarUpItemList.Count: > 0 } owned && owned.IsHaveCharacterCanUpStar(),
        (_, GuideIdType.PetHome) => PetHomeManager.Instance.IsFunctionUnlock(),
        (_, GuideIdType.DailyGacha) => DailyGachaManager.Instance.HasFreeDraw,
        (_, GuideIdType.ArenaEntrance) => ArenaManager.Instance.IsCanShowOpenPanel(),
        (GuideOpenCondition.SpecifyCityFinishFreeLevel, GuideIdType.Tower) => TowerDataManager.Instance.IsActivated(),
        (GuideOpenCondition.FinishSomeGuide, GuideIdType.CivilizationTree) => CivilizationTreeManager.Instance.IsActivated(),
        _ => true,
    };

    /// <summary>
    /// An unfinished level is normally only Unmet, so that a row can list several levels and a
    /// later finished one still counts. The two mystery guides are strict instead, and the two kit
    /// guides stay Unmet even after the level while their offer isn't due.
    /// </summary>
    private static Verdict JudgeFinishedLevel(GuideIdType guide, bool isFinished) => guide switch
    {
        GuideIdType.Mystery1 or GuideIdType.Mystery2 =>
            Require(isFinished && MysteryManager.Instance.IsMysteryGuideCanShowAndGetType(out _)),
        GuideIdType.KitGet or GuideIdType.Kit2Get when !KitExchangeOffer.IsDue(isGuide: true) => Verdict.Unmet,
        _ => isFinished ? Verdict.Met : Verdict.Unmet,
    };

    /// <summary>
    /// The first three kinds, and the city gift case, never reach HasExtra, so an extra need listed
    /// there for any kind doesn't apply to them. For the rest, a missing extra refuses the guide
    /// before the condition itself is asked.
    /// </summary>
    private Verdict Judge(GuideBaseData row, GuideCondition condition) => condition.Kind switch
    {
        GuideOpenCondition.SpecifyLevel => JudgeLevel(row, condition),
        GuideOpenCondition.UnlockCharacter => Require(CharacterDataManager.Instance.CharacterIsUnlocked(condition.Number)),
        GuideOpenCondition.Other => Require(IsDueByItsFeature(row.Id)),
        GuideOpenCondition.SecondWorldFinishLevel when row.Id == GuideIdType.CityGift => Require(World.IsFirstCityGiftReceivable()),
        _ => HasExtra(row.Id, condition.Kind) ? Require(condition.Holds()) : Verdict.Refused,
    };

    private Verdict JudgeLevel(GuideBaseData row, GuideCondition condition)
    {
        var level = (PuzzleName)condition.Number;
        // The row's scenes choose what the level number means: the level being played, a level
        // that was finished, or the level chosen before play. InLevel wins when a row lists both
        // scenes.
        if (row.SceneOpenList.Contains(GuideAllScene.InLevel)) return Require(PuzzleManager.Instance.CurrentLevel == level);
        if (!row.SceneOpenList.Contains(GuideAllScene.BeforeLevelUI)) return JudgeFinishedLevel(row.Id, condition.Holds() == true);
        if (ChosenLevel < 1 || ChosenLevel != condition.Number) return Verdict.Refused;

        int? needed = row.Id switch { GuideIdType.SecondWorldLevel2 => 2, GuideIdType.SecondWorldLevel3 => 3, _ => null };
        // A comparison with null is false, so a guide without a needed count is Ignored, and so is
        // one with too few characters. With SecondWorldLevel2, two usable characters give Met and
        // one gives Ignored. Such a row starts only if another of its conditions is Met.
        return World.CountUsableCharacters(level) >= needed ? Verdict.Met : Verdict.Ignored;
    }

    /// <summary>
    /// A guide without an arm here is refused as soon as its row has a condition of kind Other.
    /// </summary>
    private bool IsDueByItsFeature(GuideIdType guide) => guide switch
    {
        GuideIdType.GachaKnowledge or GuideIdType.GachaStarRoad => GachaGuides.IsDue,
        GuideIdType.LevelFailedTip => SecondWorldResult == FailedResult,
        GuideIdType.CharacterUp1 => World.IsCanShowCharacterUpgradeGuide(),
        _ => false,
    };
}

/*
 * Decides which guide is due, reads its progress from GuideMgr and shows its single steps.
 * ShowMysteryGuide opens the guide panel, which calls StartGuide for step 0; GuideFinished follows
 * when that step is done, and later steps come from screens that call ShowMysteryGuideDialog. The
 * type is worked out anew on each query from the open tasks and the finished guides. A guide for
 * one kind ends at step 7, the one for both at step 9.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>The guide to the first expedition, which leads over several screens.</summary>
public sealed partial class MysteryManager
{
    private const int LastStep = 7;
    private const int LastStepOfAll = 9;

    /// <summary>The opening words have been read; the bottom bar goes on.</summary>
    public Signal GuideFinished { get; } = new();

    /// <summary>Which guide is due now, if any.</summary>
    public bool IsMysteryGuideCanShowAndGetType(out MysteryGuideType type)
    {
        type = MysteryGuideType.None;
        if (!IsActivated() || IsMysteryGuideFinished(MysteryGuideType.All)) return false;

        var hasLevels = CanShowGuideWithType(MysteryGuideType.level);
        var hasStars = CanShowGuideWithType(MysteryGuideType.Star);
        // With the level guide finished and a star task open, the pair is (false, true) and the
        // Star guide is due.
        type = (hasLevels, hasStars) switch
        {
            (true, true) => MysteryGuideType.All,
            (true, false) => MysteryGuideType.level,
            (false, true) => MysteryGuideType.Star,
            _ => MysteryGuideType.None,
        };
        return type != MysteryGuideType.None;
    }

    /// <summary>
    /// Finishing the joint guide counts for both kinds, but finishing the single guides does not
    /// finish the joint one.
    /// </summary>
    public bool IsMysteryGuideFinished(MysteryGuideType type) =>
        IsFinished(MysteryGuideType.All) || (type != MysteryGuideType.All && IsFinished(type));

    /// <summary>Not for a player who broke it off after sending out the first team, and knows the way.</summary>
    public void ShowMysteryGuide()
    {
        if (!IsMysteryGuideCanShowAndGetType(out _)) return;
        var (guides, all) = (GuideMgr.Instance, GuideModuleKeys.MysteryAll);
        // Once step 7 of the joint guide is done, the whole module is marked finished, and steps 8
        // and 9 are no longer shown.
        if (guides.IsModuleFinishStep(all, LastStep)) guides.ForceFinishModule(all, true, onlyLoadLocal: false);
        else UIManager.Instance.ShowUI(GameState.MysteryGuidePanel);
    }

    /// <summary>Shows one step, unless it is done.</summary>
    public void ShowMysteryGuideDialog(
        MysteryGuideType type, int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
        // Screens may ask for a step without checking it first. For one that is done or out of
        // range this returns silently and callBack does not run.
        if (step < 0 || step > LastStepOf(type) || GuideMgr.Instance.IsModuleFinishStep(ModuleOf(type), step)) return;

        var text = TextOf(type, step);
        // Steps without a text, such as 6 and 7, get an empty message, no head and no typing.
        GuideMgr.Instance.Show(step < 3 ? UIGroup.FIRST : UIGroup.SECOND, new GuideStep(ModuleOf(type), step, callBack)
        {
            Target = highLightObj,
            HandPosition = handPos,
            HidesHand = isHideHand,
            OnlyLoadLocal = false,
            Message = text == 0 ? "" : Texts.Get(text),
            DialogHeight = step is >= 5 and <= 7 ? 250 : GuideMgr.DialogH,
            DialogPosition = new(0, step is 0 or 6 or 7 ? -30 : step == 5 ? -300 : -450, 0),
            TypingInterval = text == 0 ? 0 : 0.03f,
            ShowsHead = text != 0,
        });
    }

    /// <summary>A guide that was broken off begins anew: its first step would count as done and show nothing.</summary>
    internal void StartGuide(SceneObject lit, Action onClosed)
    {
        // With no guide due, the panel must still close, so onClosed runs at once; GuideFinished
        // is not raised.
        if (!IsMysteryGuideCanShowAndGetType(out var type))
        {
            onClosed();
            return;
        }

        // Must precede the next call, which would return silently on a finished step 0 and never
        // run onClosed.
        if (GuideMgr.Instance.IsModuleFinishStep(ModuleOf(type), 0)) GuideMgr.Instance.ForceFinishModule(ModuleOf(type), false, false);
        ShowMysteryGuideDialog(type, 0, Vector3.Zero, true, lit, () =>
        {
            onClosed();
            GuideFinished.Raise();
        });
    }

    private static string ModuleOf(MysteryGuideType type) => type switch
    {
        MysteryGuideType.level => GuideModuleKeys.MysteryLevel,
        MysteryGuideType.Star => GuideModuleKeys.MysteryStar,
        _ => GuideModuleKeys.MysteryAll,
    };

    private static int LastStepOf(MysteryGuideType type) =>
        type is MysteryGuideType.level or MysteryGuideType.Star ? LastStep : LastStepOfAll;

    private static int TextOf(MysteryGuideType type, int step) => step switch
    {
        0 => type == MysteryGuideType.Star ? TextId.MysteryGuideStars : TextId.MysteryGuideStart,
        5 => TextId.MysteryGuideChoose,
        8 => TextId.MysteryGuideTab,
        9 => TextId.MysteryGuideStarTask,
        _ => 0,
    };

    private static bool IsFinished(MysteryGuideType type) => GuideMgr.Instance.IsModuleFinishAll(ModuleOf(type), false);

    private bool CanShowGuideWithType(MysteryGuideType type)
    {
        var kind = type == MysteryGuideType.level ? MysteryLevelHandler.LevelType : MysteryLevelHandler.StarType;
        // Asks for MeetsConditions rather than TaskStatus, so a task held open only by its stored
        // flag does not bring up a guide.
        return !IsMysteryGuideFinished(type) && Tasks.All.Any(task => task.Type == kind && task.MeetsConditions);
    }
}

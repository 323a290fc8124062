/*
 * Resets the chosen guide, or resets or finishes all that have a table row, through
 * GuideHelper.ForceFinishModule; modules without a row, such as those of GuideConfigAsset, are not
 * reached by SetAll.
 */
namespace Brenvale.Game.Progress;

/// <summary>Replays or skips the tutorial.</summary>
public sealed class GuideDebugOptions : IDebugOptions
{
    public GuideIdType Guide { get; set; } = GuideIdType.SecondWorldOpen;

    public void ResetGuide() => GuideHelper.Instance.ForceFinishModule(Guide, false);

    public void ResetGuides() => SetAll(isFinished: false);

    public void FinishGuides() => SetAll(isFinished: true);

    private static void SetAll(bool isFinished)
    {
        foreach (var row in GuideHelper.Instance.GetAllGuideDatas()) GuideHelper.Instance.ForceFinishModule(row.Id, isFinished);
    }
}

using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The rules that <see cref="ActivityHelpPanel"/> shows.</summary>
/// <param name="IsGuide">The activity's guide opened the dialog.</param>
/// <param name="BodyTextStr">Shown instead of the text of <paramref name="BodyLanguageId"/>, unless it is empty.</param>
public sealed record ActivityHelpData(
    int BodyLanguageId, bool IsShowScrollBody, GuideIdType GuideType = GuideIdType.None, bool IsGuide = false, string BodyTextStr = "")
{
    /// <summary>Runs when the player closes the dialog, for guides that go on after it.</summary>
    public Action? OnClosed { get; init; }
}

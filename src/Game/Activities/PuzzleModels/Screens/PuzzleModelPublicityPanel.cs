using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The poster of the puzzle models, which also explains them.</summary>
public sealed class PuzzleModelPublicityPanel : EventPosterPanel
{
    private const int EventNumber = 6;

    protected override void Report() => PosterReport.Send(EventNumber);
}

using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>Prepared players have seen every guide, so that none covers the screen under test.</summary>
public sealed class GuidePlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        var guides = GuideHelper.Instance;
        foreach (var row in guides.GetAllGuideDatas().Where(row => row.IsOpen)) guides.ForceFinishModule(row.Id, true);
    }
}

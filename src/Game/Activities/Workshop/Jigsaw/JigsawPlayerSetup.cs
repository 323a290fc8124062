using Brenvale.Game.Assets;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Opens the screen of jigsaws with one to solve.</summary>
public sealed class JigsawPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.JigsawPuzzlePanel) return false;
        AssetProvider.Instance.UseSimulatedPath = true;
        new JigsawDebugOptions().StartJigsaw();
        return true;
    }
}

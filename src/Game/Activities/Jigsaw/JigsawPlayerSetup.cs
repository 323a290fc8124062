using Brenvale.Game.Assets;

namespace Brenvale.Game.Activities.Jigsaw;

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

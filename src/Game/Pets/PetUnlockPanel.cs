using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>Tells how a pet is won, and unlocks it.</summary>
public sealed class PetUnlockPanel : Component
{
    [Pending("pets")]
    public void OpenFromGuide(GuideIdType guide)
    {
    }
}

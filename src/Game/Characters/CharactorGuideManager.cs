using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The guides of the character screens.</summary>
public sealed class CharactorGuideManager : InnerSingleton<CharactorGuideManager>
{
    [Pending("characters")]
    public void Init()
    {
    }
}

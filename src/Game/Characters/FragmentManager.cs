using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The pieces of characters.</summary>
[Pending("characters")]
public sealed class FragmentManager : InnerSingleton<FragmentManager>
{
    public void Init()
    {
    }
}

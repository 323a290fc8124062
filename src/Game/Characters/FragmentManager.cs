/*
 * Provides a shared singleton instance whose Init has an empty body and changes nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The pieces of characters.</summary>
public sealed class FragmentManager : InnerSingleton<FragmentManager>
{
    [Pending("characters")]
    public void Init()
    {
    }
}

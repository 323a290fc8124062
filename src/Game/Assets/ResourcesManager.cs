/*
 * Accepts a tag to unload by and returns without changing anything.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Assets;

/// <summary>Remembers loaded resources.</summary>
[Pending("assets")]
public static class ResourcesManager
{
    public static void UnloadResouceByTag(ResourceTag tag)
    {
    }
}

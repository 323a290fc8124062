/*
 * Declares a character card whose InitData takes the character and where it was opened from, and
 * leaves the card unchanged.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The card of a character.</summary>
public sealed class AchievementCharactorItem : Component
{
    [Pending("characters")]
    public void InitData(CharactorData data, CharactorOpenFromEnum from)
    {
    }
}

public enum CharactorOpenFromEnum
{
    Achievement = 0,
    KitInfo = 1,
    MyWorld = 2,
}

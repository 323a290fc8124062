/*
 * Takes the enter type and character index for the screen; hand, scene and guide type have
 * defaults, and the empty body leaves the panel unchanged.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>All characters.</summary>
public sealed class CharactorsPanel : Component
{
    [Pending("characters")]
    public void InitByEnterType(
        CharactorEnterType type,
        int charactorIndex,
        bool showHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType characterGuideType = CharacterGuideType.Default)
    {
    }
}

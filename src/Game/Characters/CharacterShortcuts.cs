/*
 * Adds to UIManager a call that shows the characters panel in the first UI group and then
 * initialises it. When Show returns null, initialisation is skipped and the caller is not told.
 * InitByEnterType takes the tab before the character id, the reverse of this method.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>What <see cref="UIManager"/> offers for the characters.</summary>
public static class CharacterShortcuts
{
    extension(UIManager ui)
    {
        public void ShowCharactersPanelByEnterType(
            int characterId = 0,
            CharacterEnterType type = CharacterEnterType.CharactorAll,
            bool showHand = false,
            AchievementFromScene fromScene = AchievementFromScene.NONE,
            CharacterGuideType characterGuideType = CharacterGuideType.Default) =>
            ui.Show<CharactorsPanel>(GameState.CharactorsPanel, UIGroup.FIRST)
                ?.InitByEnterType(type, characterId, showHand, fromScene, characterGuideType);
    }
}

/*
 * Routes a request for achievements to the civilization tree, the characters panel or the
 * achievement panel, depending on the enter type.
 */
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Progress;

/// <summary>What <see cref="UIManager"/> offers for the achievements.</summary>
public static class AchievementShortcuts
{
    extension(UIManager ui)
    {
        public void ShowAchievementByEnterType(
            int characterId = 0,
            AchievementEnterType type = AchievementEnterType.City,
            int achievementId = 0)
        {
            switch (type)
            {
                case AchievementEnterType.CivilizationTree:
                    ui.ShowCivilizationTree();
                    break;
                case AchievementEnterType.Charactor:
                    ui.ShowCharactersPanelByEnterType(characterId);
                    break;
                default:
                    // The other panels close only on this path. Any type without a case of its own
                    // lands here and travels with the id as input data, while characterId is used
                    // by the characters case alone.
                    ui.HideAllUI();
                    var info = new AchievementPanelInfo { AchievementType = type, AchievementId = achievementId };
                    ui.ShowUIWithInputData(GameState.AchievementPanel, UIGroup.FIRST, info);
                    break;
            }
        }
    }
}

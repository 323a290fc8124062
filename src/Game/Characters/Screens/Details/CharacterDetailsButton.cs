/*
 * Links one toggle of the tab bar to the panel above it: switching on selects the tab, and the
 * panel calls back to redraw the red dot from the character's record.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>One button of the detail screen's tab bar.</summary>
public sealed class CharacterDetailsButton : Component
{
    public CharacterDetailsUpEnum CurrentSelectItem;
    public SceneObject RedPointObj = null!;

    public void OnValueChanged(bool isOn)
    {
        // Switching off is ignored, as the toggle that goes on names the new tab.
        if (isOn) Owner.GetAbove<CharacterDetailsPanel>()?.SelectItem(CurrentSelectItem);
    }

    public void RefreshRedPointStatus(CharacterData data, CharacterDetailsUpEnum selected) => RedPointObj.SetActive(CurrentSelectItem switch
    {
        CharacterDetailsUpEnum.LevelUp => data.IsHaveCharacterCanUpLevel(),
        CharacterDetailsUpEnum.StarLevelUp => data.IsHaveCharacterCanUpStar(),
        CharacterDetailsUpEnum.Knowledge => data.IsHaveCharacterCanUpKnowledge(selected == CharacterDetailsUpEnum.Knowledge),
        CharacterDetailsUpEnum.StarRoad => data.IsHaveCharacterCanUpStarRoad(false),
        _ => false,
    });
}

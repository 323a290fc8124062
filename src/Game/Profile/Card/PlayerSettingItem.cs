/*
 * Shows either the button to choose this view or the mark that it is chosen: look flag 1 selects
 * PetHome, any other value MyWorld, so an item left at None never counts as chosen.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>One of the views that visitors can be shown.</summary>
public sealed class PlayerSettingItem : Component
{
    public PlayerSettingType CurSettingType;
    public SceneObject SetBtnObj = null!;
    public SceneObject AlreadyGetBtnObj = null!;

    public void InitUIInfo(int lookFlag)
    {
        var isChosen = CurSettingType == (lookFlag == 1 ? PlayerSettingType.PetHome : PlayerSettingType.MyWorld);
        SetBtnObj.SetActive(!isChosen);
        AlreadyGetBtnObj.SetActive(isChosen);
    }
}

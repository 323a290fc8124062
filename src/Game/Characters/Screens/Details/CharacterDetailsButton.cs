using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>One button of the detail screen's tab bar.</summary>
public sealed class CharacterDetailsButton : Component
{
    public CharacterDetailsUpEnum currentSelectItem;
    public SceneObject RedPointObj = null!;

    public void OnValueChanged(bool isOn)
    {
        if (isOn) Owner.GetAbove<CharactorDetailsPanel>()?.SelectItem(currentSelectItem);
    }

    public void RefreshRedPointStatu(CharactorData data, CharacterDetailsUpEnum selected) => RedPointObj.SetActive(currentSelectItem switch
    {
        CharacterDetailsUpEnum.LevelUp => data.IsHaveCharactorCanUpLevel(),
        CharacterDetailsUpEnum.StarLevelUp => data.IsHaveCharactorCanUpStar(),
        CharacterDetailsUpEnum.Knowledge => data.IsHaveCharactorCanUpKonwledge(selected == CharacterDetailsUpEnum.Knowledge),
        CharacterDetailsUpEnum.StarRoad => data.IsHaveCharactorCanUpStarRoad(false),
        _ => false,
    });
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A row of star slots. A slot's child "StarSelected" is its filled mark.</summary>
public sealed class CharactorStars : Component
{
    public List<SceneObject> m_StarsObj = [];
    public SceneObject? StartBgObj;

    public void SetStarsScale(float scale) => Owner.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>Shows a character's stars; for a locked character the row is hidden.</summary>
    /// <param name="starLevel">-1 for the character's own.</param>
    public void InitCharactorStars(CharacterEnum character, float scale = 1, bool isShowBg = false, int starLevel = -1)
    {
        if (CharactorDataManager.Instance.GetCharactorDataById(character) is { } data && data.IsUnLocked())
            Show(data.MaxStarLevel, starLevel == -1 ? data.StarLevel : starLevel, scale, isShowBg);
        else Owner.SetActive(false);
    }

    /// <summary>A count that the row can't hold shows as none.</summary>
    public void InitCharactorStars(int maxStarLevel, int starLevel, float scale = 1, bool isShowBg = false) =>
        Show(maxStarLevel <= m_StarsObj.Count ? maxStarLevel : 0, starLevel <= m_StarsObj.Count ? starLevel : 0, scale, isShowBg);

    private void Show(int slots, int stars, float scale, bool isShowBg)
    {
        for (var i = 0; i < m_StarsObj.Count; i++) m_StarsObj[i].SetActive(i < slots);
        Mark(stars);
        StartBgObj.OrNone()?.SetActive(isShowBg);
        SetStarsScale(scale);
        Owner.SetActive(true);
    }

    private void Mark(int stars)
    {
        for (var i = 0; i < m_StarsObj.Count; i++) m_StarsObj[i].FindChild("StarSelected")?.SetActive(i < stars);
    }
}

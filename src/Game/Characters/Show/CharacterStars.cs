using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A row of star slots. A slot's child "StarSelected" is its filled mark.</summary>
public sealed class CharacterStars : Component
{
    public List<SceneObject> StarsObj = [];
    public SceneObject? StartBgObj;

    public void SetStarsScale(float scale) => Owner.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>Shows a character's stars; for a locked character the row is hidden.</summary>
    /// <param name="starLevel">-1 for the character's own.</param>
    public void InitCharacterStars(CharacterEnum character, float scale = 1, bool isShowBg = false, int starLevel = -1)
    {
        if (CharacterDataManager.Instance.GetCharacterDataById(character) is { } data && data.IsUnlocked())
            Show(data.MaxStarLevel, starLevel == -1 ? data.StarLevel : starLevel, scale, isShowBg);
        else Owner.SetActive(false);
    }

    /// <summary>A count that the row can't hold shows as none.</summary>
    public void InitCharacterStars(int maxStarLevel, int starLevel, float scale = 1, bool isShowBg = false) =>
        Show(maxStarLevel <= StarsObj.Count ? maxStarLevel : 0, starLevel <= StarsObj.Count ? starLevel : 0, scale, isShowBg);

    private void Show(int slots, int stars, float scale, bool isShowBg)
    {
        for (var i = 0; i < StarsObj.Count; i++) StarsObj[i].SetActive(i < slots);
        Mark(stars);
        StartBgObj.OrNone()?.SetActive(isShowBg);
        SetStarsScale(scale);
        Owner.SetActive(true);
    }

    private void Mark(int stars)
    {
        for (var i = 0; i < StarsObj.Count; i++) StarsObj[i].FindChild("StarSelected")?.SetActive(i < stars);
    }
}

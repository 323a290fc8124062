/*
 * Sets the decorations found by name below the model's root according to the level. Init looks
 * them up once and keeps them, so that SetVipOrNoVipActive can swap the pair again later without a
 * new search; until Init has run it has nothing to switch.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Puzzle;

/// <summary>Switches the decorations of three big maps, which depend on the membership or on unlocked characters.</summary>
public sealed class PuzzleKitBigMapVipConfig : Component
{
    private const int Alice = 2;
    private const int Petra = 3;
    private SceneObject? vipObj;
    private SceneObject? noVipObj;
    private PuzzleName currentLevel;

    /// <param name="obj">The root of the model.</param>
    public void Init(SceneObject? obj)
    {
        if (obj == null) return;
        var named = obj.MapDescendants();
        (vipObj, noVipObj, currentLevel) = (named.GetValueOrDefault("VIP"), named.GetValueOrDefault("NO_VIP"), SceneKind.Level);
        // Holds for every level; the calls below then refine it, and the first of them returns
        // early unless the level is the windmill village.
        noVipObj.OrNone()?.SetActive(true);
        SetVipOrNoVipActive(false);
        if (currentLevel == PuzzleName.AliceWonderlandBigMap)
            vipObj.OrNone()?.SetActive(CharacterDataManager.Instance.CharacterIsUnlocked(Alice));
        if (currentLevel == PuzzleName.CleopatraBigMap && named.GetValueOrDefault("PETRA").OrNone() is { } petra) ShowPetra(petra);
    }

    public void SetVipOrNoVipActive(bool isShowVipEffect)
    {
        if (currentLevel != PuzzleName.WindmillVillageBigMap) return;
        vipObj.OrNone()?.SetActive(isShowVipEffect);
        noVipObj.OrNone()?.SetActive(!isShowVipEffect);
    }

    private static void ShowPetra(SceneObject petra)
    {
        var hasSecond = CharacterDataManager.Instance.CharacterIsUnlocked(Petra, CharacterForm.Second);
        petra.SetActive(hasSecond || CharacterDataManager.Instance.CharacterIsUnlocked(Petra, CharacterForm.First));
        foreach (var form in petra.WithDescendants().Where(item => item.Name is "First" or "Second"))
        {
            // Reads as (name is "Second") == hasSecond, so exactly one kind of form is on. With
            // the second form unlocked, "Second" gives true == true and shows, "First" gives false
            // == true and hides.
            form.SetActive(form.Name == "Second" == hasSecond);
        }
    }
}

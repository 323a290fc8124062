/*
 * Turns one condition into a sentence and a met or unmet look, and hands the same condition back
 * when the button is tapped. The row does not judge the condition: whoever calls Show passes in
 * isMet and the action to run.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One condition of a locked city: met, or with a button that leads to where it can be met.</summary>
public sealed class CityConditionRow : Component
{
    public Text InfoText = null!;
    public SceneObject Finish = null!;
    public SceneObject UnFinish = null!;
    public SceneObject GoBtn = null!;

    private CityCondition? condition;
    private Action<CityCondition>? onGo;

    public void Show(CityCondition shown, bool isMet, Action<CityCondition> go)
    {
        (condition, onGo) = (shown, go);
        InfoText.Text = Describe(shown);
        Finish.SetActive(isMet);
        UnFinish.SetActive(!isMet);
        GoBtn.SetActive(!isMet);
    }

    /// <summary>
    /// A kit without data fails its guard and falls through to the empty text, as does an unlisted
    /// kind. A character without data keeps its sentence, with an empty name in it.
    /// </summary>
    private static string Describe(CityCondition condition) => condition.Kind switch
    {
        CityConditionKind.PreviousCity => Texts.Get(TextId.CityNeedsPrevious, CityLook.NameOf((City)condition.Id)),
        CityConditionKind.Character =>
            Texts.Get(TextId.CityNeedsCharacter, CharacterDataManager.Instance.GetCharacterDataById(condition.Id)?.GetName() ?? ""),
        CityConditionKind.Kit when PlayerDataManager.Instance.GetKitDataById((Kit)condition.Id) is { } kit =>
            Texts.Get(TextId.CityNeedsModels, Texts.Get(kit.KitNameID), condition.Count),
        CityConditionKind.Stars => Texts.Get(TextId.CityNeedsStars, CityLook.NameOf((City)condition.Id), condition.Count),
        _ => "",
    };

    private void OnClickBtnGo()
    {
        // Before the first Show there is no condition to hand on.
        if (condition is not null) onGo?.Invoke(condition);
    }
}

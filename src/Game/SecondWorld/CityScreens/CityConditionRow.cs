using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One condition of a locked city: met, or with a button that leads to where it can be met.</summary>
public sealed class CityConditionRow : Component
{
    public Text infoText = null!;
    public SceneObject finish = null!;
    public SceneObject unFinish = null!;
    public SceneObject goBtn = null!;

    private CityCondition? condition;
    private Action<CityCondition>? onGo;

    public void Show(CityCondition shown, bool isMet, Action<CityCondition> go)
    {
        (condition, onGo) = (shown, go);
        infoText.Text = Describe(shown);
        finish.SetActive(isMet);
        unFinish.SetActive(!isMet);
        goBtn.SetActive(!isMet);
    }

    private static string Describe(CityCondition condition) => condition.Kind switch
    {
        CityConditionKind.PreviousCity => Texts.Get(TextId.CityNeedsPrevious, CityLook.NameOf((City)condition.Id)),
        CityConditionKind.Character =>
            Texts.Get(TextId.CityNeedsCharacter, CharactorDataManager.Instance.GetCharactorDataById(condition.Id)?.GetName() ?? ""),
        CityConditionKind.Kit when PlayerDataManager.Instance.GetKitDataById((Kit)condition.Id) is { } kit =>
            Texts.Get(TextId.CityNeedsModels, Texts.Get(kit.kitNameID), condition.Count),
        CityConditionKind.Stars => Texts.Get(TextId.CityNeedsStars, CityLook.NameOf((City)condition.Id), condition.Count),
        _ => "",
    };

    private void OnClickBtnGo()
    {
        if (condition is not null) onGo?.Invoke(condition);
    }
}

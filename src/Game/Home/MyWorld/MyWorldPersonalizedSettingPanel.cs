using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The settings overlay of my world: a tab for each setting, and the page of the chosen one.</summary>
public sealed class MyWorldPersonalizedSettingPanel : Component
{
    private const string hangingPointPath = "prefab/UI/MyWorld/";

    public SceneObject hangingPoint = null!;
    public SceneObject buttonParent = null!;
    public SceneObject itemButton = null!;

    private readonly Dictionary<MyWorldPersonalizedSettingEnum, SceneObject> myWorldList = [];
    private readonly Dictionary<MyWorldPersonalizedSettingEnum, MyWorldButton> myWorldButtons = [];
    private Action? onClickCloseCallBack;

    /// <summary>Called each time before the overlay is switched on.</summary>
    public void Init(Action closeCallBack)
    {
        onClickCloseCallBack = closeCallBack;
        InputManager.BlockCheckExit();
    }

    public void Show(MyWorldPersonalizedSettingEnum setting)
    {
        if (MyWorldManager.Instance.GetLcokStateById(setting)) return;
        if (!myWorldList.ContainsKey(setting))
            myWorldList[setting] = Resources.Load<SceneObject>(hangingPointPath + setting)!.Copy(hangingPoint);
        foreach (var (other, page) in myWorldList)
        {
            page.SetActive(other == setting);
            if (other != setting) myWorldButtons[other].OnUnSelectItem();
        }

        myWorldButtons.GetValueOrDefault(setting).OrNone()?.OnSelectItem();
    }

    public void OnClickClose()
    {
        onClickCloseCallBack?.Invoke();
        InputManager.ActiveBackCheckExitButton();
    }

    protected override void OnStart()
    {
        foreach (var (setting, text) in MyWorldManager.Instance.GetLanguage())
        {
            var tab = itemButton.Copy(buttonParent);
            tab.SetActive(true);
            myWorldButtons[setting] = tab.Get<MyWorldButton>()!;
            myWorldButtons[setting].Init(setting, text, Show, MyWorldManager.Instance.GetLcokStateById(setting));
        }

        Show(MyWorldPersonalizedSettingEnum.ChangeMode);
    }

    protected override void OnDestroyed() => InputManager.ActiveBackCheckExitButton();
}

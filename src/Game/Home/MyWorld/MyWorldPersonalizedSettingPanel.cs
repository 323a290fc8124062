/*
 * Builds one tab for each setting that MyWorldManager lists and shows one page at a time. Show is
 * the centre: the tabs call it, and it loads a page on first use, keeps it in myWorldList and
 * toggles pages and tabs together. MyWorldManager.LoadData has to run before OnStart, or no tabs
 * are made.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The settings overlay of my world: a tab for each setting, and the page of the chosen one.</summary>
public sealed class MyWorldPersonalizedSettingPanel : Component
{
    private const string HangingPointPath = "prefab/UI/MyWorld/";

    public SceneObject HangingPoint = null!;
    public SceneObject ButtonParent = null!;
    public SceneObject ItemButton = null!;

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
        // The enum member's name is the prefab's name: ChangeMode loads
        // prefab/UI/MyWorld/ChangeMode. Renaming either one alone breaks the load.
        if (!myWorldList.ContainsKey(setting))
            myWorldList[setting] = Resources.Load<SceneObject>(HangingPointPath + setting)!.Copy(HangingPoint);
        foreach (var (other, page) in myWorldList)
        {
            page.SetActive(other == setting);
            // Every loaded page other than the chosen one must have a tab, so OnStart creates all
            // tabs before its first Show.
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
            var tab = ItemButton.Copy(ButtonParent);
            tab.SetActive(true);
            myWorldButtons[setting] = tab.Get<MyWorldButton>()!;
            myWorldButtons[setting].Init(setting, text, Show);
        }

        Show(MyWorldPersonalizedSettingEnum.ChangeMode);
    }

    /// <summary>
    /// Lifts the block that Init set, also when the overlay is destroyed without OnClickClose.
    /// After a normal close it is simply called again.
    /// </summary>
    protected override void OnDestroyed() => InputManager.ActiveBackCheckExitButton();
}

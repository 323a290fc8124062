/*
 * Show takes the running sources, switches between the ended view and the running one, and selects
 * the source that the manager remembers. Arrows, icon taps and Show all go through Select, which
 * redraws icons, card, arrows and scroll position together. The choice is kept in the manager's
 * ShownSource, so it outlasts this component.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The kits that earn tokens now: a row of icons, and a card of the selected one that leads to its activity.</summary>
public sealed class LimitedCollectKitList : Component
{
    public SceneObject EndActivityObj = null!;
    public SceneObject Running = null!;
    public ScrollView KitsScrollRect = null!;
    public LimitedCollectKitItem KitItem = null!;
    public LimitedCollectKitDetailsItem KitDetailsItem = null!;
    public SceneObject LeftBtnObj = null!;
    public SceneObject RightBtnObj = null!;

    private List<LimitedCollectActivityData> sources = [];
    private int selected;

    public void Show(List<LimitedCollectActivityData> running)
    {
        sources = running;
        EndActivityObj.SetActive(sources.Count == 0);
        Running.SetActive(sources.Count > 0);
        // FindIndex gives -1 when no running source equals the remembered one; Select clamps that
        // to 0, the first kit.
        Select(sources.FindIndex(source => source == LimitedCollectManager.Instance.ShownSource));
    }

    private void OnArrow(int way) => Select(selected + way);

    private void OnGotoBtnClickCallback() => sources[selected].GoTo();

    private void Select(int index)
    {
        if (sources.Count == 0) return;

        selected = Math.Clamp(index, 0, sources.Count - 1);
        KitItem.ShowCopies(Enumerable.Range(0, sources.Count),
            (icon, i) => icon.Init((Kit)sources[i].kitId, i == selected, () => Select(i)));
        // The assignment is also the argument: it remembers the choice in the manager and fills
        // the card from it.
        KitDetailsItem.Init(LimitedCollectManager.Instance.ShownSource = sources[selected]);
        LeftBtnObj.SetActive(selected > 0);
        RightBtnObj.SetActive(selected < sources.Count - 1);
        KitsScrollRect.Centre(selected, sources.Count);
    }
}

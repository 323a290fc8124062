using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The models side by side. A dot shows on which side one can be traded for.</summary>
public sealed class WorkShopModelPages : Component
{
    private readonly List<WorkShopModelItem> cards = [];
    private List<WorkShopLevel> models = [];

    public ScrollViewExtras Strip = null!;
    public WorkShopModelItem Card = null!;
    public SceneObject LeftBtn = null!;
    public SceneObject RightBtn = null!;
    public SceneObject LeftDot = null!;
    public SceneObject RightDot = null!;

    private int Page => Strip.CurSelectIndex;

    public void Show(List<WorkShopLevel> shown)
    {
        models = shown;
        while (cards.Count < models.Count)
        {
            var copy = Card.Owner.Copy(Strip.Content);
            copy.SetActive(true);
            cards.Add(copy.Get<WorkShopModelItem>()!);
            Strip.Init();
        }

        foreach (var (card, model) in cards.Zip(models)) card.Show(model);
        ShowArrows();
    }

    /// <summary>Turns to the first model that can be traded for, or else to the first that is missing.</summary>
    public void ShowFirstPossible()
    {
        var first = models.FindIndex(WorkShopManager.Instance.CanTrade);
        if (first < 0) first = models.FindIndex(model => !WorkShopManager.Instance.IsOwned(model));
        Strip.MoveTo(Math.Max(first, 0));
    }

    /// <summary>Where a kind of fragments is counted on the card in view.</summary>
    public Vector3 CounterOf(int kind) => cards[Page].CounterOf(kind);

    protected override void OnCreated() => this.Listen(Strip.OnSelectGridChanged, _ => ShowArrows());

    private void OnArrow(int way) => Strip.MoveTo(Page + way);

    private void ShowArrows()
    {
        LeftBtn.SetActive(Page > 0);
        RightBtn.SetActive(Page < models.Count - 1);
        var possible = Enumerable.Range(0, models.Count).Where(page => WorkShopManager.Instance.CanTrade(models[page])).ToList();
        var isSeen = possible.Contains(Page);
        LeftDot.SetActive(!isSeen && possible.Exists(page => page < Page));
        RightDot.SetActive(!isSeen && possible.Exists(page => page > Page));
    }
}

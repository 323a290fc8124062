/*
 * Builds a page and a dot for the gifts whose ids it is given, and lets a ScrollViewExtras turn
 * the pages. The pager's signal moves the mark on the dots, and the sale gift manager's
 * DialogClosed signal takes a page away. When no page is left, the panel closes itself and
 * refreshes the gift entrances.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Shows every gift on offer as a page; a bought one goes.</summary>
public sealed class SaleGiftAllPanel : DataPanelBase
{
    /// <summary>
    /// Runs parallel to dots and to the children of the pager's content: one index means the same
    /// gift in all three, so they must grow and shrink together.
    /// </summary>
    private readonly List<GiftBaseDialog> pages = [];
    private readonly List<SceneObject> dots = [];

    public ScrollViewExtras Pager = null!;
    public SceneObject Controls = null!;

    /// <summary>Holds the buttons, and is as large as the dialog of the shown page.</summary>
    public SceneObject Around = null!;

    public SceneObject Dot = null!;

    /// <param name="data">The ids of the gifts.</param>
    public override void Init(object? data)
    {
        foreach (var id in data as List<int> ?? [])
        {
            // A gift that yields no dialog gets neither a page nor a dot, which keeps the indexes
            // aligned.
            if (CreatePage(id).OrNone()?.Get<GiftBaseDialog>() is not { } page) continue;
            page.InitWithConfigId(id);
            pages.Add(page);
            dots.Add(Dot.Copy(Dot.Parent));
            dots[^1].SetActive(true);
        }

        // The pager sizes the children it finds, so the pages must exist by now. It raises no
        // signal here, hence the direct call that follows.
        Pager.Init();
        OnSelectGridChanged(0);
        if (pages.Count == 0) OnCloseBtnClick();
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// Goes one page on; the pager clamps the index, so at the last page it stays there.
    /// </summary>
    public void OnLeftBtnClick() => Pager.MoveTo(Pager.CurSelectIndex + 1);

    public void OnRightBtnClick() => Pager.MoveTo(Pager.CurSelectIndex - 1);

    public void OnCloseBtnClick()
    {
        Panels.HideUI(GameState.SaleGiftAllPanel);
        RefreshGiftEntrances();
    }

    protected override void OnCreated()
    {
        this.Listen(SaleGiftManager.Instance.DialogClosed, RemovePage);
        this.Listen(Pager.OnSelectGridChanged, OnSelectGridChanged);
    }

    protected override void OnLateFrame()
    {
        // The size is copied each frame because the shown page can change; the check covers an
        // empty list.
        if (Pager.CurSelectIndex < pages.Count) Around.Rect!.Size = pages[Pager.CurSelectIndex].CloseBtn.Owner.Parent!.Rect!.Size;
    }

    private SceneObject? CreatePage(int id)
    {
        if (id == SaleGiftManager.SkyDialogConfigId)
        {
            // This id stands for whatever gift is being pushed at the moment. A super gift gets no
            // page here.
            var type = PushGiftManager.Instance.GetCurShowGiftType();
            return type == GiftType.SkyDropSuperGift ? null : PushGiftManager.Instance.ShowCurShowGift(type, true, Pager.Content);
        }

        var state = id == SaleGiftManager.AnniverGiftDialogConfigId ? GameState.AnniversaryGiftPanel : GameState.SaleGiftDialog;
        return Resources.Load<SceneObject>(PanelTable.Of(state)!.Template)!.Copy(Pager.Content);
    }

    private void OnSelectGridChanged(int index)
    {
        Controls.SetActive(pages.Count > 1);
        for (var i = 0; i < dots.Count; i++) dots[i].FindChild("Select")!.SetActive(i == index);
    }

    private void RemovePage(int configId)
    {
        var index = pages.FindIndex(page => page.ConfigId == configId);
        if (index < 0) return;
        // Both lists shrink before the pager does, because DeleteItemIndex raises the selection
        // signal and its handler counts them. With three pages and index 2 removed, the pager
        // clamps to 1 and the second of two dots is marked.
        pages.RemoveAt(index);
        dots[index].Destroy();
        dots.RemoveAt(index);
        Pager.DeleteItemIndex(index);
        if (pages.Count == 0) OnCloseBtnClick();
    }
}

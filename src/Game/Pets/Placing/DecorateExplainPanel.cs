/*
 * Leads through the explanation pages, with the children of Dots giving the number of pages. Each
 * page change goes through OnSelectGridChanged, which sets dots and arrows and starts the timer
 * for the next turn. Opening the panel already marks the guide as finished, whether or not the
 * player reads to the end.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Explains how decorating works. The pages turn by themselves until the last one has been seen.</summary>
public sealed class DecorateExplainPanel : Component
{
    private const int ShownDecoration = 12;
    private const float PageSeconds = 3;

    private bool hadSeeAllPage;

    public PageScrollView Pages = null!;
    public SceneObject Dots = null!;
    public Image DecorateIconImage = null!;
    public SceneObject PreviousBtn = null!;
    public SceneObject NextBtn = null!;

    protected override void OnStart()
    {
        // Listening starts before the first jump, so that a change raised by it is not missed.
        Pages.PageChanged.Add(OnSelectGridChanged);
        Pages.PageTo(0);
        if (PetHomeManager.Instance.GetDecorateBagDataById(ShownDecoration) is { } decoration)
            PetHomeManager.ShowIcon(DecorateIconImage, decoration.IconName);
        PetHomeManager.Instance.SetDecorateGuideFinished();
    }

    private void OnSelectGridChanged(int page)
    {
        // Each dot holds a child for its lit state, counted from 1: for page 0, Dot1 below the
        // first dot is shown.
        for (var i = 0; i < Dots.Children.Count; i++) Dots.Children[i].FindChild($"Dot{i + 1}")?.SetActive(i == page);
        PreviousBtn.SetActive(page > 0);
        NextBtn.SetActive(page < Dots.Children.Count - 1);
        // Once set this stays set, so paging back from the last page does not start the timer
        // again.
        hadSeeAllPage |= page == Dots.Children.Count - 1;
        // A turn still waiting is dropped, so a page reached by hand also gets its full 3 seconds.
        CancelCalls(Turn);
        if (!hadSeeAllPage) CallLater(Turn, PageSeconds);
    }

    private void Turn() => TurnTo(Pages.CurrentPageIndex + 1);

    private void TurnTo(int page)
    {
        if (page >= 0 && page < Dots.Children.Count) Pages.PageToIndexWithAnimation(page);
    }

    private void OnLeftBtnClick() => TurnTo(Pages.CurrentPageIndex - 1);

    private void OnRightBtnClick() => TurnTo(Pages.CurrentPageIndex + 1);

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.DecorateExplainPanel);
}

/*
 * Shows the poster, the time left and the welfare items of the activity set in Activity. OnStart
 * fills the poster, opens the participation tab and updates the time each second. Choosing a tab
 * fetches a newly sorted list into items, while WelfareChanged redraws the list already held.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The welfare of the activity that its template names, in two tabs. Without a model it shows empty lists.</summary>
public sealed class WelfarePanel : Component
{
    private const int MostItemsAboveShelf = 2;

    public OverallActivityType Activity;
    public GameState State;
    public Text PosterTitle = null!;
    public Image PosterPicture = null!;
    public SceneObject PosterTime = null!;
    public Text TimeText = null!;
    public Image RarityImg = null!;
    public SceneObject PatiRedDot = null!;
    public SceneObject PuzzleRedDot = null!;
    public SceneObject NoItems = null!;
    public SceneObject Shelf = null!;
    public WelfareCell Cell = null!;

    private List<WelfareItemData> items = [];

    /// <summary>
    /// Looked up on each use, and null when the manager or the model is missing, so callers need a
    /// fallback.
    /// </summary>
    private WelfareActivityModel? Model => WelfareManager.Instance?.GetModel(Activity);

    public void OnCloseClick() => UIManager.Instance.HideUI(State);

    protected override void OnStart()
    {
        var hub = OverallActivityManager.Instance;
        PosterTitle.Text = Texts.Get(hub.GetActivity(Activity)?.GetActivityLanguageId() ?? hub.GetNameActivityIdWithActType(Activity));
        // The kit comes from the welfare's manager, else from the hub's activity, else it is 0.
        ShowKit((Kit)(Model?.Manager.GetLevelKitId() ?? hub.GetActivity(Activity)?.GetLevelKitId() ?? 0));
        OnPuzzleTab(false);
        ShowTime();
        CallLater(ShowTime, 1, every: 1);
        this.Listen(OverallActivityManager.Instance.WelfareChanged, ShowItems);
    }

    private void ShowKit(Kit kit)
    {
        PosterPicture.Owner.GetOrAdd<RewardPicture>().ShowActivity(Activity, kit);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit(kit);
        // A kit without a rarity sprite hides the image.
        RarityImg.Owner.SetActive(RarityImg.Sprite != null);
    }

    private void ShowTime()
    {
        TimeText.Text = Model?.Manager.GetLastTime() ?? "";
        // The time's frame disappears together with its text, for instance without a model.
        PosterTime.SetActive(TimeText.Text != "");
    }

    private void OnPuzzleTab(bool isOn)
    {
        items = (isOn ? Model?.PuzzleDatas : Model?.PatiDatas) ?? [];
        ShowItems();
    }

    /// <summary>A received item keeps its place until the tab is chosen again.</summary>
    private void ShowItems()
    {
        // The items are the live objects, so a cell shows the new status even though the list
        // keeps its old order.
        Cell.ShowCopies(items, (cell, item) => cell.InitUI(item));
        NoItems.SetActive(items.Count == 0);
        // The shelf shows for up to two items; a third hides it.
        Shelf.SetActive(items.Count <= MostItemsAboveShelf);
        // Both dots ask the model and not the list on screen, so the tab that is not open is kept
        // current too.
        PatiRedDot.SetActive(Model?.IsShowPatiRedDot() == true);
        PuzzleRedDot.SetActive(Model?.IsShowPuzzleRedDot() == true);
    }
}

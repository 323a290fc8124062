/*
 * Lists placed things through IPlacedPieces, so the same rows and buttons serve the island and the
 * small house. Choosing a tab swaps that source and rebuilds the list. Putting away asks the
 * player first, then goes to the source, whose answer arrives in OnPutAway and rebuilds the list
 * again. OnCreated must have made the tray before a tab can fill it.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Lists what stands on the island or in the small house, to put one kind of it away, or everything.</summary>
public sealed class DecorateListPanel : DataPanelBase
{
    /// <summary>
    /// Only a starting value; OnTab replaces it before the first fill.
    /// </summary>
    private IPlacedPieces pieces = new HousePieces();
    private PieceTray rows = null!;

    public Toggle PetHomeToggle = null!;
    public Toggle SmallHouseToggle = null!;

    public SceneObject Garden = null!;
    public SceneObject Room = null!;
    public SceneObject Rows = null!;
    public Text ProgressText = null!;
    public SceneObject NoDecorateText = null!;
    public Button DeleteAllBtn = null!;

    /// <param name="data">The tab that is shown first, as a <see cref="DecorateListType"/>.</param>
    public override void Init(object? data)
    {
        (data is DecorateListType.PetHome ? PetHomeToggle : SmallHouseToggle).IsOn = true;
        // Called directly, so the list is filled even if the toggle was already on. A second run
        // only builds the same list again.
        OnTab();
    }

    public override void Reset()
    {
    }

    protected override void OnCreated() => rows = new PieceTray(Rows, "prefab/UI/PetHome/Decorate/DecorateListItem");

    private void OnTab()
    {
        // A toggle may report a change before the tray exists, and there is nothing to fill then.
        if (rows is null) return;

        pieces = PetHomeToggle.IsOn ? new IslandPieces() : new HousePieces();
        Garden.SetActive(PetHomeToggle.IsOn);
        Room.SetActive(!PetHomeToggle.IsOn);
        Refresh();
    }

    private void Refresh()
    {
        var shown = pieces.List();
        rows.Fill<DecorateListItem, HouseModelBase>(shown, (row, model) => row.Init(model, pieces.CountOf(model), AskToPutAway));
        ProgressText.Text = Texts.Get(TextId.SpaceUsed, pieces.UsedSpace, pieces.WholeSpace);
        // An empty list shows the hint and disables the button that puts everything away.
        NoDecorateText.SetActive(shown.Count == 0);
        DeleteAllBtn.Interactable = shown.Count > 0;
    }

    private void AskToPutAway(HouseModelBase model) =>
        OfferUi.Ask(Texts.Get(TextId.AskPutAway), () => pieces.PutAway(model, OnPutAway));

    private void OnPutAwayAllBtnClick() => OfferUi.Ask(Texts.Get(TextId.AskPutAllAway), () => pieces.PutAllAway(OnPutAway));

    private void OnPutAway(int? code)
    {
        // The answer can arrive after the panel was closed, when its rows and texts may no longer
        // be used.
        if (IsDestroyed) return;

        Refresh();
        // A null code, meaning that no answer came, only refreshes the list; a message appears
        // just for a refusal.
        if (code is { } refusal and not NetWorkErrorCode.OK) OfferUi.TellCode(refusal);
    }

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.DecorateListPanel);
}

/*
 * Shows the price of one city and sends the unlock request when the player agrees. Init fixes the
 * city, and RefreshUi compares tickets and photos with the price, then and after each ticket
 * change. The dialog closes and the next city opens only when the request reports success; after a
 * failed reply it stays as it is.
 */
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>Shows what the next city costs in tickets and photos, and pays it.</summary>
public sealed class CityUnlockConfirmDialog : DataPanelBase
{
    public Text CityNameText = null!;
    public Image CityPicture = null!;
    public Image CityIcon = null!;
    public CostTile TicketCost = null!;
    public CostTile PhotoContentObj = null!;
    public Button UnlockBtn = null!;

    private City city;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void Init(object? data)
    {
        // Anything but a City, null included, falls back to the next city of the first world.
        city = data as City? ?? FirstWorldLocks.Next;
        SecondWorldManager.Instance.CurCityIdWantUnlock = city;
        CityNameText.Text = CityLook.NameOf(city);
        CityPicture.Sprite = CityLook.HeaderOf(city) ?? CityPicture.Sprite;
        CityIcon.Sprite = CityLook.StampOf(city);
        RefreshUi();
    }

    public override void Reset()
    {
    }

    public void OnClickYes() => Get<CityUnlockRequest>()!.Send(city, () =>
    {
        OnClickClose();
        Player.OpenNextCity();
    });

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.CityUnlockConfirmDialog);

    public void OnClickGetTicket() => UIManager.Instance.ShowUI(GameState.TicketsRunOuDialog, UIGroup.SECOND);

    public void OnClickHowToGetPhoto()
    {
        UIManager.Instance.ShowUIWithInputData(GameState.HowToGetPhotoDialog, UIGroup.SECOND);
        OnClickClose();
    }

    protected override void OnCreated() => this.Listen(Player.TicketsChanged, _ => RefreshUi());

    private void RefreshUi()
    {
        var hasTicket = TicketCost.Show(1, Player.CurrentTheTicketCount);
        PhotoContentObj.Show(CityPrice.Photos, Player.GetGoods(GoodsType.Photo));
        PhotoContentObj.Owner.SetActive(!Player.IsRemovePhotoUser);
        // HasPhotosFor decides about the photos, not the tile's own result, which is dropped; the
        // tile may even be hidden.
        UnlockBtn.Interactable = hasTicket && FirstWorldLocks.HasPhotosFor(city);
    }
}

using Brenvale.Engine;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>Shows what the next city costs in tickets and photos, and pays it.</summary>
public sealed class CityUnlockConfirmDialog : DataPanelBase
{
    public Text cityNameText = null!;
    public Image cityPicture = null!;
    public Image cityIcon = null!;
    public CostTile ticketCost = null!;
    public CostTile photoContentObj = null!;
    public Button unlockBtn = null!;

    private City _city;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void Init(object? data)
    {
        _city = data as City? ?? FirstWorldLocks.Next;
        SecondWorldManager.Instance.CurCityIdWantUnlock = _city;
        cityNameText.Text = CityLook.NameOf(_city);
        cityPicture.Sprite = CityLook.HeaderOf(_city) ?? cityPicture.Sprite;
        cityIcon.Sprite = CityLook.StampOf(_city);
        RefreshUi();
    }

    public override void Reset()
    {
    }

    public void OnClickYes() => Get<CityUnlockRequest>()!.Send(_city, () =>
    {
        OnClickClose();
        Player.IsShowUnlockAnimtion([false]);
    });

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.CityUnlockConfirmDialog);

    public void OnClickGetTicket() => UIManager.Instance.ShowUI(GameState.TicketsRunOuDialog, UIGroup.SECOND);

    public void OnClickHowToGetPhoto()
    {
        UIManager.Instance.ShowUIWithInputData(GameState.HowToGetPhotoDialog, UIGroup.SECOND);
        OnClickClose();
    }

    protected override void OnCreated() => this.Listen(Player.RefreshTicketCount, _ => RefreshUi());

    private void RefreshUi()
    {
        var hasTicket = ticketCost.Show(1, Player.CurrentTheTicketCount);
        photoContentObj.Show(FirstWorldLocks.PhotoCost, Player.GetGoods(GoodsType.Photo));
        photoContentObj.Owner.SetActive(!Player.IsRemovePhotoUser);
        unlockBtn.Interactable = hasTicket && FirstWorldLocks.HasPhotosFor(_city);
    }
}

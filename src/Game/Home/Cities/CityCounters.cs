/*
 * Shows the ticket and photo counters above the city list and turns its button clicks into windows
 * or a change of screen. Nothing is cached: RefreshTicketAnPhoto reads the player's data anew each
 * time, once on creation and again whenever tickets, goods or a city unlock answer are reported.
 * TicketText is shared with CityItem, and OnBackBtnCallBack also serves MainPageGuides as the
 * callback of a guide.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>The bar of the city list: the ticket and photo counters, the search and the way back.</summary>
public sealed class CityCounters : Component
{
    public Text TheTicketNum = null!;
    public Text ThePhotoNum = null!;
    public SceneObject PhotoContentObj = null!;
    public TopInfoUI TopInfoUI = null!;

    public static string TicketText => $"{Player.CurrentTheTicketCount}/{Player.MaxTheTicketCount}";

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void RefreshTicketAnPhoto()
    {
        TheTicketNum.Text = TicketText;
        ThePhotoNum.Text = Player.GetGoods(GoodsType.Photo).ToString(CultureInfo.InvariantCulture);
        PhotoContentObj.SetActive(!Player.IsRemovePhotoUser);
    }

    public void BuyTicketWindow() => Player.BuyTicketWindow();

    public void OnClickGetPhoto() => Ui.ShowUIWithInputData(GameState.HowToGetPhotoDialog, UIGroup.SECOND);

    public void OnClickSearchBtHandler() => Ui.ShowUI(GameState.SearchLevelPanel, UIGroup.SECOND);

    public void OnBackBtnCallBack()
    {
        // While one of these two panels is the current state the click does nothing, so the list
        // stays open beneath it.
        if (Ui.GetCurrentState() is GameState.GuideForcePanel or GameState.ExchangeKitPanel) return;
        Ui.HideUI(GameState.MainUI);
        Ui.ShowUI(GameState.WorldChoicePanel);
    }

    protected override void OnCreated()
    {
        // The events' arguments are ignored, as the refresh reads all values itself. They only
        // report later changes, so the call at the end supplies the first values.
        this.Listen(Player.TicketsChanged, _ => RefreshTicketAnPhoto());
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshTicketAnPhoto());
        this.Listen(SecondWorldManager.Instance.CityUnlockAnswered, (_, _) => RefreshTicketAnPhoto());
        RefreshTicketAnPhoto();
    }

    /// <summary>Lets what the month card gives at once fly to its counters.</summary>
    internal void FlyGift() =>
        Ui.ShowAnimation([CommonAnimationType.Prop, CommonAnimationType.Diamond],
            [TopInfoUI.GetPlayerIconPos(), TopInfoUI.GetDiamondPos()]);
}

/*
 * Presents the harvest from the manager's current garden data and sends the player's choice back
 * through the manager's Pick. Init keeps which kind of harvest is meant, OnStart fills the texts,
 * and both pick buttons end in OnPicked. From there the panel either offers diamonds, or closes
 * and lets the garden panel fly the flowers. While the guide's TakeMore step is due, plain picking
 * and closing are blocked, so that only the larger harvest is left.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Offers the flowers that have grown, as they are or twice as many for diamonds.</summary>
public sealed class CivilizationTreeReceivePanel : DataPanelBase
{
    private CTreeReceiveType type = CTreeReceiveType.Grown;

    public Text Title = null!;
    public Text Body = null!;
    public Image Flower = null!;
    public Image MoreFlowers = null!;
    public Text Count = null!;
    public Text MoreCount = null!;
    public Button PickBtn = null!;
    public SceneObject PickMoreBtn = null!;
    public Text MorePrice = null!;
    public SceneObject MoreDiamond = null!;
    public SceneObject Frame = null!;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    private static CivilizationTreeGlobalData? Data => Garden.GetCivilizationTreeGlobalData();

    private static bool IsGuided => GardenGuide.IsDue(GardenGuide.TakeMore);

    /// <param name="data">The plain <see cref="CTreeReceiveType"/> of what is offered.</param>
    public override void Init(object? data) => type = data as CTreeReceiveType? ?? type;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        if (Data is not { } data) return;

        var property = data.civilizationTreeType.Name;
        Title.Text = Texts.Get(Garden.IsGreenhouse ? TextId.GreenhouseOf : TextId.GardenOf, property);
        // A price of 0 makes the larger harvest free: the body text changes, the diamond is
        // hidden, and OnClickPickMore goes without the payment dialog.
        var isFree = data.existNeedDiamond == 0;
        Body.Text = isFree
            ? Texts.Get(TextId.GardenRipe)
            : Texts.Get(Garden.IsGreenhouse ? TextId.GreenhouseGrew : TextId.GardenGrew, data.existTime, property, data.existFruitNum);
        Flower.Sprite = MoreFlowers.Sprite = Garden.GetFlowerSprite(data.civilizationTreeType);
        (Count.Text, MoreCount.Text) = (Texts.Times(data.existFruitNum), Texts.Times(data.existBuyFruitNum));
        MorePrice.Text = isFree ? Texts.Get(TextId.Free) : Texts.Number(data.existNeedDiamond);
        MoreDiamond.SetActive(!isFree);
        PickBtn.Interactable = !IsGuided;
        GardenGuide.Show(GardenGuide.TakeMore, PickMoreBtn, OnClickPickMore);
    }

    private static void Close() => HomeUi.Close(GameState.CivilizationTreeReceivePanel);

    private void OnClickPick() => Garden.Pick(type, OnPicked);

    private void OnClickPickMore()
    {
        // The data is read again at the click, so the question names the price that the manager
        // holds now, not the one from OnStart.
        if (Data is not { } data) return;

        if (data.existNeedDiamond == 0) PickMore();
        else DiamondPayment.Confirm(
            Texts.Get(TextId.GardenMoreQuestion, data.existNeedDiamond, data.existBuyFruitNum), data.existNeedDiamond, PickMore);
    }

    /// <summary>
    /// Turns the plain type into its paid partner: Finished becomes FinishedPaid, anything else
    /// GrownPaid.
    /// </summary>
    private void PickMore() =>
        Garden.Pick(type == CTreeReceiveType.Finished ? CTreeReceiveType.FinishedPaid : CTreeReceiveType.GrownPaid, OnPicked);

    private void OnPicked(NetReply<CivilizationTreeGlobalData> reply)
    {
        // This error starts no flight and does not close the panel here; the diamond offer gets
        // the price, or 0 without data.
        if (reply.Code == NetWorkErrorCode.TREE_RECEIVE_DIAMOND_ERROR) DiamondPayment.TellAndOffer(Data?.existNeedDiamond ?? 0);
        else if (ActivityDialogs.Accept(reply, Close)) ShowFlight();
    }

    private void ShowFlight()
    {
        // The sprite is taken before the panel closes, because the flight runs on the garden
        // panel. If that panel is not found, nothing flies.
        var flower = Flower.Sprite;
        Close();
        HomeUi.PlaySound("harvest");
        HomeUi.Find<CivilizationTreePanel>(GameState.CivilizationTreePanel).OrNone()?.FlyFlowers(flower);
    }

    private void OnClickClose()
    {
        if (!IsGuided) Close();
    }
}

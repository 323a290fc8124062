/*
 * Lets the player pick a set number of a box's contents, or only look at them when the box is
 * opened to browse. Each tap changes the chosen rows and redraws the copies and the button. Once
 * enough are chosen, their ids go to the server, and an accepted reply closes the panel and shows
 * the goods.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Shows what can be in a box, and lets the player choose when the box is opened. A closed box is offered again later.</summary>
public sealed class FestivalSelfChosePanel : DataPanelBase
{
    private readonly List<Goods_RandomBag> chosen = [];

    public Text Title = null!;
    public Text DesText = null!;

    /// <summary>Hidden; every choice is a copy of it.</summary>
    public FestivalSelfChoseItem Item = null!;
    public Button ReceiveBtnObj = null!;
    public Text ReceiveBtnText = null!;

    private FestivalBox box = new(default, true);

    public override void Init(object? data)
    {
        if (data is not FestivalBox opened) return;

        box = opened;
        Title.Text = GoodItemsManager.Instance.GetIconName(box.Goods);
        DesText.Text = Texts.Get(TextId.BoxChoose, box.Picks);
        ReceiveBtnObj.Owner.SetActive(!box.IsBrowse);
        Refresh();
    }

    public override void Reset()
    {
    }

    public void OnClickReceive()
    {
        // The button is only faded while picks are missing, so a tap can still arrive here and is
        // answered with the number needed.
        if (chosen.Count < box.Picks)
        {
            UIManager.Instance.ShowToast(Texts.Get(TextId.BoxChoose, box.Picks));
            return;
        }

        ReceiveBtnObj.Interactable = false;
        FestivalManager.Instance.RequestOpenBoxReward(this, box.Goods, chosen.ConvertAll(row => row.Id), OnOpened);
    }

    public void OnClickCancel() => HomeUi.Close(GameState.FestivalSelfChosePanel);

    private void Refresh()
    {
        Item.ShowCopies(box.Choices, (item, row) => item.Init(row, chosen.Contains(row), () => Choose(row)));
        ReceiveBtnObj.IsFaded = chosen.Count < box.Picks;
        ReceiveBtnText.Text = Texts.Get(chosen.Count < box.Picks ? TextId.UnivBagChoose : TextId.UnivBagTake);
    }

    private void Choose(Goods_RandomBag row)
    {
        if (box.IsBrowse) return;

        // With a single pick, a new tap replaces the old choice, and tapping the chosen row keeps
        // it.
        if (box.Picks == 1) chosen.Clear();
        // With two picks and A and B chosen, a tap on A removes it, while a tap on C finds nothing
        // to remove and shows that the box is full.
        if (chosen.Count < box.Picks && !chosen.Contains(row)) chosen.Add(row);
        else if (!chosen.Remove(row)) HomeUi.Toast(TextId.BoxFull);
        Refresh();
    }

    private void OnOpened(NetReply<FestivalConfigData> reply)
    {
        ReceiveBtnObj.Interactable = true;
        if (!FestivalDialogs.Accept(reply, OnClickCancel)) return;

        chosen.ForEach(row => FestivalReports.BoxOpened(box.Goods, row.Id));
        var goods = chosen.ConvertAll(row => new CBagItem { itemId = row.VarId, itemNum = row.Count });
        OnClickCancel();
        // The next held box is offered only from the reward dialog's callback, so that the two do
        // not overlap.
        FestivalRoutes.ShowRewards(FestivalAllRewardData.Of(goods, () => FestivalBox.OfferHeld()));
    }
}

/*
 * Lets the player pick a fixed number of pieces from one bag, repeats allowed, or only look at
 * them. Init builds the offers; a tap on one runs Choose, a tap on a chosen entry runs Reduce, and
 * both end in Refresh, which derives all buttons and texts from Total. OnClickReceive hands the
 * finished choice to receiveCallback and leaves the panel open. CloseWithRewardType then reports
 * that same choice and closes.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>Collects the player's choice from a bag of universal pieces. Its opener claims the choice and closes the panel.</summary>
public sealed class CharactorUnivPieceSelfChosePanel : Component
{
    private const int GachaGiftState = 64;

    /// <summary>
    /// Holds a yes or no, whatever the key suggests: true once the player has chosen a piece, which
    /// ends the guide.
    /// </summary>
    private static readonly StoredBool HasChosen = new("LastShowUnivPieceGuideDate", KeyStore.Account);

    public Text Title = null!;
    public SceneObject OfferTemplate = null!;
    public SceneObject EntryTemplate = null!;
    public SceneObject AddChoseScrollObj = null!;
    public SceneObject Hint = null!;
    public Text DesText = null!;
    public Text UnOpenDesText = null!;
    public Button ReceiveBtnObj = null!;
    public Text ReceiveBtnText = null!;

    // Both by the id of the bag's row; the choices in the order in which they were first made.
    private readonly OrderedDictionary<int, CharacterUnivPieceSelfChoseItem> offers = [];
    private readonly OrderedDictionary<int, CharacterUnivPieceHadChoseItem> chosen = [];
    private bool isBrowse;
    private int canReceiveNum = 1;
    private Action<List<CBagItem>>? receiveCallback;
    /// <summary>
    /// Kept after the callback, because CloseWithRewardType needs it for the report.
    /// </summary>
    private List<CBagItem> rewardItemList = [];

    private int Total => chosen.Values.Sum(entry => entry.HadNum);

    private bool IsCanSelectAnyItem => !isBrowse && Total < canReceiveNum;

    /// <param name="isBrowse">The player may only look.</param>
    /// <param name="receiveCallback">Gets the ids of the chosen rows, each with the times that it was chosen.</param>
    public void Init(int groupId, int canReceiveNum, bool isBrowse, Action<List<CBagItem>>? receiveCallback)
    {
        (this.canReceiveNum, this.isBrowse, this.receiveCallback) = (canReceiveNum, isBrowse, receiveCallback);
        Title.Text = GoodItemsManager.Instance.GetIconName((GoodsType)groupId);
        UnOpenDesText.Text = Texts.Get(TextId.UnivBagContents, canReceiveNum);
        UnOpenDesText.Owner.SetActive(isBrowse);
        AddChoseScrollObj.SetActive(!isBrowse);
        ReceiveBtnObj.Owner.SetActive(!isBrowse);
        foreach (var row in LocalModelManager.Instance.Goods_RandomBag.GetAllBeans().Where(row => row.GroupId == groupId))
        {
            // An offer that exists is filled again rather than copied, so a second Init does not
            // double it.
            if (!offers.ContainsKey(row.Id)) offers[row.Id] = CopyOf<CharacterUnivPieceSelfChoseItem>(OfferTemplate);
            offers[row.Id].Init(row, () => Choose(row), () => ToggleTip(row.Id));
        }

        Refresh();
    }

    public void OnClickReceive()
    {
        // No offer has the key -1, so this closes whichever tip is open.
        ToggleTip(-1);
        // With 3 of 5 chosen, the toast asks for 2 more and nothing is sent.
        if (Total != canReceiveNum)
        {
            UIManager.Instance.ShowToast(Texts.Get(TextId.UnivBagChooseMore, canReceiveNum - Total));
            return;
        }

        // itemId is the id of the bag's row here, not the goods; the report looks the goods up in
        // offers.
        rewardItemList = [.. chosen.Select(entry => new CBagItem { itemId = entry.Key, itemNum = entry.Value.HadNum })];
        receiveCallback?.Invoke(rewardItemList);
    }

    public void OnClickCancel() => HomeUi.Close(GameState.CharactorUnivPieceSelfChosePanel);

    /// <param name="type">1 for a gift of the gacha.</param>
    public void CloseWithRewardType(int type, bool isSuccess)
    {
        // Only a successful claim with content is reported, but the panel closes in either case.
        // Goods 501 chosen twice and 502 once would give 501_2|502_1.
        if (isSuccess && rewardItemList.Count > 0)
            ThinkingMgr.Instance.Dispatch(nameof(ThinkingEventKey.event_item_product), new()
            {
                ["type"] = 1,
                ["state"] = type == 1 ? GachaGiftState : 0,
                ["rewardStr"] = string.Join('|', rewardItemList.Select(item => $"{(int)offers[item.itemId].Goods}_{item.itemNum}")),
                ["totalStr"] = CharacterUi.UniversalPieceCounts(),
                ["number"] = 1,
            });
        OnClickCancel();
    }

    private static T CopyOf<T>(SceneObject template)
        where T : Component
    {
        var copy = template.Copy(template.Parent);
        copy.SetActive(true);
        return copy.Get<T>()!;
    }

    private void Choose(Goods_RandomBag row)
    {
        // Guards the limit here as well, so the count cannot pass canReceiveNum whatever the
        // button shows.
        if (!IsCanSelectAnyItem) return;
        // Set before Refresh, so the guide disappears with the first choice.
        HasChosen.Value = true;
        if (!chosen.TryGetValue(row.Id, out var entry))
        {
            chosen[row.Id] = entry = CopyOf<CharacterUnivPieceHadChoseItem>(EntryTemplate);
            entry.Init((GoodsType)row.VarId, () => Reduce(row.Id));
        }

        entry.AddNum(1);
        Refresh();
    }

    private void Reduce(int id)
    {
        if (!chosen.TryGetValue(id, out var entry)) return;
        // At zero the entry leaves the dictionary and its object is destroyed. If the piece is
        // chosen again, it gets a new entry at the end of the order.
        if (entry.AddNum(-1) < 1 && chosen.Remove(id)) entry.Owner.Destroy();
        Refresh();
    }

    private void ToggleTip(int id)
    {
        // Flips the tip of the given offer and closes the others, so at most one is open.
        foreach (var (key, offer) in offers) offer.TipsObj.SetActive(key == id && !offer.TipsObj.ActiveSelf);
    }

    private void Refresh()
    {
        foreach (var (index, offer) in offers.Values.Index()) offer.Refresh(IsCanSelectAnyItem, showsGuide: index == 0 && !HasChosen.Value);
        Hint.SetActive(Total == 0);
        var isComplete = Total >= canReceiveNum;
        DesText.Text = Texts.Get(
            TextId.UnivBagChosen, $"<color={(isComplete ? "#2aa748" : "#e4764a")}>{Total}</color>/<color=#4d5461>{canReceiveNum}</color>");
        // The button is faded but can still answer a click, which then brings the toast of
        // OnClickReceive.
        ReceiveBtnObj.IsFaded = !isComplete;
        ReceiveBtnText.Text = Texts.Get(isComplete ? TextId.UnivBagTake : TextId.UnivBagChoose);
    }
}

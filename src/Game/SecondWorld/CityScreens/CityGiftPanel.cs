/*
 * Lists a city's gifts and carries out the claim of one. A tap on an item reaches Take, the
 * manager sends the request and adopts the answer, and OnTaken then redraws the list from the
 * manager's state and shows the goods or a message. Init stores the city's number, on which the
 * list and the requests depend. A guide that led here is continued by a deferred call from
 * OnStart.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The gifts for a city's stars.</summary>
public sealed class CityGiftPanel : DataPanelBase
{
    /// <summary>Hidden; every gift is a copy of it.</summary>
    public CityGiftItem Gift = null!;
    public RewardTip TipDialog = null!;
    public SceneObject GuideImg = null!;

    private int city;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <param name="data">The city's number.</param>
    public override void Init(object? data)
    {
        city = data as int? ?? 0;
        ShowGifts();
    }

    public override void Reset() => CancelCalls();

    public void OnCloseBtnCallBack()
    {
        // While the guide's panel is open, the tap is ignored and the gifts stay on screen.
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;
        UIManager.Instance.HideUI(GameState.CityGiftPanel);
        World.ShowSecondWorldTurnTable();
    }

    protected override void OnStart() => CallLater(ContinueGuide, 0);

    private void ShowGifts()
    {
        // An unknown city leaves the list as it was.
        if (World.GetCity(this.city) is { } city) Gift.ShowCopies(city.Gifts, (item, gift) => item.Show(city, gift, Take, Explain));
    }

    private void Take(int giftId) => World.SendGetCityGiftPackReq(city, giftId, OnTaken);

    private void OnTaken(NetReply<CityGiftPackData> reply)
    {
        // The answer may come after this panel is gone, so the list is redrawn only while it
        // exists. The goods or the message are shown either way.
        if (this != null) ShowGifts();
        if (reply.IsOk)
            UIManager.Instance.ShowUIWithInputData(GameState.CityGiftRewardPopPanel, UIGroup.SECOND, reply.Data.receiveItemList);
        else if (reply.Code == WorldTwoCode.GiftTaken) HomeUi.Toast(TextId.RewardAlreadyTaken);
        else ActivityDialogs.Accept(reply);
    }

    private void Explain(SceneObject reward, GoodsType goods)
    {
        var (title, text) = CityGiftWords.Of(goods);
        TipDialog.Explain(reward, title, text);
    }

    /// <summary>A tap on "Claim" ends the guide and claims, too.</summary>
    private void PassTap()
    {
        if (this != null) GuideImg.GetAllBelow<CityGiftItem>().ForEach(gift => EventGuide.PassTap(gift.ReceiveBtn));
    }

    /// <summary>Goes on with the guide that opened this screen.</summary>
    private void ContinueGuide()
    {
        var player = PlayerDataManager.Instance;
        if (!player.IsBottomUiFromGuide) return;
        // Cleared at once, so the guide is continued only once.
        player.IsBottomUiFromGuide = false;
        if (player.CurrentGuideIdType == GuideIdType.CityGift)
        {
            GuideMgr.Instance.Show(
                UIGroup.SECOND, GuideStep.Spoken(GuideIdType.CityGift, 1, Texts.Get(TextId.CityGiftListGuide), PassTap) with
                {
                    Target = GuideImg,
                    DialogPosition = HomeGuide.Lowered,
                    HidesHand = true,
                });
        }

        // Reset for whichever guide set the flag, not just for CityGift.
        player.CurrentGuideIdType = GuideIdType.None;
    }
}

using Brenvale.Game.Activities.Festival;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The one entrance of all sale gifts, the sky-drop gift and the festival's pack. It counts to the soonest end.</summary>
public sealed class SaleGiftAllEntrance : OfferEntrance
{
    protected override GameState Panel => GameState.SaleGiftAllPanel;

    protected override long MillisecondsLeft => Offers().Select(offer => offer.Left).DefaultIfEmpty().Min();

    /// <summary>An offer that has opened by itself can be found again at once; the festival's pack waits.</summary>
    protected override int ModelsNeeded => Offers().Exists(offer => offer.Id != SaleGiftManager.AnniverGiftDialogConfigId) ? 0 : 18;

    public override void OnEnterClick()
    {
        List<int> ids = [.. Offers().OrderBy(offer => offer.Id == SaleGiftManager.AnniverGiftDialogConfigId ? 0 : offer.Left)
            .Select(offer => offer.Id)];
        if (ids.Count > 0) Panels.ShowUIWithInputData(Panel, UIGroup.SECOND, ids);
    }

    private static List<(int Id, long Left)> Offers()
    {
        var (gifts, pushed) = (SaleGiftManager.Instance, PushGiftManager.Instance);
        var offers = gifts.GetAllActiveShownGiftIds().ConvertAll(id => (Id: id, Left: gifts.GetSaleGiftLeftTimeStamp(id)));
        if (pushed.GetGiftPushData(pushed.GetCurActiveSkyDropGiftId()) is { Type: not GiftType.SkyDropSuperGift } drop)
            offers.Add((SaleGiftManager.SkyDialogConfigId, (long)new Deadline(drop.ExpireTime).Left.TotalMilliseconds));
        if (FestivalManager.Instance.IsShowAnniversaryGiftEntrance())
            offers.Add((SaleGiftManager.AnniverGiftDialogConfigId, FestivalManager.Instance.GetRealLeftTime()));

        return offers.FindAll(offer => offer.Left > 0);
    }
}

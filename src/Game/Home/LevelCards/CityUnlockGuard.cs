namespace Brenvale.Game.Home;

/// <summary>Turns a tap on a level of a locked city into the way to open the next city.</summary>
internal static class CityUnlockGuard
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public static bool TakesOver(LevelEntry entry)
    {
        if (!FirstWorldLocks.Holds(entry.Data)) return false;
        Offer(entry.Data.cityIndex);
        return true;
    }

    /// <summary>Offers the city that can be opened now, or tells what the tapped city still needs.</summary>
    public static void Offer(City tapped)
    {
        var (target, before) = (Player.CityGetFirstCanUnLockCity(), Player.GetLastCity(tapped));
        if (Player.GetCityById(before) is null) return;
        var (done, need) = FirstWorldLocks.ConditionsOf(before);
        if (!FirstWorldLocks.IsLocked(target) || (done < need && Player.currentBuyTickCount < Player.MaxCanBuyTheTicketCount))
        {
            Ui.ShowCommonDialog(
                CommonDialogEnumType.OnlyYes, Texts.Get(TextId.GotIt), title: CityLook.NameOf(tapped), hideBodyText: true,
                subtitle: Texts.Get(TextId.CityFinishFirst, CityLook.NameOf(before), $"{done}/{need}"), subtitleFontSize: 26);
        }
        else if (!Player.IsRemovePhotoUser) Ui.ShowUIWithInputData(GameState.CityUnlockConfirmDialog, UIGroup.SECOND, target);
        else if (Player.CurrentTheTicketCount < 1) Ui.ShowUI(GameState.TicketsRunOuDialog, UIGroup.SECOND);
        else OfferForTicket(target);
    }

    private static void OfferForTicket(City target) => Ui.ShowCommonDialogUnLockLevel(
        (int)target, true, CommonDialogEnumType.YesAndNo, Texts.Get(TextId.CitySetOff), Texts.Get(TextId.DialogCancel),
        Texts.Get(TextId.CityReady, CityLook.NameOf(target)), () => Player.UnlockCityWithTicket(target), IsReplacenewLine: true);
}

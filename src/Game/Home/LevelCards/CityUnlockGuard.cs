namespace Brenvale.Game.Home;

/// <summary>Turns a tap on a level of a locked city into the way to open the next city.</summary>
internal static class CityUnlockGuard
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public static bool TakesOver(LevelEntry entry)
    {
        if (!FirstWorldLocks.Holds(entry.Data)) return false;
        Offer(entry.Data.CityIndex);
        return true;
    }

    /// <summary>Offers the city that can be opened now, or tells what the tapped city still needs.</summary>
    public static void Offer(City tapped)
    {
        var (target, before) = (Player.CityGetFirstCanUnlockCity(), Player.GetLastCity(tapped));
        if (Player.GetCityById(before) is null) return;
        var (done, need) = FirstWorldLocks.ConditionsOf(before);
        if (!FirstWorldLocks.IsLocked(target) || (done < need && Player.CurrentBuyTickCount < Player.MaxCanBuyTheTicketCount))
        {
            Ui.ShowDialog(new()
            {
                Title = CityLook.NameOf(tapped),
                Subtitle = Texts.Get(TextId.CityFinishFirst, CityLook.NameOf(before), $"{done}/{need}"),
                SubtitleSize = 26,
                YesText = Texts.Get(TextId.GotIt),
            });
        }
        else if (!Player.IsRemovePhotoUser) Ui.ShowUIWithInputData(GameState.CityUnlockConfirmDialog, UIGroup.SECOND, target);
        else if (Player.CurrentTheTicketCount < 1) Ui.ShowUI(GameState.TicketsRunOuDialog, UIGroup.SECOND);
        else OfferForTicket(target);
    }

    private static void OfferForTicket(City target) => Ui.ShowCityUnlock(target, () => Player.UnlockCityWithTicket(target));
}

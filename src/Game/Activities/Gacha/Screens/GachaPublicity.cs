using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Announces the gacha once a day; the first time, its film comes before the poster.</summary>
public static class GachaPublicity
{
    public static DailyFlag Shown => new("GachaCGTimeKey");

    internal static StoredInt HasSeenFilm => new("IsShowGachaCgVideoKey", KeyStore.Account);

    public static bool ShowIfDue()
    {
        var gacha = GachaManager.Instance;
        if (!gacha.IsActivated() || gacha.IsFinished() || Shown.IsSet || !PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi())
            return false;

        Shown.Set();
        if (HasSeenFilm.IsSet) ShowPoster();
        else PlayFilm(ShowPoster);
        return true;
    }

    /// <param name="then">Runs after the film has ended or was skipped.</param>
    public static void PlayFilm(Action? then = null) =>
        CGVideoManager.Instance.PlayCGVideo(CGVideoType.Gacha, skipBtnCallBack: then, playEndCallBack: _ => then?.Invoke());

    private static void ShowPoster()
    {
        HasSeenFilm.IsSet = true;
        UIManager.Instance.ShowUI(GameState.GachaPublicityPanel, UIGroup.SECOND);
    }
}

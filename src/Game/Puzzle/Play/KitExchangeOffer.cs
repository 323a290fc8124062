using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Offers its kit, once, to a player who comes back to the cities from a finished small-kit level.</summary>
internal static class KitExchangeOffer
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="isGuide">The guide offers kits of every type, and for every level.</param>
    public static bool IsDue(bool isGuide)
    {
        var name = Player.GetLastLevel();
        if (Player.GetLevelDataById(name) is not { } level || Player.GetKitDataById(level.KitIndex) is not { } kit) return false;
        if (!isGuide && (name is PuzzleName.Japan1 or PuzzleName.RamenShop || kit.KitType != KitType.Coin)) return false;
        return !PuzzleManager.Instance.IsFromKitInfo && UIManager.Instance.GetCurrentState() == GameState.MainUI
            && level.Type == (int)LevelType.SmallKit && Player.GetFinishStatus(name)
            && !Player.GetKitIsGuide(name) && !Player.IsKitComplete(level.KitIndex);
    }

    public static bool Show()
    {
        if (!IsDue(isGuide: false)) return false;
        Open(explains: false);
        PopupWindowManager.Instance.SetQuietOnce(GameState.MainUI, true);
        return true;
    }

    /// <summary>Forgets the offer for a player who has started the level on the kit's own page.</summary>
    public static void Skip()
    {
        var name = Player.GetLastLevel();
        if (name is not (PuzzleName.Japan1 or PuzzleName.RamenShop)) Player.SetKitGuide(name);
    }

    public static bool ShowGuide(GuideIdType type)
    {
        if (!IsDue(isGuide: true)) return false;
        PuzzleManager.Instance.SetKitGuideType(type);
        Open(explains: true);
        return true;
    }

    /// <param name="explains">The panel's input: it shows its explanatory text.</param>
    private static void Open(bool explains)
    {
        var name = Player.GetLastLevel();
        Player.SetKitGuide(name);
        Player.UpdateLevelKitDataIsUnlock(Player.GetKitByPuzzleName(name));
        UIManager.Instance.ShowUIWithInputData(GameState.ExchangeKitPanel, UIGroup.FIRST, explains);
    }
}

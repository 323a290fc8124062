/*
 * Gives the kit tests their common ground: Showa's levels, helpers that finish levels or open the
 * page and the list, and lookups for what the player can see and touch.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

/// <summary>A player on the way through the kit catalogue.</summary>
public abstract class KitTest : HomeTest
{
    protected const string ShowaOfferedKey = "showCoinKitTime_Showa";
    protected const PuzzleName SweetShop = PuzzleName.ShowaSweetShop;
    protected const PuzzleName TramStop = PuzzleName.Japan1;

    /// <summary>
    /// xUnit makes a new instance for each test, so each starts with Showa's offer marked as made
    /// and no pop-up covers the page. A test about the offer sets the key back to 0.
    /// </summary>
    protected KitTest() => UserDataManager.Instance.SetInt(ShowaOfferedKey, 1, KeyStore.Account);

    protected static KitInfoPanel Detail => Panel<KitInfoPanel>(GameState.KitInfoPanel);

    protected static void Finish(params IEnumerable<PuzzleName> levels)
    {
        foreach (var level in levels)
        {
            Player.SetUnlockState(level, true);
            Player.SetFinishStatus(level, true);
        }
    }

    protected void OpenKit(Kit kit)
    {
        Player.CurrentKit = kit;
        Ui.HideUI(GameState.MyWorld);
        Ui.ShowUI(GameState.KitInfoPanel);
        Settle();
    }

    protected void OpenList(KitClassification category)
    {
        Ui.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, category);
        Settle();
    }

    /// <summary>Opens its list and scrolls past the kits of running activities.</summary>
    protected void OpenListAtShowa()
    {
        OpenList(KitClassification.Distance_Time);
        var card = Ui.GetObjByGameState(GameState.KitUI)!.GetAllBelow<UiRect>().First(rect => rect.Name == "item_Showa").Owner;
        // Only the height counts: a card at Y -300 raises its parent by 300, which brings the card
        // to where the list begins.
        card.Parent!.Position -= card.Position with { X = 0, Z = 0 };
        Settle();
    }

    protected T Seen<T>(string path)
        where T : Component => Game.Hand.Sight.Find(path).Get<T>()!;

    protected bool Sees(string path) => Game.Hand.Sight.CanTouch(path);
}

/*
 * Fills one row per place that gives photos and moves the player there. Init shows for each row
 * either its button or the condition that still locks it. The second world's lock is checked again
 * at the tap, while both arena ways first go through ArenaEntry.Request and continue only in its
 * callback. The store way needs no check.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Home;

/// <summary>Lists the places where photos are won or bought, and leads there.</summary>
public sealed class HowToGetPhotoDialog : DataPanelBase
{
    public Text NameText = null!;
    public Image ItemImg = null!;
    public SceneObject SecondWorld = null!;
    public SceneObject SecondWorldBtn = null!;
    public SceneObject Arena = null!;
    public SceneObject ArenaBtn = null!;
    public SceneObject ArenaShop = null!;
    public SceneObject ArenaShopBtn = null!;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        var goods = GoodItemsManager.Instance;
        ItemImg.Sprite = IconManager.Instance.GetSpriteByIconId(goods.GetIconId((int)GoodsType.Photo));
        NameText.Text = goods.GetIconName(GoodsType.Photo);
        var isSecondWorldOpen = SecondWorldManager.Instance.GetSecondWorldIsUnlock();
        ShowWay(SecondWorld, SecondWorldBtn, isSecondWorldOpen ? "" : Texts.Get(TextId.SecondWorldLocked));
        // The condition has text only while a city is missing. Under other reasons for a closed
        // arena the button shows, and the request tells the reason at the tap.
        ShowWay(Arena, ArenaBtn, ArenaEntry.Condition);
        ShowWay(ArenaShop, ArenaShopBtn, ArenaEntry.Condition);
    }

    public override void Reset()
    {
    }

    public void OnClickGotoSecondWorld()
    {
        if (!SecondWorldManager.Instance.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        // Closes the screens this dialog may stand on as well, so none stays behind the second
        // world.
        HomeUi.Close(GameState.CityUnlockConfirmDialog, GameState.HowToGetPhotoDialog, GameState.WorldChoicePanel, GameState.MainUI);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel);
    }

    public void OnClickGotoArena() => ArenaEntry.Request(season =>
    {
        // The season arrives with a later reply, and by then the dialog may be gone; the player is
        // not moved in that case.
        if (IsDestroyed) return;
        // Enter closes the home screens but not this dialog, so it has to close itself.
        OnClickClose();
        ArenaEntry.Enter(season);
    });

    public void OnGotoArenaShop() => ArenaEntry.Request(_ =>
    {
        if (IsDestroyed) return;
        OnClickClose();
        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.BattleAreaToken);
    });

    public void OnGotoStore()
    {
        OnClickClose();
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.DailyGachaTimeTicket);
    }

    public void OnClickClose() => Ui.HideUI(GameState.HowToGetPhotoDialog);

    /// <param name="condition">What opens the place; empty when it is open.</param>
    private static void ShowWay(SceneObject row, SceneObject button, string condition)
    {
        // The empty text is the only sign for open, so a locked place needs a condition with text.
        var isOpen = condition == "";
        button.SetActive(isOpen);
        row.FindChild("Text")!.SetActive(isOpen);
        var locked = row.FindChild("Locked")!;
        locked.SetActive(!isOpen);
        locked.Get<Text>()!.Text = condition;
    }
}

using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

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

    /// <summary>The arena's data was asked for in order to open its token shop.</summary>
    private bool _showShop;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        var goods = GoodItemsManager.Instance;
        ItemImg.Sprite = IconManager.Instance.GetSpriteByIconId(goods.GetIconId((int)GoodsType.Photo));
        NameText.Text = goods.GetIconName(GoodsType.Photo);
        var isSecondWorldOpen = SecondWorldManager.Instance.GetSecondWorldIsUnlock();
        ShowWay(SecondWorld, SecondWorldBtn, isSecondWorldOpen ? "" : Texts.Get(TextId.SecondWorldLocked));
        ShowWay(Arena, ArenaBtn, ArenaEntry.Condition);
        ShowWay(ArenaShop, ArenaShopBtn, ArenaEntry.Condition);
    }

    public override void Reset() => _showShop = false;

    public void OnClickGotoSecondWorld()
    {
        if (!SecondWorldManager.Instance.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        HomeUi.Close(GameState.CityUnlockConfirmDialog, GameState.HowToGetPhotoDialog, GameState.WorldChoicePanel, GameState.MainUI);
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel);
    }

    public void OnClickGotoArean() => RequestArena(showsShop: false);

    public void OnGotoAreanShop() => RequestArena(showsShop: true);

    public void OnGotoStore()
    {
        OnClickClose();
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.DailyGachaTimeTicket, GameState.NONE, UIGroup.SECOND);
    }

    public void OnClickClose() => Ui.HideUI(GameState.HowToGetPhotoDialog);

    protected override void OnCreated() => this.Listen(ArenaManager.Instance.AreaGloableDataRefresh, AreaGloableDataRefresh);

    /// <param name="condition">What opens the place; empty when it is open.</param>
    private static void ShowWay(SceneObject row, SceneObject button, string condition)
    {
        var isOpen = condition == "";
        button.SetActive(isOpen);
        row.FindChild("Text")!.SetActive(isOpen);
        var locked = row.FindChild("Locked")!;
        locked.SetActive(!isOpen);
        locked.Get<Text>()!.Text = condition;
    }

    private void RequestArena(bool showsShop)
    {
        _showShop = showsShop;
        ArenaEntry.Request();
    }

    private void AreaGloableDataRefresh(RemoteCallBackState state, ArenaGloableMessageParse? reply)
    {
        if (!ArenaEntry.Admits(state, reply)) return;
        var showsShop = _showShop;
        OnClickClose();
        if (!showsShop)
        {
            ArenaEntry.Enter(reply, from: Ui.GetCurrentState());
            return;
        }

        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        PlayerDataManager.Instance.OnGoToShopStore(GoodsType.BattleAreaToken, GameState.NONE, UIGroup.SECOND);
    }
}

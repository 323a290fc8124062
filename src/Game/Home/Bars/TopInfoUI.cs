using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The bar with the player's picture, coins and diamonds at the top of the home screens. Flying rewards land on it.</summary>
public sealed class TopInfoUI : Component
{
    private const float CountTime = 0.6f;

    /// <summary>The count that each text shows, also while it runs to another one.</summary>
    private readonly Dictionary<Text, int> shown = [];

    public Text CoinNumText = null!;
    public Text DiamondNumText = null!;
    public SceneObject GoldIconObj = null!;
    public SceneObject DiamondIconObj = null!;
    public SceneObject UserIconObj = null!;
    public SceneObject GoldParent = null!;
    public SceneObject DiamondParent = null!;

    public Vector3 GetCoinPos() => GoldIconObj.Rect!.WorldCentre;

    public Vector3 GetDiamondPos() => DiamondIconObj.Rect!.WorldCentre;

    public Vector3 GetPlayerIconPos() => UserIconObj.Rect!.WorldCentre;

    public void OnClickDiamondAddCallBack() => OpenStore(GoodsType.Diamond);

    public void OnClickGoldAddCallBack() => GoToStorePanel();

    public void GoToStorePanel() => OpenStore(GoodsType.Coin);

    public void SettingBtnCallBack() => UIManager.Instance.ShowUI(GameState.Setting);

    protected override void OnCreated()
    {
        if (!HomeUi.IsPaymentEnabled)
        {
            DiamondParent.SetActive(false);
            GoldParent.FindDeep("AddBtn").OrNone()?.SetActive(false);
        }

        WriteAll();
        this.Listen(LanguageManager.LanguageChanged, WriteAll);
        this.Listen(PlayerDataManager.Instance.GoodsChanged, OnGoodsChanged);
        this.Listen(UIManager.Instance.GoodsArrived, PlayAssetAnimation);
    }

    private void WriteAll()
    {
        Write(CoinNumText, PlayerDataManager.Instance.GetGoods(GoodsType.Coin));
        Write(DiamondNumText, PlayerDataManager.Instance.GetGoods(GoodsType.Diamond));
    }

    private void Write(Text counter, int count) => (shown[counter], counter.Text) = (count, Texts.Number(count));

    private void CountTo(Text counter, SceneObject icon, GoodsType goods)
    {
        var (from, to) = (shown[counter], PlayerDataManager.Instance.GetGoods(goods));
        Animate.Kill(counter);
        if (from == to) return;

        // A float can't hold large counts exactly, so the tween runs over the fraction from 0 to 1.
        Animate.Float(counter, () => 0, part => Write(counter, from + (int)((to - from) * (double)part)), 1, CountTime);
        Animate.Kill(icon);
        icon.LocalScale = new Vector3(1.3f);
        Animate.Scale(icon, 1, CountTime).Ease(Ease.OutBack);
    }

    private static void OpenStore(GoodsType goods)
    {
        if (!HomeUi.IsPaymentEnabled) return;
        PlayerDataManager.Instance.OnGoToShopStore(goods);

        // The garden would cover the store.
        HomeUi.Close(GameState.CivilizationTreePanel);
    }

    private void OnGoodsChanged(GoodsType goods)
    {
        if (goods is GoodsType.Coin or GoodsType.Diamond) AwaitArrival(0);
    }

    private void AwaitArrival(float seconds)
    {
        CancelCalls(CountArrived);
        CallLater(CountArrived, seconds);
    }

    /// <summary>Goods that fly here set off just after the news of them, and count when they have arrived.</summary>
    private void CountArrived()
    {
        if (UIManager.Instance.SecondsUntilArrival is > 0 and var left)
        {
            AwaitArrival(left);
            return;
        }

        CountTo(CoinNumText, GoldIconObj, GoodsType.Coin);
        CountTo(DiamondNumText, DiamondIconObj, GoodsType.Diamond);
    }

    private void PlayAssetAnimation(UIManager.ShowAnimationData data)
    {
        data.EndPos = data.CommonAnimationTypes.ConvertAll(type => type switch
        {
            CommonAnimationType.Diamond => GetDiamondPos(),
            CommonAnimationType.Coin => GetCoinPos(),
            _ => GetPlayerIconPos(),
        });
        UIManager.Instance.ShowAnimation(data);
    }
}

/*
 * Chooses which balances stand above a kit and keeps their numbers current. RefreshTopItems
 * decides by kit: an arena kit shows arena tokens and a tier in place of coins and diamonds, and
 * mystery tokens appear only for a kit outside the arena. Pieces depend solely on whether a trade
 * is activated for the kit. RefreshCounts writes the numbers, both after that choice and when
 * goods or a trade's items change.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The goods along the top of the kit detail screen: those with which this kit is paid.</summary>
public sealed class KitTopBar : Component
{
    /// <summary>The running event in which pieces are traded for this kit's models.</summary>
    private PuzzleModelActivity? trade;

    public SceneObject AddDiamondObj = null!;
    public SceneObject AddCoinObj = null!;
    public SceneObject MysteryTokenParentObj = null!;
    public SceneObject PiecesParentObj = null!;
    public SceneObject ArenaTokenParentObj = null!;
    public SceneObject ArenaToken2ParentObj = null!;
    public SceneObject ArenaTierParentObj = null!;
    public Text DiamondText = null!;
    public Text CoinText = null!;
    public Text MysteryTokenNumText = null!;
    public Text PiecesNumText = null!;
    public Text ArenaTokenNumText = null!;
    public Text ArenaToken2NumText = null!;
    public Text TierNameTxt = null!;
    public Image TierImg = null!;
    public Image TierStarNumImg = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static List<PuzzleModelActivity> Trades => ActivityManagers.All<PuzzleModelActivity>();

    public void RefreshTopItems(Kit kit)
    {
        var isArena = Arena.IsContainsKitId(kit);
        var isMystery = SecretDataManager.Instance.CurMysteryStoreKitId.Contains((int)kit);
        foreach (var item in (SceneObject[])[ArenaTokenParentObj, ArenaToken2ParentObj, ArenaTierParentObj]) item.SetActive(isArena);
        AddCoinObj.SetActive(!isArena);
        AddDiamondObj.SetActive(!isArena);
        MysteryTokenParentObj.SetActive(!isArena && isMystery);
        // Stored before RefreshCounts runs, which takes the piece count from it. It is null when
        // no activity is activated for this kit; the pieces are then hidden and their count reads
        // 0.
        trade = Trades.Find(activity => activity.IsActivated(kit));
        PiecesParentObj.SetActive(trade is not null);
        if (isArena) ShowTier(Arena.FrontSeasonArenaLevel);
        RefreshCounts();
    }

    public void OnAddDiamondBtnCallBack() => Payment.OfferDiamondPack(hasTitle: false);

    public void OnAddCoinBtnCallBack() => Payment.OfferCoinExchange(hasTitle: false);

    public void OnClickArenaTierTipBtn() => HomeUi.Tell(Arena.DescribeTiers(), Texts.Get(TextId.KitUnderstood));

    protected override void OnCreated()
    {
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshCounts());
        // Listens to each activity and not just to the current trade, because that one changes
        // with the kit shown. A change in another activity merely rewrites the texts.
        foreach (var each in Trades) this.Listen(each.ItemChanged, _ => RefreshCounts());
    }

    /// <summary>
    /// A negative balance is shown as 0.
    /// </summary>
    private static string Count(GoodsType goods) => Texts.Number(Math.Max(0, PlayerDataManager.Instance.GetGoods(goods)));

    /// <summary>
    /// Fills the texts of hidden goods as well, so visibility is decided in RefreshTopItems alone.
    /// </summary>
    private void RefreshCounts()
    {
        (CoinText.Text, DiamondText.Text) = (Count(GoodsType.Coin), Count(GoodsType.Diamond));
        MysteryTokenNumText.Text = Count(GoodsType.MysteryToken);
        PiecesNumText.Text = Texts.Number(trade?.CurrentHadItemPiecesCount ?? 0);
        (ArenaTokenNumText.Text, ArenaToken2NumText.Text) = (Texts.Number(Arena.GetCurrentTokens()), Texts.Number(Arena.GetToken2()));
    }

    private void ShowTier(int tier)
    {
        TierNameTxt.Text = Arena.GetTierNameById(tier);
        // A tier without a sprite leaves the former picture in place.
        TierImg.Sprite = Arena.GetSpriteByTierId(tier) ?? TierImg.Sprite;
        // A tier without a row in the table counts as 0 stars, which clears the star picture. The
        // check on the sprite below then hides its object, and does the same for a star count that
        // has no picture.
        var stars = LocalModelManager.Instance.BattleArea_ArenaPlayerTier.GetBeanById(tier)?.StartLevel ?? 0;
        TierStarNumImg.Sprite = stars > 0 ? Arena.GetTierSpriteByStar(stars) : null;
        TierStarNumImg.Owner.SetActive(TierStarNumImg.Sprite != null);
    }
}

/*
 * Lists the Sky Tower and the attribute towers with their tickets, and opens rules, ticket shop
 * and guide. OnStart subscribes, then loads the towers or draws those already there. Refresh
 * redraws everything from TowerDataManager whenever towers, entrances or the language change. Only
 * its first complete run may show round rewards or, failing those, start the guide.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The choice of towers: the Sky Tower and one for each property.</summary>
public sealed class TowerSelectPanel : Component
{
    /// <summary>The order in which the attribute towers stand.</summary>
    private static readonly TowerAttributeValue[] order =
    [
        TowerAttributeValue.KJ, TowerAttributeValue.LS, TowerAttributeValue.YS,
        TowerAttributeValue.RW, TowerAttributeValue.CZ, TowerAttributeValue.ZR,
    ];

    public GoodsCounter SkyTickets = null!;
    public GoodsCounter PropertyTickets = null!;
    public TowerCard Sky = null!;
    public TowerCard AttributeTower = null!;
    public SceneObject MoreDesObj = null!;

    /// <summary>
    /// Stays true after the first fill, so later refreshes bring no rewards or guide.
    /// </summary>
    private bool wasFilled;

    /// <summary>The first attribute tower that can be entered today.</summary>
    internal TowerCard? FirstOpenTower { get; private set; }

    private static TowerDataManager Towers => TowerDataManager.Instance;

    protected override void OnStart()
    {
        // Subscribed before the load, so its answer can't be missed.
        this.Listen(Towers.Changed, Refresh);
        this.Listen(Towers.EntranceChanged, Refresh);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        NewDayReload.Add(this, () => Towers.Load());
        if (Towers.Towers is null) Towers.Load();
        else Refresh();
    }

    private void Refresh()
    {
        // A language change may come before the towers are loaded; nothing is drawn then, and
        // wasFilled stays false.
        if (Towers.Towers is not { } all) return;

        SkyTickets.Show(GoodsType.Tower_Ticket, TowerDataManager.FreeTicketsOf(TowerAttributeValue.Activity));
        // The attribute towers share one kind of ticket, and RW stands in for them when the free
        // ones are counted.
        PropertyTickets.Show(GoodsType.Attribute_Tower_Ticket, TowerDataManager.FreeTicketsOf(TowerAttributeValue.RW));
        Sky.Show(all.wanTowerData);
        // A type missing from the order gets index -1 and sorts to the front; towers of equal
        // index keep their given order.
        var towers = all.attribTowerDataList.OrderBy(tower => Array.IndexOf(order, tower.towerTypeId));
        // Set before the guide starts, since the guide is handed this panel. It is null when no
        // card is open.
        FirstOpenTower = AttributeTower.ShowCopies(towers, (card, tower) => card.Show(tower)).Find(card => card.IsOpen);
        // The checks run left to right, so rewards are tried only on the first fill, and the guide
        // starts only if none were shown.
        if (!wasFilled && !RoundRewards.TryShow(ActivityOpenStateType.Tower)) TowerGuide.Start(this);
        wasFilled = true;
    }

    internal void ExplainRules() => ShowRules(isGuide: true);

    private void OnBuyTicket(TowerAttributeValue tower) => TowerBuyTicketPanel.Open(tower);

    private void OnGetDetailBtnClick() => ShowRules(isGuide: false);

    private static void ShowRules(bool isGuide) => UIManager.Instance.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(TextId.TowerRules, true, GuideIdType.AttributeTower, isGuide));

    private void OnBackBtnClick()
    {
        UIManager.Instance.HideUI(GameState.TowerSelectPanel);
        // ExplorePanel may still be open underneath; showing it again is needed only when it
        // isn't.
        if (!UIManager.Instance.IsOpenPanel(GameState.ExplorePanel)) UIManager.Instance.ShowUI(GameState.ExplorePanel);
    }
}

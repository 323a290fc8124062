using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Finds kits by name, or by one of four quick searches.</summary>
public sealed class SearchKitPanel : Component
{
    public InputField m_input = null!;
    public SceneObject m_QuickSearchContainer = null!;
    public SearchKitDataShowController m_scroll = null!;
    public Text m_subTitleTxt = null!;

    public enum SearchType
    {
        None = -1,
        Content = 0,
        Gold = 1,
        Diamond = 2,
        UnLockNotFinish = 3,
        RecentPlay = 4,
    }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <param name="text">Only the search by name reads it.</param>
    public static List<SearchLevelNodeData> GetLevelDataListByQuickSearchType(SearchType type, string text = "")
    {
        var kits = type == SearchType.RecentPlay ? Player.GetRecentKitList() : CatalogueKits().Where(kit => Matches(kit, type, text));
        return [.. kits.Select(kit => new SearchLevelNodeData { m_kit = kit })];
    }

    public static string GetSearchDesc(SearchType type) => type switch
    {
        SearchType.Gold => Texts.Get(TextId.KitSearchCoins),
        SearchType.Diamond => Texts.Get(TextId.KitSearchDiamonds),
        SearchType.UnLockNotFinish => Texts.Get(TextId.KitSearchUnfinished),
        SearchType.RecentPlay => Texts.Get(TextId.KitSearchRecent),
        _ => "",
    };

    public void OnClickQuickSearch(SearchType type)
    {
        var finder = type == SearchType.RecentPlay ? KitFinder.RecentPlay : KitFinder.Gold + (type - SearchType.Gold);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.theme_click, (int)finder, 1);
        m_input.Text = GetSearchDesc(type);
        ShowSearchResult(type);
    }

    public void OnClickSearchBt()
    {
        if (m_input.Text == "")
        {
            App.Current.Get<Focus>().Give(m_input.Owner);
            return;
        }

        var label = m_input.Text.Trim();
        ShowSearchResult(Enum.GetValues<SearchType>().FirstOrDefault(
            type => type != SearchType.None && GetSearchDesc(type).Equals(label, StringComparison.OrdinalIgnoreCase)));
    }

    public void OnInputChanged(string text)
    {
        if (text == "") SetContentByState(showsResult: false);
    }

    public void OnInputEnded()
    {
        if (InputState.Current.IsKeyDown(Key.Enter)) OnClickSearchBt();
    }

    public void OnClickCloseBt() => UIManager.Instance.HideUI(GameState.SearchKitPanel);

    protected override void OnStart()
    {
        SetContentByState(showsResult: false);
        App.Current.Get<Focus>().Give(m_input.Owner);
    }

    private static IEnumerable<Kit> CatalogueKits() => Player.themeOrderList
        .Select(id => Player.themeDataDic.GetValueOrDefault(id))
        .Where(theme => theme.themeType == ThemeType.Kit)
        .Select(theme => (Kit)IdList.Number(theme.idArray))
        .Where(Player.kitDataDic.ContainsKey)
        .Distinct();

    private static bool Matches(Kit kit, SearchType type, string text) => type switch
    {
        SearchType.Content => KitLook.NameOf(kit).Contains(text, StringComparison.OrdinalIgnoreCase),
        SearchType.Gold => Player.kitDataDic[kit].kitType == KitType.Coin && !LimitedPurchaseManager.Instance.KitIsInActivity(kit),
        SearchType.Diamond => Player.kitDataDic[kit].kitType == KitType.Diamond,
        SearchType.UnLockNotFinish => Player.IsUnlockNotFinish(kit),
        _ => false,
    };

    private void ShowSearchResult(SearchType type)
    {
        SetContentByState(showsResult: true);
        m_scroll.SetData(GetLevelDataListByQuickSearchType(type, m_input.Text));
    }

    private void SetContentByState(bool showsResult)
    {
        m_QuickSearchContainer.SetActive(!showsResult);
        m_scroll.Owner.SetActive(showsResult);
        m_subTitleTxt.Text = Texts.Get(showsResult ? TextId.KitSearchResults : TextId.KitQuickSearch);
    }
}

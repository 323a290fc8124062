/*
 * Runs the kit search and switches between the quick-search buttons and the result list. A typed
 * text or a pressed button becomes a SearchType, ShowSearchResult shows the list, and
 * GetLevelDataListByQuickSearchType supplies its rows. That method is static, so the recent-kits
 * panel gets its rows from it too. A quick search also writes its description into the input, and
 * OnClickSearchBt recognises such a description, so searching again repeats the quick search
 * instead of looking for a kit of that name.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Finds kits by name, or by one of four quick searches.</summary>
public sealed class SearchKitPanel : Component
{
    public InputField Input = null!;
    public SceneObject QuickSearchContainer = null!;
    public SearchKitDataShowController Scroll = null!;
    public Text SubTitleTxt = null!;

    /// <summary>
    /// Gold to UnLockNotFinish must stay in the order of the matching KitFinder members, since
    /// OnClickQuickSearch converts them by offset. Content must stay 0, the default that a search
    /// by name falls back to.
    /// </summary>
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
        return [.. kits.Select(kit => new SearchLevelNodeData { Kit = kit })];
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
        // The distance from Gold carries over: Diamond is 2 - 1 = 1 step past KitFinder.Gold.
        var finder = type == SearchType.RecentPlay ? KitFinder.RecentPlay : KitFinder.Gold + (type - SearchType.Gold);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.theme_click, (int)finder, 1);
        Input.Text = GetSearchDesc(type);
        ShowSearchResult(type);
    }

    public void OnClickSearchBt()
    {
        if (Input.Text == "")
        {
            App.Current.Get<Focus>().Give(Input.Owner);
            return;
        }

        var label = Input.Text.Trim();
        // When no description matches, FirstOrDefault yields the enum's default, 0, which is
        // Content: a search by name.
        ShowSearchResult(Enum.GetValues<SearchType>().FirstOrDefault(
            type => type != SearchType.None && GetSearchDesc(type).Equals(label, StringComparison.OrdinalIgnoreCase)));
    }

    public void OnInputChanged(string text)
    {
        // Typing alone does not search; only an emptied input changes the view, back to the quick
        // searches.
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
        App.Current.Get<Focus>().Give(Input.Owner);
    }

    /// <summary>
    /// Keeps the theme order, and a kit named by several themes stays at its first place. The
    /// KitDataDic filter lets Matches index that dictionary without a missing key.
    /// </summary>
    private static IEnumerable<Kit> CatalogueKits() => Player.ThemeOrderList
        .Select(id => Player.ThemeDataDic.GetValueOrDefault(id))
        .Where(theme => theme.ThemeType == ThemeType.Kit)
        .Select(theme => (Kit)IdList.Number(theme.IdArray))
        .Where(Player.KitDataDic.ContainsKey)
        .Distinct();

    private static bool Matches(Kit kit, SearchType type, string text) => type switch
    {
        SearchType.Content => KitLook.NameOf(kit).Contains(text, StringComparison.OrdinalIgnoreCase),
        SearchType.Gold => Player.KitDataDic[kit].KitType == KitType.Coin && !LimitedPurchaseManager.Instance.KitIsInActivity(kit),
        SearchType.Diamond => Player.KitDataDic[kit].KitType == KitType.Diamond,
        SearchType.UnLockNotFinish => Player.IsUnlockNotFinish(kit),
        _ => false,
    };

    private void ShowSearchResult(SearchType type)
    {
        SetContentByState(showsResult: true);
        Scroll.SetData(GetLevelDataListByQuickSearchType(type, Input.Text));
    }

    private void SetContentByState(bool showsResult)
    {
        QuickSearchContainer.SetActive(!showsResult);
        Scroll.Owner.SetActive(showsResult);
        SubTitleTxt.Text = Texts.Get(showsResult ? TextId.KitSearchResults : TextId.KitQuickSearch);
    }
}

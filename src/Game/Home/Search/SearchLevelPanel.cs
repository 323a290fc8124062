/*
 * Turns a typed text or a tapped price class into a list of hits. Both ways meet in
 * OnClickSearchBtHandler: OnClickUnfinished writes the label of its class into the input and runs
 * the same search, which recognises the label and lists unfinished levels instead of matching
 * names. Default and All are shown by turns, and emptying the input brings Default back.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Home;

/// <summary>Finds levels by the name of a level, city or kit, or lists the unfinished ones of a price class.</summary>
public sealed class SearchLevelPanel : Component
{
    /// <summary>
    /// None and Content are left out because LabelOf would give them the coin label too.
    /// </summary>
    private static readonly SearchLevelType[] PriceClasses = [SearchLevelType.Free, SearchLevelType.Coin, SearchLevelType.Diamond];

    public SceneObject Default = null!;
    public SearchLevelAllScript All = null!;
    public InputField Input = null!;
    public Text UnfinishedCoinText = null!;

    /// <summary>The price class whose label a text is.</summary>
    public static SearchLevelType GetSearchLevelTypeByInfo(string info) =>
        PriceClasses.FirstOrDefault(type => LabelOf(type).Equals(info.Trim(), StringComparison.OrdinalIgnoreCase), SearchLevelType.None);

    public void OnClickSearchBtHandler()
    {
        // Only a wholly empty input asks for text again; one of spaces goes on to the search.
        var text = Input.Text;
        if (text == "")
        {
            App.Current.Get<Focus>().Give(Input.Owner);
            return;
        }

        // Spaces alone give None, which fits no price class, so the list is empty and no name
        // search runs.
        var type = GetSearchLevelTypeByInfo(text);
        SwitchState(showsHits: true);
        All.Show(type != SearchLevelType.None || text.Trim() == ""
            ? SearchLevelAllScript.GetUnfinishedLevelDataListInCity(type)
            : SearchLevelAllScript.GetLevelDataListBySearchValue(text));
    }

    public void OnClickUnfinished(SearchLevelType type)
    {
        // The search reads this text back, so it must come from LabelOf, against which
        // GetSearchLevelTypeByInfo compares.
        Input.Text = LabelOf(type);
        OnClickSearchBtHandler();
    }

    public void OnChangeInputHandler(string text)
    {
        // Other changes leave the view as it is until the next search.
        if (text == "") SwitchState(showsHits: false);
    }

    public void OnInputEnded()
    {
        // Editing can also end without Enter, for example when the focus moves away, and that must
        // not start a search.
        if (InputState.Current.IsKeyDown(Key.Enter)) OnClickSearchBtHandler();
    }

    public void OnClickCloseBtHandler() => UIManager.Instance.HideUI(GameState.SearchLevelPanel);

    protected override void OnStart()
    {
        // The coin label depends on the channel, so it is set here from the same source that the
        // search compares with.
        UnfinishedCoinText.Text = LabelOf(SearchLevelType.Coin);
        App.Current.Get<Focus>().Give(Input.Owner);
    }

    private static string LabelOf(SearchLevelType type) => Texts.Get(type switch
    {
        SearchLevelType.Free => TextId.SearchFree,
        SearchLevelType.Diamond => TextId.SearchDiamonds,
        _ => CNChannelTools.Instance.IsHardCodeChannel() ? TextId.SearchCoins : TextId.SearchForCoins,
    });

    private void SwitchState(bool showsHits)
    {
        Default.SetActive(!showsHits);
        All.Owner.SetActive(showsHits);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Home;

/// <summary>Finds levels by the name of a level, city or kit, or lists the unfinished ones of a price class.</summary>
public sealed class SearchLevelPanel : Component
{
    private static readonly SearchLevelType[] PriceClasses = [SearchLevelType.Free, SearchLevelType.Coin, SearchLevelType.Diamond];

    public SceneObject m_default = null!;
    public SearchLevelAllScript m_all = null!;
    public InputField m_input = null!;
    public Text m_unfinishedCoinText = null!;

    /// <summary>The price class whose label a text is.</summary>
    public static SearchLevelType GetSearchLevelTypeByInfo(string info) =>
        PriceClasses.FirstOrDefault(type => LabelOf(type).Equals(info.Trim(), StringComparison.OrdinalIgnoreCase), SearchLevelType.None);

    public void OnClickSearchBtHandler()
    {
        var text = m_input.Text;
        if (text == "")
        {
            App.Current.Get<Focus>().Give(m_input.Owner);
            return;
        }

        var type = GetSearchLevelTypeByInfo(text);
        SwitchState(showsHits: true);
        m_all.Show(type != SearchLevelType.None || text.Trim() == ""
            ? SearchLevelAllScript.GetUnfinishedLevelDataListInCity(type)
            : SearchLevelAllScript.GetLevelDataListBySearchValue(text));
    }

    public void OnClickUnfinished(SearchLevelType type)
    {
        m_input.Text = LabelOf(type);
        OnClickSearchBtHandler();
    }

    public void OnChangeInputHandler(string text)
    {
        if (text == "") SwitchState(showsHits: false);
    }

    public void OnInputEnded()
    {
        if (InputState.Current.IsKeyDown(Key.Enter)) OnClickSearchBtHandler();
    }

    public void OnClickCloseBtHandler() => UIManager.Instance.HideUI(GameState.SearchLevelPanel);

    protected override void OnStart()
    {
        m_unfinishedCoinText.Text = LabelOf(SearchLevelType.Coin);
        App.Current.Get<Focus>().Give(m_input.Owner);
    }

    private static string LabelOf(SearchLevelType type) => Texts.Get(type switch
    {
        SearchLevelType.Free => TextId.SearchFree,
        SearchLevelType.Diamond => TextId.SearchDiamonds,
        _ => CNChannelTools.Instance.IsHardCodeChannel() ? TextId.SearchCoins : TextId.SearchForCoins,
    });

    private void SwitchState(bool showsHits)
    {
        m_default.SetActive(!showsHits);
        m_all.Owner.SetActive(showsHits);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Tower;

/// <summary>
/// What all rank lists look like: the first three on a podium, the others in rows that come by pages, and the player's own row below.
/// </summary>
public sealed class RankListView : Component, IListRows
{
    private const int Winners = 3;

    private readonly List<RankedPlayer> players = [];
    private Action? loadMore;
    private Action? play;

    public List<RankPodium> Podium = [];
    public RecyclingList List = null!;
    public SceneObject RowTemplate = null!;
    public RankPlace OwnRow = null!;
    public SceneObject Loading = null!;

    /// <summary>Stands in place of the players while there are none, and says why.</summary>
    public SceneObject Empty = null!;
    public Text Note = null!;
    public SceneObject PlayBtn = null!;

    public ReportType ReportType;

    int IListRows.Count => Math.Max(0, players.Count - Winners);

    SceneObject IListRows.TemplateOf(int index) => RowTemplate;

    void IListRows.Bind(SceneObject row, int index)
    {
        Fill(row.Get<RankPlace>()!, players[index + Winners]);
        if (index + Winners == players.Count - 1) LoadMore();
    }

    /// <param name="onEnd">Loads the next page; it runs once, when the last row comes into sight.</param>
    public void Add(IEnumerable<RankedPlayer> page, Action? onEnd = null)
    {
        var isFirst = players.Count == 0;
        players.AddRange(page);
        loadMore = onEnd;
        Loading.SetActive(false);
        Empty.SetActive(false);
        if (isFirst) ShowPodium();
        List.Show(this);
    }

    public void ShowOwn(RankedPlayer own) => Fill(OwnRow, own);

    /// <summary>Says why no players are shown.</summary>
    /// <param name="onEnd">Tries again to load the page when the last row comes into sight the next time.</param>
    public void Explain(string text, Action? onEnd = null)
    {
        (Note.Text, loadMore) = (text, onEnd);
        PlayBtn.SetActive(false);
        Loading.SetActive(false);
        Empty.SetActive(text != "");
        if (players.Count == 0) ShowPodium();
    }

    /// <summary>Says that nobody is here yet, with a button for who wants to be the first.</summary>
    public void Invite(string text, Action onPlay)
    {
        Explain(text);
        play = onPlay;
        PlayBtn.SetActive(true);
    }

    private void OnPlayClick() => play?.Invoke();

    private void ShowPodium()
    {
        for (var i = 0; i < Podium.Count; i++)
        {
            Podium[i].Get<RankPlace>()!.ReportType = ReportType;
            Podium[i].Show(players.ElementAtOrDefault(i));
        }
    }

    private void LoadMore()
    {
        if (loadMore is not { } load) return;

        loadMore = null;
        Loading.SetActive(true);
        load();
    }

    private void Fill(RankPlace place, RankedPlayer player)
    {
        place.ReportType = ReportType;
        place.Show(player);
    }
}

/*
 * Fills a RankListView from the board given to Init, which must run first because every other
 * method reads that board. Init shows the player's own row and asks for the first page; each
 * answer refreshes that row, then adds players or explains why there are none. The view calls
 * LoadPage again when its last row comes into sight.
 */
using System.Globalization;
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Shows a rank board, twenty players at a time.</summary>
public sealed class RankListPanel : Component
{
    private RankBoard board = null!;
    private int levels;
    /// <summary>
    /// Counts the rows received so far, which is also the zero-based start of the next page.
    /// </summary>
    private int loaded;

    public Text Title = null!;
    public RankListView View = null!;

    private bool IsCounting => board.CheckLastActivityOnSettlement(board.Kit);

    public void Init(RankBoard shown)
    {
        board = shown;
        // Has to be set before ShowOwn and LoadPage, since both the own score and the rows are
        // written as finished models out of this number.
        levels = PlayerDataManager.Instance.GetKitLevelList(board.Kit).Count;
        Title.Text = Texts.Get(board.Config.Title);
        ShowOwn(new());
        LoadPage();
    }

    private void LoadPage() => board.GetRankList(loaded, page =>
    {
        // The answer can arrive after the panel is gone, when its texts and view must not be
        // touched.
        if (IsDestroyed) return;

        // A failed first page shows the connection text. A later failure passes an empty text, so
        // the loaded rows stay visible, and LoadPage is handed over again for another try.
        if (page is not null) Show(page);
        else View.Explain(loaded == 0 ? Texts.Get(TextId.NoConnection) : "", LoadPage);
    });

    private void Show(GetDataFromServerRankList page)
    {
        ShowOwn(page);
        loaded += page.rankList.Count;
        // Counting is tested first: while final places are being worked out, the received rows are
        // not added and no further page is requested.
        if (IsCounting) View.Explain(Texts.Get(TextId.RankListCounting));
        else if (loaded == 0 && !board.IsRunning) View.Explain(Texts.Get(TextId.ActivityEnded));
        else if (loaded == 0) View.Invite(Texts.Get(TextId.RankListEmpty), OnClickClose);
        else View.Add(page.rankList.Select(Read), HasMore(page) ? LoadPage : null);
    }

    /// <summary>
    /// A short page is the last one. With 45 players, pages of 20, 20 and 5 rows load, and the
    /// third ends it; a longer list stops at 100 rows.
    /// </summary>
    private bool HasMore(GetDataFromServerRankList page) =>
        page.rankList.Count == RankBoard.MaxShowEveryTime && loaded < Math.Min(page.allusers, RankBoard.MaxRetentionOfPlayerData);

    private RankedPlayer Read(RankListRow row) => new(
        row.userId,
        row.rank + 1,
        WebUtility.UrlDecode(row.userName),
        (PlayerIcon)Number(row.headId),
        (PlayerIconBg)Number(row.playerIconBg))
    {
        Score = $"{row.curStep}/{levels}",
        Time = Number(row.curStep) < levels ? Texts.Get(TextId.RankStillBuilding) : TimeTaken(row.useTime),
        Character = (CharacterEnum)row.charactor,
        Form = (CharacterForm)row.charactorColor,
        Pet = (PetEnum)row.petId,
    };

    private void ShowOwn(MyRankGetResult own)
    {
        // Places come zero-based, so a myRank of -1 becomes 0, which is shown as a dash without a
        // time.
        var place = IsCounting ? 0 : own.myRank + 1;
        View.ShowOwn(new(UserDataManager.Instance.GetUserId(), place, "", default, default)
        {
            Score = $"{PlayerDataManager.Instance.GetKitFinishLevelCount(board.Kit)}/{levels}",
            Time = place > 0 ? TimeTaken(own.useTime) : "",
            PlaceText = place > RankBoard.MaxRanklistCanGetRewarded
                ? Texts.Get(TextId.RankTopPercent, PercentOf(place, own.allusers))
                : null,
        });
    }

    /// <summary>
    /// Place 600 of 2000 gives 30 + 1 = 31. The long factor prevents overflow, Max avoids dividing
    /// by zero, and the result stops at 99.
    /// </summary>
    private static int PercentOf(int place, int players) => Math.Min((int)(place * 100L / Math.Max(1, players)) + 1, 99);

    private void OnClickRuleButton() => UIManager.Instance.ShowUIWithInputData(board.Kind.Rules, UIGroup.SECOND, board);

    private void OnClickClose() => UIManager.Instance.HideUI(board.Kind.Screen);

    /// <param name="milliseconds">As the server tells it; an empty text is no time.</param>
    private static string TimeTaken(string milliseconds)
    {
        // Text that is no number leaves 0; 61500 becomes 61 whole seconds.
        _ = long.TryParse(milliseconds, CultureInfo.InvariantCulture, out var number);
        return U2TimeUtils.CommonTimeFormat(number / 1000);
    }

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/*
 * Lays out one finished battle as two columns of figures. Init takes the result, fills both heads
 * and then copies the hidden rows, once for each line of ArenaDetailLine, each copy reading both
 * scores. The result is kept because the report button needs the opponent's id later.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Every figure of a battle, the player's beside the opponent's. The opponent can be reported.</summary>
public sealed class ArenaBattleResultDetailPanel : DataPanelBase
{
    private ArenaMatchResultData? result;

    public ArenaTagStrip Tags = null!;
    public PlayerAvatar MyAvatar = null!;
    public Text MyName = null!;
    public SceneObject MyWinMark = null!;
    public PlayerAvatar OtherAvatar = null!;
    public Text OtherName = null!;
    public SceneObject OtherWinMark = null!;

    /// <summary>Hidden; every line is a copy of it.</summary>
    public ArenaDetailRow ScoreRow = null!;
    public ArenaDetailRow PartRow = null!;

    public override void Init(object? data)
    {
        result = data as ArenaMatchResultData;
        // Both scores must be there; otherwise the panel keeps its blank state, though the result
        // is still stored.
        if (result is not { myMatchScore: { } mine, opponentMatchScore: { } others }) return;

        Tags.Show(result.mainProperty, result.title1, result.title2, (PuzzleName)mine.modelId);
        MyAvatar.ShowOwn();
        OtherAvatar.Show(others.avatar, others.avatarFrame);
        MyName.Text = BattleResultPlayerInfoController.NameOf(mine, true);
        OtherName.Text = BattleResultPlayerInfoController.NameOf(others, false);
        MyWinMark.SetActive(result.win);
        // Exactly one mark shows, so a battle that is not won counts as the opponent's.
        OtherWinMark.SetActive(!result.win);
        ScoreRow.ShowCopies(ArenaDetailLine.Scores, (row, line) => row.Show(line, mine, others));
        // The collection line appears for both sides as soon as one has a bonus: with rates 0 and
        // 5 it stays, with 0 and 0 it is dropped.
        var hasCollection = mine.buffAddRate > 0 || others.buffAddRate > 0;
        var parts = ArenaDetailLine.Parts.Where(line => hasCollection || line.Caption != TextId.ArenaCollection);
        PartRow.ShowCopies(parts, (row, line) => row.Show(line, mine, others));
    }

    public override void Reset()
    {
    }

    private void OnClickCloseHandler() => HomeUi.Close(GameState.ArenaBattleResultDetailPanel);

    /// <summary>
    /// Without a result or an opponent an empty id is passed on.
    /// </summary>
    private void ReportBtnHandle() => PlayerReports.Ask(result?.opponentMatchScore?.userId ?? "", ReportType.ArenaResult);
}

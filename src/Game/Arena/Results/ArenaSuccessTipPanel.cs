using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>How the player becomes stronger: a row for each kind of progress, with the way to it.</summary>
public sealed class ArenaSuccessTipPanel : Component
{
    /// <summary>Hidden; every row is a copy of it.</summary>
    public ArenaSuccessTipController Row = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>The server knows only of the garden.</summary>
    private static void RequestData() => Arena.RequestSuccessTip(new() { typeList = [(int)SuccessTip.Garden] });

    protected override void OnStart()
    {
        this.Listen(Arena.AdviceAnswered, OnAnswer);
        RequestData();
    }

    private void OnAnswer(RemoteCallBackState state, ArenaSuccessTipData? reply)
    {
        if (reply is { code: 0 }) Show(reply.data ?? []);
        else RequestDialogs.AskToRetry(reply is null ? TextId.NoNetwork : TextId.DataError, RequestData, () => this.OrNone()?.Show([]));
    }

    private void Show(List<ArenaSuccessTipItemData> known)
    {
        var shown = Enum.GetValues<SuccessTip>().Where(tip => tip >= 0 && (tip != SuccessTip.CollectBuff || Arena.IsCollectionOpen()));
        PlayerDataManager.Instance.RefreshThemeData();
        Row.ShowCopies(shown, (row, tip) => row.SetData(tip, known.Find(item => item.type == (int)tip)?.val1 ?? 0));
    }

    private void OnClose() => HomeUi.Close(GameState.ArenaSuccessTipPanel);
}

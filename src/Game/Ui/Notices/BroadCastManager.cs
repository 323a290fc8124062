using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ui;

/// <summary>Shows notices one after another, over whatever screen is open.</summary>
public sealed class BroadCastManager : InnerSingleton<BroadCastManager>
{
    private readonly List<BroadCastBaseData> broadCastList = [];

    /// <summary>True while a notice is on the screen.</summary>
    public bool IsBroadCasting => UIManager.Instance.IsOpenPanel(GameState.BroadCastPanel);

    // A level that finishes itself is too quick for notices to wait for each other.
    private static bool IsHurrying => PuzzleManager.Instance is { AutoPieceCount: > 0 } or { UsesAutoFinish: true };

    public void BroadCast(BroadCastBaseData? data)
    {
        if (data is null) return;
        broadCastList.Add(data);
        if (!IsBroadCasting || IsHurrying) AutoBroadCast();
    }

    /// <summary>Shows the first notice that waits, whatever screen is open.</summary>
    public void AutoBroadCast()
    {
        if (broadCastList.Count > 0) BroadByIndex(0);
    }

    /// <summary>Drops the notices of a kind that still wait.</summary>
    public void Forget(BroadCastType type) => broadCastList.RemoveAll(notice => notice.Type == type);

    /// <summary>Takes the notice off the screen. Those that wait begin when a screen opens that suits them.</summary>
    public void HideCurBroadUI()
    {
        if (IsBroadCasting) UIManager.Instance.HideUI(GameState.BroadCastPanel);
    }

    protected override void InitSingleton() => UIManager.PanelOpening.Add(OnUIShow);

    private void BroadByIndex(int index)
    {
        var notice = broadCastList[index];
        broadCastList.RemoveAt(index);
        UIManager.Instance.ShowUIWithInputData(GameState.BroadCastPanel, UIGroup.SECOND, notice);
    }

    // Opening the notice panel raises the state event too, which must not start a second notice.
    private void OnUIShow(GameState state)
    {
        if (state == GameState.BroadCastPanel || IsBroadCasting) return;
        var next = broadCastList.FindIndex(notice => notice.IsCanBroadCast(state));
        if (next >= 0) BroadByIndex(next);
    }
}

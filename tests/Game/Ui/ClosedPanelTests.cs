/*
 * Shows and closes many kinds of panel, then checks that the garbage collector can free each of
 * them. Only weak references are kept, so a panel that is still alive afterwards is held by
 * something in the game.
 */
using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class ClosedPanelTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>A closed panel that somebody still holds on to, such as an event, would stay in memory with each show.</summary>
    [Fact]
    public void NobodyHoldsOnToAClosedPanel()
    {
        GameState[] states =
        [
            GameState.CommonDialog, GameState.CommonTwoConfirmDialog, GameState.CommonProgressDialog,
                GameState.CommonConfirmDialog, GameState.TheRulePanel,
            GameState.ToastPrefab, GameState.Loading, GameState.NetLoadingPanel, GameState.NetErrorDialog,
                GameState.DataExceptionDialog, GameState.DownLoadPanel,
            GameState.CommonBuyPanel, GameState.CommonPropsBuyPanel, GameState.ActivityCountdownPanel, GameState.SwitchUI,
                GameState.RatingStarPanel,
            GameState.BroadCastPanel, GameState.CGVideoPanel,
        ];
        // ToArray runs all the shows now. A lazy query would show the panels again when it is
        // read.
        var closed = states.Select(ShowAndClose).ToArray();
        stage.App.Run(1);
        // The second collection frees what had to wait for a finalizer in the first.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.Empty(states.Where((_, i) => closed[i].IsAlive));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Kept out of line so that no reference to the panel lingers in the frame of the test, where
    /// it would keep the panel alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference ShowAndClose(GameState state)
    {
        var panel = new WeakReference(stage.Panels.ShowUI(state, UIGroup.SECOND));
        stage.App.Run(0.1f);
        stage.Panels.HideUI(state);
        stage.App.Frames();
        return panel;
    }
}

using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Asks the server for draws, one at a time, and books their prizes. The manager of a gacha keeps one.</summary>
/// <param name="adopt">Takes the gacha's new state, after the prizes have been booked.</param>
public sealed class DrawFlow<TData>(IDrawActivity activity, Action<TData> adopt)
    where TData : DrawData
{
    /// <summary>True until the reply has come. A repeated request needs no guard: its loading panel takes the taps.</summary>
    public bool IsDrawing { get; private set; }

    /// <summary>Does nothing while another draw is under way.</summary>
    /// <param name="costAds">An ad ticket replaces the video of a free draw.</param>
    /// <param name="onFailed">Runs when the player has closed the failure's dialog: the moment to ask for the state again.</param>
    public void Draw(DrawType type, bool costAds, Action<TData, List<Prize>> onDrawn, Action? onFailed = null)
    {
        if (IsDrawing) return;

        IsDrawing = true;
        activity.Request<TData>(activity.Setup.DrawMessage, new HunchItemReqData(type, costAds ? 1 : 0), OnDrawn,
            _ => onFailed?.Invoke(), onAnswered: () => IsDrawing = false, scenes: new(Tips: activity.Setup.TipsScene));

        void OnDrawn(TData state)
        {
            var prizes = PrizeBooking.Book(activity.Setup, state.hunchItemList, state.changeItemList);
            DrawGoods.Adopt(state, activity.Setup.Ticket);
            adopt(state);
            onDrawn(state, prizes);
        }
    }

    /// <summary>The tickets that the player lacks for a draw.</summary>
    public int MissingTickets(DrawType type)
    {
        var price = type switch { DrawType.One => 1, DrawType.Ten => 10, _ => 0 };
        return Math.Max(price - DrawGoods.CountOf(activity.Setup.Ticket), 0);
    }
}

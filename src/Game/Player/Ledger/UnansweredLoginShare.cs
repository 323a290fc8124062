using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Has the server settle the <see cref="UnansweredRequests"/> before it tells the counts.</summary>
public sealed class UnansweredLoginShare : ILoginShare
{
    private static UnansweredRequests Unanswered => CurrencyVerificationManager.Instance.Unanswered;

    public void Send(GoodsSynSendInitSubData request) => request.unansweredList = Unanswered.Abandoned;

    public void Receive(GoodsSynInitSubData state) => state.settledList.ForEach(Unanswered.Remove);
}

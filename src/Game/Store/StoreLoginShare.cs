using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Tells the server the player's time zone, and finishes the purchases that the last run left open.</summary>
public sealed class StoreLoginShare : ILoginShare
{
    public void Send(GoodsSynSendInitSubData request) => request.utcOffsetMinutes = (int)App.Current.Clock.Now.Offset.TotalMinutes;

    public void Receive(GoodsSynInitSubData state) => App.Current.Get<PracticeStore>().Recover();
}

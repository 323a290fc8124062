using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Store;

/// <summary>Finishes the purchases that the last run left open.</summary>
public sealed class StoreLoginShare : ILoginShare
{
    public void Receive(GoodsSynInitSubData state) => App.Current.Get<PracticeStore>().Recover();
}

using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Runs every <see cref="ILoginShare"/> in the order of their names. One that fails is logged, and the others go on.</summary>
public static class LoginShares
{
    public static void Send(GoodsSynSendInitSubData request) => ForEach(share => share.Send(request));

    public static void Receive(GoodsSynInitSubData state) => ForEach(share => share.Receive(state));

    private static void ForEach(Action<ILoginShare> step)
    {
        foreach (var share in Implementations.Create<ILoginShare>())
        {
            try
            {
                step(share);
            }
            catch (Exception error)
            {
                Log.Error($"{share.GetType().Name} failed at login: {error}");
            }
        }
    }
}

using BenchmarkDotNet.Attributes;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Benchmarks;

/// <summary>A booked message as a feature sends it: from the game through its frames to the server and back to the feature.</summary>
[MemoryDiagnoser]
public class GameMessage
{
    private static readonly GoodsSynAddSubData request =
        new GoodsSynAddSubData { addResourceBodyList = [new() { type = 2, addValues = 1 }] };
    private App app = null!;

    [GlobalSetup]
    public void Start()
    {
        app = new App();
        app.Get<LocalServer>().Start();
        new SceneObject("Accounts").Add<KeepAccountSDKDataManagerNew>().Init();
        app.RunUntil(() => UserDataManager.Instance.FirstUpdate);
    }

    [GlobalCleanup]
    public void Stop() => app.Dispose();

    [Benchmark]
    public int ThereAndBack()
    {
        app.MakeCurrent();
        NetReply? reply = null;
        NetWorkManager.Instance.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_SYNGOODS, request, answer => reply = answer);
        app.RunUntil(() => reply is not null);
        return reply!.Code;
    }
}

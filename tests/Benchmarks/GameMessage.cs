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
    private static readonly string content =
        Json.Write(new GoodsSynAddSubData { addResourceBodyList = [new() { type = 2, addValues = 1 }] });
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
    public string ThereAndBack()
    {
        app.MakeCurrent();
        var reply = "";
        var message = ObjectPool<NetMessageData>.Instance.Get();
        message.messageId = NetMessageId.PLAYER_GOODS_SYNGOODS;
        message.content = content;
        message.uuid = $"{Guid.NewGuid()}";
        message.succesHandler = (text, _) => reply = text!;
        NetWorkManager.Instance.Send(message);
        app.RunUntil(() => reply != "");
        return reply;
    }
}

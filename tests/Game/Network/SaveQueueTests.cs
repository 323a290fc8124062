using System.Globalization;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class SaveQueueTests
{
    [Fact]
    public async Task ChangesMadeWhileOthersAreSentAreNotLost()
    {
        const int changes = 5000;
        var folder = Directory.CreateTempSubdirectory("queue-").FullName;
        using var queue = new SaveQueue(folder);
        var session = new AccountSession(7, "t");
        var player = Task.Run(() =>
        {
            for (var i = 0; i < changes; i++)
                Assert.True(queue.Add(session, new SaveChange("key", i.ToString(CultureInfo.InvariantCulture))));
        });

        var sent = new List<string?>();
        while (!player.IsCompleted) Send();
        await player;
        Send();
        Assert.Equal(Enumerable.Range(0, changes).Select(i => i.ToString(CultureInfo.InvariantCulture)), sent);
        Directory.Delete(folder, true);

        void Send()
        {
            foreach (var batch in queue.Take())
            {
                sent.AddRange(batch.Changes.Select(change => change.Value));
                queue.Remove(batch);
            }
        }
    }
}

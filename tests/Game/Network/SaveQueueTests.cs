/*
 * Tests SaveQueue, which keeps changes of the cloud save in a folder until the server has them.
 * Add queues a change for a session, Take hands out batches, and Remove drops a batch that was
 * sent; while IsHolding is set, changes wait for Flush. A queue opened on the same folder goes on
 * with what was left there, which is how the tests play a restart, a kill or a damaged disk. The
 * queue passes its warnings to the second argument, so Assert.Fail there means that none may come.
 */
using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Network;

public sealed class SaveQueueTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no case sees another's files.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("queue-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public async Task ChangesMadeWhileOthersAreSentAreNotLost()
    {
        const int changes = 5000;
        using var queue = new SaveQueue(folder, Assert.Fail);
        var session = new AccountSession(7, "t");
        var player = Task.Run(() =>
        {
            for (var i = 0; i < changes; i++)
                Assert.True(queue.Add(session, new SaveChange("key", i.ToString(CultureInfo.InvariantCulture))));
        });

        var sent = new List<string?>();
        while (!player.IsCompleted) Send();
        // Brings up an assertion that failed in the other task.
        await player;
        // Fetches what was added between the last Take and the end of the player's task. Without
        // it the last changes could be missing.
        Send();
        Assert.Equal(Enumerable.Range(0, changes).Select(i => i.ToString(CultureInfo.InvariantCulture)), sent);

        void Send()
        {
            foreach (var batch in queue.Take())
            {
                sent.AddRange(batch.Changes.Select(change => change.Value));
                // The player goes on adding between Take and Remove, so Remove may drop only what
                // this batch holds. A change lost or sent twice would break the sequence from 0 to
                // 4999.
                queue.Remove(batch);
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EachLoginKeepsItsOwnChanges(bool areHeld)
    {
        using var queue = new SaveQueue(folder, Assert.Fail) { IsHolding = areHeld };
        var (ada, bob) = (new AccountSession(7, "a"), new AccountSession(8, "b"));
        // Only neighbours of one login share a batch. Ada's "d" comes after Bob's "c" and so gets
        // a third batch instead of joining "ab", which keeps the order of the changes.
        foreach (var (session, key) in new[] { (ada, "a"), (ada, "b"), (bob, "c"), (ada, "d") })
            queue.Add(session, new SaveChange(key, "1"));
        queue.Flush();

        var batches = queue.Take().Select(batch => (batch.Session, string.Concat(batch.Changes.Select(change => change.Key))));
        Assert.Equal([(ada, "ab"), (bob, "c"), (ada, "d")], batches);
    }

    [Theory]
    [InlineData("deleted", 3)]
    [InlineData("cut at a line's end", 1)]
    [InlineData("untouched", 0)]
    public void ChangesThatWereLostOnTheDiskAreReported(string damage, int lost)
    {
        var (session, warnings) = (new AccountSession(7, "token"), new List<string>());
        using (var queue = new SaveQueue(folder, Assert.Fail))
        {
            queue.Add(session, new SaveChange("sent", "1"));
            // This change is done with, so it must not count among the lost ones.
            queue.Remove(queue.Take().Single());
            foreach (var key in new[] { "a", "b", "c" }) queue.Add(session, new SaveChange(key, "1"));
        }

        var file = Directory.GetFiles(folder, "*.changes").Single();
        if (damage == "deleted") File.Delete(file);
        // Drops the last line and with it one change: two of three are left, and one is reported.
        if (damage == "cut at a line's end") File.WriteAllLines(file, File.ReadAllLines(file)[..^1]);
        using (var queue = new SaveQueue(folder, warnings.Add)) Assert.Equal(3 - lost, queue.Take().Sum(batch => batch.Changes.Count));
        // Opening the folder once more must not repeat the warning, as the list may hold one at
        // most.
        new SaveQueue(folder, warnings.Add).Dispose();

        Assert.Equal(lost == 0 ? [] : [$"{lost} changes of the cloud save were lost before the server had them."], warnings);
    }

    [Theory]
    [InlineData("{", "?", "b c")]
    [InlineData("token", "taken", "a b c")]
    public void DamageInTheFirstLineCostsNoOtherChange(string intact, string damaged, string expected)
    {
        var (session, warnings) = (new AccountSession(7, "token"), new List<string>());
        using var queue = new SaveQueue(folder, warnings.Add);
        foreach (var key in new[] { "a", "b", "c" }) queue.Add(session, new SaveChange(key, "1"));
        // Take without Remove leaves the changes queued, so the second Take below reads them again
        // from the damaged file.
        var file = queue.Take().Single().File;
        var lines = File.ReadAllLines(file);
        // With "?" for "{" the first line can't be read, which costs "a" and gives one warning.
        // With "taken" for "token" it can, and the batch still has to carry the session it was
        // queued for.
        File.WriteAllLines(file, [lines[0].Replace(intact, damaged), .. lines[1..]]);

        var batch = queue.Take().Single();
        Assert.Equal((session, expected), (batch.Session, string.Join(' ', batch.Changes.Select(change => change.Key))));
        Assert.Equal(3 - batch.Changes.Count, warnings.Count);
    }

    [Fact]
    public void AKillDuringAWriteLeavesAllChangesThatBelongTogetherOrNone()
    {
        var (session, waiting, start) = (new AccountSession(7, "token"), Path.Combine(folder, "waiting"), 0L);
        byte[] count;
        using (var queue = new SaveQueue(folder, Assert.Fail))
        {
            queue.Add(session, new SaveChange("a", "1"));
            // Keeps the file as it was when only "a" was queued, along with the length of the
            // changes at that time.
            count = File.ReadAllBytes(waiting);
            start = new FileInfo(OnlyFile()).Length;
            // Held together, "b" and "c" are written by one Flush and must survive together or not
            // at all.
            queue.IsHolding = true;
            foreach (var key in new[] { "b", "c" }) queue.Add(session, new SaveChange(key, "1"));
            queue.Flush();
        }

        var written = File.ReadAllBytes(OnlyFile());
        // Cuts the file at each length from the whole down to "a" alone. Only the whole one gives
        // "a b c"; one byte less already gives "a".
        for (var length = written.Length; length >= start; length--)
        {
            File.WriteAllBytes(OnlyFile(), written[..length]);
            // Puts back the earlier state, as if the kill had come before this file was brought up
            // to date. A half-written group therefore isn't reported as lost.
            File.WriteAllBytes(waiting, count);
            using var queue = new SaveQueue(folder, Assert.Fail);
            var keys = queue.Take().Single().Changes.Select(change => change.Key);
            Assert.Equal((length == written.Length ? "a b c" : "a", false), (string.Join(' ', keys), queue.HasLost));
        }

        string OnlyFile() => Directory.GetFiles(folder, "*.changes").Single();
    }

    /// <summary>
    /// A key needs at least one character and may be exactly as long as the limit. The last value
    /// alone fills the half of RequestBytes that a request may take, so nothing is left for the key
    /// and what surrounds it.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(1, 1, true)]
    [InlineData(NetLimits.SaveKeyLength, 1, true)]
    [InlineData(NetLimits.SaveKeyLength + 1, 1, false)]
    [InlineData(1, NetLimits.RequestBytes / 2, false)]
    public void AChangeThatTheServerWouldRefuseIsNotQueued(int keyLength, int valueLength, bool isTaken)
    {
        using var queue = new SaveQueue(folder, Assert.Fail);
        Assert.Equal(isTaken, queue.Add(new(7, "token"), new SaveChange(new string('k', keyLength), new string('v', valueLength))));
        Assert.Equal(isTaken ? 1 : 0, queue.Take().Sum(batch => batch.Changes.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LargeChangesGoInSeveralRequests(bool areHeld)
    {
        // A request takes half of what the server allows, which has room for two of these changes.
        const int third = NetLimits.RequestBytes / 2 / 3;
        using var queue = new SaveQueue(folder, Assert.Fail) { IsHolding = areHeld };
        // Three such values would fill the half without room for their keys, so the batches are
        // "ab" and "cd". Changes that were held together are split in the same way.
        foreach (var key in new[] { "a", "b", "c", "d" }) queue.Add(new(7, "token"), new SaveChange(key, new string('v', third)));
        queue.Flush();
        Assert.Equal(["ab", "cd"], queue.Take().Select(batch => string.Concat(batch.Changes.Select(change => change.Key))));
    }

    [Fact]
    public void AKillDuringTheFirstWriteLeavesAnEmptyQueue()
    {
        // The only line breaks off inside the session, so no change can belong to it. The queue
        // has to open without a warning and take new changes.
        File.WriteAllText(Path.Combine(folder, "00000001.changes"), "{\"Session\":{\"Us");
        using (var queue = new SaveQueue(folder, Assert.Fail))
        {
            Assert.Empty(queue.Take());
            queue.Add(new(7, "token"), new SaveChange("a", "1"));
            Assert.Equal("a", queue.Take().Single().Changes.Single().Key);
        }
    }
}

/*
 * Tests that what a game stores in its cloud save is there at the next login, also after a kill, a
 * disk that refuses or a server that is gone. Calling Game again without a name takes up the same
 * device folder, so a typical test stores, disposes, logs in again and compares. SendChanges and
 * VisitEvents trigger by hand the upload and the removal of old event keys, and lockstep keeps
 * timers from uploading in between.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Workshop;

namespace Brenvale.Game.Tests.Network;

public sealed class AccountTests : NetworkTest
{
    [Fact]
    public void TheFirstStartMakesAnAccountThatIsThereAtTheNext()
    {
        var game = Game().LogIn();
        var user = game.Store.GetUserId();
        // The quotes and the character outside ASCII must survive the escaping and encoding on the
        // way to the server and back.
        game.Store.SetString("name", "Ada \"L\" 林");
        game.Store.SetInt("here", 7, KeyStore.Device);
        game.Dispose();

        game = Game().LogIn();
        Assert.Equal(user, game.Store.GetUserId());
        Assert.Equal("Ada \"L\" 林", game.Store.GetString("name"));
        // The device's store has keys of its own: "here" reads as 7 there, and as the default 0 in
        // the cloud save.
        Assert.Equal((0, 7), (game.Store.GetInt("here"), game.Store.GetInt("here", 0, KeyStore.Device)));
        Assert.NotEqual(user, Game("another").LogIn().Store.GetUserId());
    }

    [Fact]
    public void AKilledGameLosesNothing()
    {
        // In lockstep no timer uploads the changes before the kill.
        var game = Game();
        game.App.Get<Lockstep>().IsOn = true;
        game.LogIn().Store.SetString("name", "Ada");
        for (var i = 0; i < 5; i++) game.Store.SetInt("steps", i);
        KillInto("killed");

        // The last write was under way.
        var changes = Directory.GetFiles(Path.Combine(Folder, "killed", "cloud-save"), "*.changes").Max()!;
        // Cutting three bytes off the newest file spoils its last entry, the write of 4. The
        // entries before it must still be read, which is why steps is 3 below and the name is
        // complete.
        using (var file = File.OpenWrite(changes)) file.SetLength(file.Length - 3);

        game = Game("killed").LogIn();
        Assert.Equal(("Ada", 3), (game.Store.GetString("name"), game.Store.GetInt("steps")));
        // Once a login has taken the changes over, no file of them may be left, or they would be
        // applied again later.
        Assert.Empty(Directory.GetFiles(Path.Combine(Folder, "killed", "cloud-save"), "*.changes"));
    }

    [Fact]
    public void ChangesThatTheDiskRefusesGoAlongWithTheNext()
    {
        var game = Game().LogIn();
        var service = game.App.Get<ServerSdk>();
        var (folder, away) = (Path.Combine(game.App.Files.Data, "cloud-save"), Path.Combine(Folder, "away"));
        SendChanges(game);
        // With the folder moved away, neither writing the save nor reading its changes back for
        // sending can work. Both errors are expected, and until a later write succeeds the two new
        // values are only in memory.
        Directory.Move(folder, away);
        game.Store.SetString("name", "Ada");
        service.SaveTogether(() => game.Store.SetInt("steps", 1));
        game.App.ExpectError("The cloud save can't be written");
        SendChanges(game);
        game.App.ExpectError("The changes of the cloud save can't be read");

        Directory.Move(away, folder);
        // This is the first write after the folder is back; it has to carry the refused name and
        // steps along with its own value.
        game.Store.SetInt("here", 2);
        game.Dispose();
        game = Game().LogIn();
        Assert.Equal(("Ada", 1, 2), (game.Store.GetString("name"), game.Store.GetInt("steps"), game.Store.GetInt("here")));
    }

    [Fact]
    public void ANewLoginKeepsWhatChangesMeanwhile()
    {
        var game = Game().LogIn();
        game.Store.SetInt("steps", 1);
        // Starts another login while the game is running. Steps becomes 2 before the answer has
        // been taken over, and the answer must not put the older 1 back, neither in this game nor
        // on the server.
        KeepAccountSDKDataManagerNew.Instance!.KeepAccountInit();
        game.Store.SetInt("steps", 2);
        game.App.RunUntil(() => game.Store.FirstUpdate);
        Assert.Equal(2, game.Store.GetInt("steps"));
        game.Dispose();
        Assert.Equal(2, Game().LogIn().Store.GetInt("steps"));
    }

    [Fact]
    public void ASaveLargerThanTheServerTakesAtOnceArrivesWhole()
    {
        var game = Game().LogIn();
        // 300 values of 10,000 characters make 3 million in all. i % 26 runs through the letters a
        // to z, so neighbouring keys differ and a mix-up would be noticed.
        for (var i = 0; i < 300; i++) game.Store.SetString($"picture {i}", new string((char)('a' + i % 26), 10_000));
        // This one value is too long to be sent at all. It must be refused with an error without
        // holding up the other 300.
        game.Store.SetString("too large", new string('x', 600_000));
        game.App.ExpectError("too large for the cloud save");
        game.Dispose();

        game = Game().LogIn();
        for (var i = 0; i < 300; i++) Assert.Equal(new string((char)('a' + i % 26), 10_000), game.Store.GetString($"picture {i}"));
    }

    [Fact]
    public void KeysCanBeTakenOutOfTheCloudSave()
    {
        var game = Game().LogIn();
        game.Store.SetString("old", "1");
        game.Store.SetString("new", "2");
        // Code 0 reports success. Logging in again then shows that the key is gone from the server
        // too, and that the key not named has stayed.
        Assert.Equal(0, KeepAccountUtils.GetInstance()!.DoOfflineOperationByList(["old"]).Code);
        game.Dispose();

        game = Game().LogIn();
        Assert.Equal((false, true), (game.Store.HasKey("old"), game.Store.HasKey("new")));
    }

    [Fact]
    public void WhatEventsStoredInEarlierEditionsIsTakenOutOneAfterTheOther()
    {
        const int FirstEdition = 5, LastEdition = 76;
        var game = Game().LogIn();
        var tower = ClimbTowerDiversifiedActivityManager.Instance;
        string[] former = [KeyOf(FirstEdition), KeyOf(FirstEdition + 1), KeyOf(LastEdition)];
        string[] present = [tower.KeyOf("ParticiateCount"), WorkShopKeys.OfSeason(WorkShopKeys.Welfare)];
        // The filters below keep the order of this array, so the expected lists have to follow it:
        // former editions, the old workshop season, then the present keys.
        string[] keys = [.. former, WorkShopKeys.OfSeason(WorkShopKeys.Welfare, season: 1), .. present];
        foreach (var key in keys) game.Store.SetString(key, "1");
        // The first visit takes out edition 5 and the workshop's season 1, and leaves editions 6
        // and 76 and the present keys alone.
        VisitEvents(game);
        Assert.Equal([.. former[1..], .. present], keys.Where(key => game.Store.HasKey(key)));
        // Each visit deals with one edition, whether it has keys or not, so 71 more visits are
        // needed for 6 to 76.
        for (var edition = FirstEdition + 1; edition <= LastEdition; edition++) VisitEvents(game);
        Assert.Equal(present, keys.Where(key => game.Store.HasKey(key)));

        string KeyOf(int edition) => tower.KeyOf("ParticiateCount", edition);
    }

    [Fact]
    public void AfterARefusalNoEditionIsLeftOut()
    {
        var game = Game().LogIn();
        game.App.Get<Lockstep>().IsOn = true;
        string[] keys = [.. Enumerable.Range(5, 3)
            .Select(edition => ClimbTowerDiversifiedActivityManager.Instance.KeyOf("ParticiateCount", edition))];
        foreach (var key in keys) game.Store.SetString(key, "1");
        // The keys of editions 5, 6 and 7 have to be on the server before the disk refuses;
        // otherwise their removal there would prove nothing.
        SendChanges(game);

        var (folder, away) = (Path.Combine(game.App.Files.Data, "cloud-save"), Path.Combine(Folder, "away"));
        Directory.Move(folder, away);
        game.Accounts.KeepAccountDeleteKey();
        game.App.ExpectError("The cloud save can't be written");
        Directory.Move(away, folder);
        VisitEvents(game);
        VisitEvents(game);
        // Even with the folder back, the two visits have removed nothing: after a refusal the
        // removal doesn't go on to the next edition in the same session.
        Assert.Equal(keys, keys.Where(key => game.Store.HasKey(key)));
        game.Dispose();

        game = Game().LogIn();
        // Three visits clear three editions only if the new session begins with 5 again, the one
        // whose removal was refused.
        foreach (var _ in keys) VisitEvents(game);
        Assert.DoesNotContain(keys, key => game.Store.HasKey(key));
    }

    [Fact]
    public void ChangesOfALoginThatAnotherDeviceHasEndedAreDropped()
    {
        // The server is stopped before the name is set, so the change is still waiting when the
        // conflict is reported. The login after that must bring the server's save without it,
        // unlike ChangesWaitForAServerThatIsGone, where a waiting change is sent on.
        var game = Game().LogIn();
        StopServer();
        game.Store.SetString("name", "Ada");
        game.Accounts.ConflictDataAlert(isNeedResetData: true);
        game.Answer();
        game.App.RunUntil(() => game.Question.EndsWith("(-100000)", StringComparison.Ordinal));
        StartServer();
        game.Answer();
        game.WaitForSave();
        Assert.Equal("", game.Store.GetString("name"));
    }

    [Fact]
    public void ChangesWaitForAServerThatIsGone()
    {
        var game = Game().LogIn();
        // The name is set with no server to take it, so at the next start it can come only from
        // the device's files. The login keeps failing until the server is back, and then has to
        // include it.
        StopServer();
        game.Store.SetString("name", "Ada");
        game.Dispose();

        game = Game().Begin();
        game.App.RunUntil(() => game.Question.EndsWith("(-100000)", StringComparison.Ordinal));
        StartServer();
        game.Answer();
        game.WaitForSave();
        Assert.Equal("Ada", game.Store.GetString("name"));
    }

    /// <summary>What a game leaves behind that ends in the middle of everything.</summary>
    private void KillInto(string device)
    {
        // Copies the files while the first game still runs, so nothing is closed or flushed for
        // the copy. Relative paths keep the folder layout that the next game expects. File.Copy
        // throws if the target exists, so a name can be used once per test.
        foreach (var file in Directory.GetFiles(Path.Combine(Folder, "device"), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Folder, device, Path.GetRelativePath(Path.Combine(Folder, "device"), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private static void SendChanges(NetworkGame game)
    {
        // Frames have to run while the upload is under way. IsCompleted is true for a failed task
        // as well, so a test that expects an error checks the log itself.
        var sent = game.App.Get<ServerSdk>().SendChangesNow();
        game.App.RunUntil(() => sent.IsCompleted);
    }

    /// <summary>
    /// One visit asks for the removal of one edition's keys, then lets 0.2 seconds of game time
    /// pass so that it can take effect before the next.
    /// </summary>
    private static void VisitEvents(NetworkGame game)
    {
        game.Accounts.KeepAccountDeleteKey();
        game.App.Run(0.2f);
    }
}

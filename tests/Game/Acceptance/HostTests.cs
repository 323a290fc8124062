/*
 * Checks what the host sets up around the game: culture, clock, local server, saved files and the
 * refusal to start. Tests that need a living game use TestGame and reach into its server or its
 * data folder, while those about a failing start go through HeadlessGame and read exit code and
 * printed text. Files are damaged or deleted just while the server or the game is stopped, and the
 * next start must then cope with them.
 */
using System.Globalization;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Microsoft.Data.Sqlite;

namespace Brenvale.Game.Tests.Acceptance;

/// <summary>The game as the desktop host starts it.</summary>
public sealed class HostTests
{
    [Fact]
    public void AThreadThatDidNotStartTheGameHasItsCultureToo()
    {
        using var game = new TestGame();
        var culture = "";
        var window = new Thread(() => culture = CultureInfo.CurrentCulture.Name);
        // UnsafeStart doesn't pass the execution context on, and the culture of the starting
        // thread would travel with it. The name therefore has to come from the default for new
        // threads.
        window.UnsafeStart();
        window.Join();
        Assert.Equal("en-US", culture);
    }

    [Fact]
    public void DaysPassForGameAndServerTogether()
    {
        using var game = new TestGame(app => app.Get<LocalServer>().Start());
        // The expected time is taken before the days are moved. Both clocks are compared with it
        // in UTC, and two hours of tolerance leave room for the run and for a change to summer
        // time.
        var later = TimeManager.Now.ToUniversalTime().AddDays(3);
        new TimeDebugOptions().DaysAhead = 3;

        DateTime[] times = [TimeManager.Now, ServerTimeUtils.GetServerTimeLocal().DateTime];
        Assert.All(times, time => Assert.Equal(later, time.ToUniversalTime(), TimeSpan.FromHours(2)));
    }

    [Theory]
    [InlineData(true, TextId.SaveRestored)]
    [InlineData(false, TextId.SaveLost)]
    public void APlayerWhoseDatabaseWasDamagedIsTold(bool hasCopy, int text)
    {
        using var game = new TestGame(app =>
        {
            // The first start and stop leave a database behind that can be overwritten; the second
            // start then finds it damaged, with or without the backup beside it.
            var server = app.Get<LocalServer>();
            server.Start();
            server.Stop();
            File.WriteAllText(Path.Combine(app.Files.Data, "server", "server.db"), "damaged");
            if (!hasCopy) File.Delete(Path.Combine(app.Files.Data, "server", "server.backup.db"));
            server.Start();
        });
        game.App.RunUntil(() => UserDataManager.Instance.FirstUpdate);
        game.App.Run(3);

        var dialog = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!;
        Assert.Equal(Texts.Get(text), dialog.BodyInfoText.Text);
    }

    /// <summary>The player either gets the saved game back or learns that it is gone.</summary>
    [Theory]
    [InlineData("server", TextId.SaveMissing, false)]
    [InlineData("settings.db settings.backup.db device-id", TextId.SaveFound, true)]
    public void ANewGameNeverBeginsWithoutAWord(string lost, int text, bool isKept)
    {
        using var game = new TestGame(PlayerStage.Rich, app => app.Get<DesktopKits>().Consent = true);
        var coins = PlayerDataManager.Instance.GetGoods(GoodsType.Coin);
        // The names in lost are deleted between the two runs. Losing the server folder loses the
        // coins, while losing the settings and the device id must leave them as they were.
        game.Restart(whileClosed: data =>
        {
            foreach (var name in lost.Split(' '))
            {
                var path = Path.Combine(data, name);
                if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
                else File.Delete(path);
            }
        });

        Assert.Equal(Texts.Get(text), game.Hand.Sight.Find("CommonDialog").Get<CommonDialog>()!.BodyInfoText.Text);
        Assert.Equal(isKept, PlayerDataManager.Instance.GetGoods(GoodsType.Coin) == coins);
    }

    /// <summary>The settings still have what was played without the server.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasLostOnTheWayToTheSaveComesFromThisDevice(bool isDeleted)
    {
        const string key = "played offline";
        using var game = new TestGame(PlayerStage.Rich);
        // With the server stopped, the value can't reach it and stays on this device.
        game.App.Get<LocalServer>().Stop();
        UserDataManager.Instance.SetString(key, "1");
        game.Restart(whileClosed: data =>
        {
            // The files with pending changes are lost as well, either deleted or unreadable, so
            // the value can't come back from them after the restart.
            foreach (var file in Directory.GetFiles(Path.Combine(data, "cloud-save"), "*.changes"))
            {
                if (isDeleted) File.Delete(file);
                else File.WriteAllText(file, "damaged\n");
            }
        });

        Assert.Equal("1", UserDataManager.Instance.GetString(key));
    }

    [Fact]
    public async Task ADamagedStartSceneIsNamedAndEndsTheGame()
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        var content = Directory.CreateDirectory(Path.Combine(folder, "content", "scenes")).Parent!.FullName;
        File.WriteAllText(Path.Combine(content, "scenes", "Start.xml"), "<scene><obj");
        // Links to the other content folders leave the start scene as the one thing that is
        // damaged, without copying the content.
        foreach (var part in Directory.GetDirectories(TestContent.Folder).Where(part => Path.GetFileName(part) != "scenes"))
            Directory.CreateSymbolicLink(Path.Combine(content, Path.GetFileName(part)), part);

        await AssertStartFails(content, folder, "Files of the game are damaged");
    }

    [Fact]
    public async Task ASaveFromANewerVersionIsNamedAndEndsTheGame()
    {
        var folder = Directory.CreateTempSubdirectory("start-").FullName;
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "server")).FullName, "server.db");
        // Without pooling, the file is closed when the connection is disposed, before the game
        // opens it.
        using (var data = new SqliteConnection($"Data Source={file};Pooling=False"))
        {
            data.Open();
            // The table gets a single row, which claims version 999 for the feature Core.
            using var command = new SqliteCommand("CREATE TABLE schema_versions AS SELECT 'Core' AS feature, 999 AS version", data);
            command.ExecuteNonQuery();
        }

        await AssertStartFails(TestContent.Folder, folder, "saved by a newer version");
    }

    /// <summary>
    /// Deletes the folder after the checks, so a failed check leaves it for inspection. Deleting
    /// removes links themselves and not the content that they point to.
    /// </summary>
    private static async Task AssertStartFails(string content, string folder, string reason)
    {
        var end = await HeadlessGame.Run(content, folder, "");
        Assert.Contains(reason, end.Text);
        Assert.Equal(1, end.Code);
        Directory.Delete(folder, recursive: true);
    }
}

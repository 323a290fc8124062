/*
 * Checks how CloudMgr takes switches from files on the server and falls back on the caller's
 * value. Publish writes a version file and a file of switches into the download folder, Load runs
 * the loading routine to its end, and Switch reads one value. The steps of the test build on each
 * other, since what one file has set is still there when the next is loaded.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class CloudMgrTests : NetworkTest
{
    [Fact]
    public void SwitchesFollowTheLatestFileAndAreRemembered()
    {
        var game = Game();
        Load(game);
        Assert.Equal((true, false, 4), (Switch("plain", true), Switch("plain", false), CloudMgr.Instance.GetIntValue("number", 4)));

        Publish(2, """
            { "plain": false, "number": 9, "wrong": "yes",
              "now": { "minVersion": 200, "maxVersion": 200, "value": false },
              "past": { "minVersion": 100, "maxVersion": 199, "value": false },
              "next": { "minVersion": 201, "maxVersion": 300, "value": false } }
            """);
        Load(game);
        Assert.Equal((false, 9), (Switch("plain", true), CloudMgr.Instance.GetIntValue("number", 4)));
        // A range counts with both its ends: 200 to 200 applies, while ranges that end at 199 or
        // begin at 201 leave the caller's value. The app is thus at version 200 here.
        Assert.Equal((false, true, true), (Switch("now", true), Switch("past", true), Switch("next", true)));
        // Text is no switch, so the caller's value stands.
        Assert.True(Switch("wrong", true));

        // Version 1 is older than the 2 already loaded and is ignored.
        Publish(1, """{ "plain": true }""");
        Load(game);
        Assert.False(Switch("plain", true));
        Publish(3, "<html>");
        Load(game);
        Assert.False(Switch("now", true));

        // The unreadable file did not use up number 3, so a good file with the same number is
        // still taken. In it "now" is gone and falls back to the caller's value, while "plain"
        // keeps the false of version 2.
        Publish(3, "{}");
        Load(game);
        Assert.Equal((false, true), (Switch("plain", true), Switch("now", true)));
        Publish(4, """{ "plain": true }""");
        Load(game);
        game.Dispose();

        // With no server, the true of version 4 can only come from what the device has stored.
        StopServer();
        game = Game();
        Load(game);
        Assert.True(Switch("plain", false));
    }

    private static bool Switch(string key, bool value) => CloudMgr.Instance.GetBoolValue(key, value);

    private static void Load(NetworkGame game)
    {
        var routine = NetWorkManager.Instance.StartRoutine(CloudMgr.Instance.LoadCloudData());
        game.App.RunUntil(() => routine.IsDone);
    }

    private void Publish(int version, string switches)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folder, "downloads", "Config", "HardChannel")).FullName;
        File.WriteAllText(Path.Combine(folder, "CloudConfigVersion"), $$"""{ "Version": {{version}} }""");
        File.WriteAllText(Path.Combine(folder, "CloudConfig"), switches);
    }
}

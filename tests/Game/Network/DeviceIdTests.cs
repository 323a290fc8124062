/*
 * Checks that a device keeps its account when one stored copy of its id is damaged. The test
 * spoils a setting or the file, starts the game again and compares account and id.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class DeviceIdTests : NetworkTest
{
    [Theory]
    [InlineData("TK_deviceIdString")]
    [InlineData("Device.Id")]
    [InlineData("changed file")]
    [InlineData("empty file")]
    public void ADamagedCopyOfTheIdDoesNotCostTheAccount(string copy)
    {
        var game = Game().LogIn();
        var (account, id) = (game.Store.GetUserId(), game.App.Get<Device>().Id);
        // Differs from the true id in its first character only, whichever that is, so neither
        // length nor form gives the damage away.
        var changed = (id[0] == 'a' ? "b" : "a") + id[1..];
        var file = Path.Combine(Folder, "device", "device-id");
        if (copy.EndsWith("file", StringComparison.Ordinal)) File.WriteAllText(file, copy == "empty file" ? "" : changed);
        else game.App.Get<Settings>().Set(copy, changed);
        game.Dispose();

        var again = Game().LogIn();
        Assert.Equal(account, again.Store.GetUserId());
        // The file is read after the restart, so a spoilt one must also have been written anew.
        Assert.Equal((id, id), (again.App.Get<Device>().Id, File.ReadAllText(file)));
    }
}

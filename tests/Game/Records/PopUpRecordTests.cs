/*
 * Compares the pop-up orders that PopupWindowManager reads under two channels with a single
 * record, or rewrites that record when RecordFile.IsWriting is set.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>In which order the pop-ups are asked that may greet a player.</summary>
public sealed class PopUpRecordTests
{
    [Fact]
    public void EachMainScreenAsksThemInTheRecordedOrder()
    {
        var file = new RecordFile("Game/Records/PopUps.txt");
        var orders = new[] { "hwglobal", "cnArm" }.SelectMany(ReadOrders).ToDictionary();
        if (RecordFile.IsWriting) file.Write(orders);
        else RecordFile.Compare((file, orders));
    }

    private static List<KeyValuePair<string, string>> ReadOrders(string channel)
    {
        using var app = new App(new AppOptions { ContentFolder = TestContent.Folder });
        GameStart.Prepare(app);
        KitSettings.Channel = channel;
        PopupWindowManager.Instance.ReadConfig();
        // The channel is part of each key because the caller merges both lists with ToDictionary,
        // which throws when a key comes twice.
        return [.. PopupWindowManager.Instance.Orders.Select(
            screen => KeyValuePair.Create($"{screen.Key} ({channel})", string.Join("; ", screen.Value)))];
    }
}

using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>How far a player has come. Levels are played on the device, so its reports are trusted.</summary>
internal sealed class ProgressMessages : IMessages
{
    private const int LongestText = 50;
    private const int AllLevels = 10_000;

    /// <summary>The note that holds a player's <see cref="SendCompletePercentData"/>, for lists that show other players.</summary>
    public const string Summary = "summary";

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(Progress);
        routes.On("checkorder/arena/completePercent", KeepSummary);
    }

    /// <summary>Levels are taken from the device at the first login.</summary>
    private static void Progress(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        var unlocks = Unlocks.Of(player);
        if (player.Marks.Make("ledger/levels")) sent.levelList.ForEach(unlocks.AddLevel);
        unlocks.Keep(player);
        state.levelList = unlocks.Levels;
    }

    private static Reply KeepSummary(Player player, SendCompletePercentData summary)
    {
        var texts = new[] { summary.name, summary.avatar, summary.avatarFrame };
        if (summary.completePercent is < 0 or > AllLevels || texts.Any(text => text.Length > LongestText))
            return NetWorkErrorCode.INVALID_PARAM;

        // The summary of a login is sent before the second world's stars are known, and must not lower the figures.
        var before = player.Note<SendCompletePercentData>(Summary);
        summary.completePercent = Math.Max(summary.completePercent, before.completePercent);
        summary.modes = Math.Max(summary.modes, before.modes);
        player.Keep(Summary, summary);
        return NetWorkErrorCode.OK;
    }
}

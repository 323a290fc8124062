using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>How far a player has come. Levels are played on the device, so its word is taken for them.</summary>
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

    private static void Progress(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        state.levelList = sent.levelList;
        state.charactorList = sent.charactorList.ConvertAll(
            character => new CharactorSynData { id = character.id, level = 1, avatarUnLockList = character.avatarUnLockList });
    }

    private static Reply KeepSummary(Player player, SendCompletePercentData summary)
    {
        var texts = new[] { summary.name, summary.avatar, summary.avatarFrame };
        if (summary.completePercent is < 0 or > AllLevels || texts.Any(text => text.Length > LongestText))
            return NetWorkErrorCode.INVALID_PARAM;

        player.Keep(Summary, summary);
        return NetWorkErrorCode.OK;
    }
}

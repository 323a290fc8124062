/*
 * Answers who invited a player and whom the player invited, and works out the state of the invite
 * tasks from that. The class keeps no results of its own: each question goes back to the database,
 * the cloud saves, the marks or the rules, so a Bind shows in the next Tasks call on the same
 * object. Bindings are rows of invitations, and a claimed task is a mark named by MarkOf. Bind
 * checks nothing itself, so the caller has to decide first whether the binding is allowed.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's code, inviter, invited friends and tasks.</summary>
internal sealed class Invitations(Player player)
{
    private const int CodeLength = 8;
    private const int NewPlayerLevels = 20;

    /// <summary>Without the characters that are mistaken for each other.</summary>
    private const string CodeLetters = "ABCDEFGHJKMNPQRSTUVWXYZ23456789";

    /// <summary>
    /// 0 while the player has not bound a code.
    /// </summary>
    public int Inviter => InviterOf(player.UserId);

    public string InviterName => Inviter == ResBindData.BuiltInFriend
        ? Rules.FriendName
        : new CloudSave(player.Data, Inviter)["playerNameKey"] ?? "";

    /// <summary>New by finished levels, or back after a long absence.</summary>
    public bool IsNewPlayer => FinishedLevels(player.UserId) < NewPlayerLevels || player.Save["Invite_NewPlayerKeyByTime_1"] == "1";

    private InviteRules Rules => player.Rules.On<InviteRules>("Invite");

    public static string MarkOf(int task) => $"invite/task/{task}";

    /// <summary>Made at the first question.</summary>
    public string OwnCode()
    {
        // The insert does nothing when it meets a conflict, so its outcome is not trusted: the
        // next pass reads the table again and either returns the stored code or draws another one.
        while (true)
        {
            if (player.Data.Value<string>($"SELECT code FROM invite_codes WHERE user_id = {player.UserId}") is { } code) return code;

            var drawn = player.Random.GetString(CodeLetters, CodeLength);
            player.Data.Change($"INSERT INTO invite_codes (code, user_id) VALUES ({drawn}, {player.UserId}) ON CONFLICT DO NOTHING");
        }
    }

    /// <summary>0 for an unknown code; capitals do not matter.</summary>
    public int OwnerOf(string code) => code != "" && code.Equals(Rules.FriendCode, StringComparison.OrdinalIgnoreCase)
        ? ResBindData.BuiltInFriend
        : player.Data.Value<int>($"SELECT user_id FROM invite_codes WHERE code = {code.ToUpperInvariant()}");

    public int InviterOf(int userId) => player.Data.Value<int>($"SELECT inviter_id FROM invitations WHERE user_id = {userId}");

    public List<int> InvitedBy(int userId) =>
        player.Data.Rows($"SELECT user_id FROM invitations WHERE inviter_id = {userId}", row => row.GetInt32(0));

    public void Bind(int inviter) =>
        player.Data.Change($"INSERT INTO invitations (user_id, inviter_id) VALUES ({player.UserId}, {inviter})");

    public List<InviteTaskData> Tasks() => player.Tables.Rows<InviteConfig_InviteConfigTaskData>().ConvertAll(TaskOf);

    public List<InviteTaskData> Tasks(bool ofBinding) => Tasks().FindAll(task => task.bigType == InviteTaskData.BindTask == ofBinding);

    /// <summary>
    /// The mark is looked at first, so a claimed task stays Claimed whatever its progress is now.
    /// </summary>
    private InviteTaskData TaskOf(InviteConfig_InviteConfigTaskData row)
    {
        // Progress is capped at the target: 5 invited friends for a target of 3 show as 3.
        var progress = Math.Min(ProgressOf(row), row.TaskVar1);
        // A binding task also needs an inviter, so it stays NotReached without one even when its
        // progress is full.
        var isReached = progress >= row.TaskVar1 && (row.BigType != InviteTaskData.BindTask || Inviter != 0);
        return new InviteTaskData
        {
            id = row.Id,
            isReceive = player.Marks.Made(MarkOf(row.Id)) is not null ? InviteTaskData.Claimed
                : isReached ? InviteTaskData.CanClaim
                : InviteTaskData.NotReached,
            scheduleSum1 = progress,
            languageId = row.LanguageId,
            taskType = row.TaskType,
            taskVar1 = row.TaskVar1,
            taskVar2 = row.TaskVar2,
            taskReward = row.TaskReward ?? "",
            taskRewardModel = row.TaskRewardModel,
            bigType = row.BigType,
        };
    }

    /// <summary>
    /// Type 4 counts only friends with at least TaskVar2 finished levels: with TaskVar2 = 10,
    /// friends at 4, 10 and 30 levels give 2. An unknown type stays at 0.
    /// </summary>
    private int ProgressOf(InviteConfig_InviteConfigTaskData row) => row.TaskType switch
    {
        1 => Inviter == 0 ? 0 : 1,
        2 => InvitedBy(player.UserId).Count,
        3 => FinishedLevels(player.UserId),
        4 => InvitedBy(player.UserId).Count(friend => FinishedLevels(friend) >= row.TaskVar2),
        _ => 0,
    };

    /// <summary>
    /// A missing or unreadable count in the save is taken as 0.
    /// </summary>
    private int FinishedLevels(int userId) =>
        int.TryParse(new CloudSave(player.Data, userId)["levelCompleteStr"], CultureInfo.InvariantCulture, out var count) ? count : 0;
}

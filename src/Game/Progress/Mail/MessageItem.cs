/*
 * Holds the content of one mail, while its state and its count of openings are stored by account
 * and mail id. Objects with the same id therefore share one state, even after the mails are
 * fetched again. The checks derive from that state, and SetState tells the manager's listeners of
 * a change.
 */
namespace Brenvale.Game.Progress;

/// <summary>One mail.</summary>
public sealed class MessageItem
{
    public int Id = -1;
    public MessageItemType Type = MessageItemType.NONE;
    public string MessageTitle = "";
    public string MessageContent = "";
    public string MessageTargetUrl = "";
    public List<MessageItemRewardData> ItemRewards = [];
    public int AutoPop = -1;

    /// <summary>It pops up until it was opened this often.</summary>
    public int PopCount = 1;
    public int PopWeight = 1;

    public bool IsRepair => Type == MessageItemType.REPAIR_DATA;

    public bool HasLink => Type == MessageItemType.LINK && MessageTargetUrl != "";

    public bool IsKnownKind => Type is >= MessageItemType.COMMON and <= MessageItemType.REPAIR_DATA;

    public bool IsClaimed => GetState() is MessageItemState.HAD_GETREWARD or MessageItemState.HAD_RESET_DATA;

    /// <summary>It has rewards or a repair that were not taken yet.</summary>
    public bool CanClaim => IsKnownKind && (IsRepair || ItemRewards.Count > 0) && IsShow() && !IsClaimed;

    /// <summary>
    /// A mail with nothing stored counts as unread; a fallback of 0 would mean HAD_READ.
    /// </summary>
    public MessageItemState GetState() => (MessageItemState)Key("MessageState", (int)MessageItemState.NONE).Value;

    public void SetState(MessageItemState state)
    {
        Key("MessageState").Value = (int)state;
        MessageCenterManager.Instance.Changed.Raise();
    }

    public int GetShowCount() => Key("MessageShowCount").Value;

    public void MarkOpened()
    {
        // Counted before the state changes, so listeners see the new count. Later openings raise
        // only the count and send no signal.
        Key("MessageShowCount").Value++;
        if (GetState() == MessageItemState.NONE) SetState(MessageItemState.HAD_READ);
    }

    /// <summary>A claimed mail stays claimed, or it would offer its rewards again.</summary>
    public void MarkLinkOpened()
    {
        if (!IsClaimed) SetState(MessageItemState.HAD_OPEN_LINK);
    }

    public void MarkClaimed()
    {
        // An answer to a claim may come after the deletion, and must not bring the mail back.
        if (IsShow()) SetState(IsRepair ? MessageItemState.HAD_RESET_DATA : MessageItemState.HAD_GETREWARD);
    }

    public bool IsShow() => GetState() != MessageItemState.HAD_DELETE;

    public bool IsCanPop() => AutoPop == 1 && GetShowCount() < PopCount;

    /// <summary>"Delete all" takes it.</summary>
    public bool IsCanAutoRemove() => IsKnownKind && IsShow() && !CanClaim && GetState() != MessageItemState.NONE;

    /// <summary>"Claim all" takes it.</summary>
    public bool IsCanAutoGetReward() => CanClaim && !IsRepair;

    /// <summary>
    /// For user 42 and mail 7 the key is "42_MessageState_7". The user is read at each call, so
    /// another login reads other values.
    /// </summary>
    private StoredInt Key(string name, int fallback = 0) =>
        new($"{UserDataManager.Instance.GetUserId()}_{name}_{Id}", KeyStore.Account, fallback);
}

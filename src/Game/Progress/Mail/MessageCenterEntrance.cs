/*
 * Answers the base entrance from the mailbox manager's live state: it is open while some mail is
 * not deleted, has a red point while one is unread, and opens the mailbox panel on a click.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Progress;

/// <summary>The entrance of the mailbox, shown while there are mails.</summary>
public sealed class MessageCenterEntrance : FeatureEntrance
{
    protected override GameState Panel => GameState.MessageCenterPanel;

    protected override bool IsOpen => MessageCenterManager.Instance.IsShowMessageCenterFlag();

    protected override int ModelsNeeded => 0;

    protected override bool HasRedPoint => MessageCenterManager.Instance.IsShowAlert();

    protected override IEnumerable<Signal> Changes => [MessageCenterManager.Instance.Changed];

    public override void OnEnterClick() => UIManager.Instance.ShowUI(Panel, UIGroup.SECOND);
}

using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The row of one mail in the list.</summary>
public sealed class MessageCenterTitleController : Component
{
    private const int PreviewLetters = 56;
    private const int LongestSalutation = 24;
    private const int FirstWideLetter = 0x1100;

    public Text Subject = null!;
    public Text Preview = null!;
    public SceneObject MessageOpenFlag = null!;
    public SceneObject MessageCloseFlag = null!;
    public SceneObject RedPoint = null!;
    public SceneObject Gift = null!;

    private MessageItem mail = null!;

    public void Init(MessageItem data)
    {
        mail = data;
        Subject.Text = mail.MessageTitle;
        Preview.Text = PreviewOf(mail.MessageContent);
    }

    public void RefreshRedState()
    {
        var isUnread = mail.GetState() == MessageItemState.NONE;
        Owner.SetActive(mail.IsShow());
        RedPoint.SetActive(isUnread);
        MessageCloseFlag.SetActive(isUnread);
        MessageOpenFlag.SetActive(!isUnread);
        Gift.SetActive(mail.CanClaim);
    }

    /// <summary>
    /// The beginning after the salutation that fits two lines, in whole words; letters of East Asian scripts are twice as wide.
    /// </summary>
    private static string PreviewOf(string content)
    {
        var line = string.Join(' ', WithoutSalutation(content.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        var width = 0;
        var start = string.Concat(
            line.EnumerateRunes().TakeWhile(letter => (width += letter.Value < FirstWideLetter ? 1 : 2) <= PreviewLetters));
        if (start.Length == line.Length) return line;
        var lastBlank = start.LastIndexOf(' ');
        return (lastBlank > start.Length / 2 ? start[..lastBlank] : start).TrimEnd(',', '.', '，', '。') + "…";
    }

    /// <summary>Some languages go on with a small letter after it.</summary>
    private static string[] WithoutSalutation(string[] lines) =>
        lines is [{ Length: <= LongestSalutation }, [var first, .. var rest], .. var others]
            ? [char.ToUpperInvariant(first) + rest, .. others]
            : lines;

    private void OnOpen() => Owner.GetAbove<MessageCenterPanel>()!.OpenMessage(mail);
}

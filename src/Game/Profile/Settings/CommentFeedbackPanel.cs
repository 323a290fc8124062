/*
 * Collects a comment and a contact, joins them into one labelled text and sends it with the app's
 * version code and the player's id. Both fields must be filled in. The answer arrives through the
 * shared OnFeedbackSent callback, which is set just before sending and cleared on the first
 * answer.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Sends a comment and a contact to the makers. The text stays in the panel until the server has taken it.</summary>
public sealed class CommentFeedbackPanel : Component
{
    private const int FeedbackContentMaxNum = 250;
    private const int ContactMannerMaxNum = 50;

    public InputField CommentField = null!;
    public InputField ConnectField = null!;

    public void OnRewardBtnCallBack()
    {
        if (CommentField.Text == "") Toast(TextId.FeedbackNoComment);
        else if (ConnectField.Text == "") Toast(TextId.FeedbackNoContact);
        else Send();
    }

    public void OnCloseBtnCallBack() => Panels.HideUI(GameState.CommentFeedbackPanel);

    /// <summary>
    /// Returning '\0' refuses the letter. Emoji outside the basic plane arrive as two surrogates,
    /// so both halves are dropped.
    /// </summary>
    protected override void OnStart() => CommentField.Check = ConnectField.Check = (_, _, letter) =>
        char.IsSurrogate(letter) ? '\0' : letter;

    private void Send()
    {
        // The labels count towards the limits. The first weighs 5, which leaves 245 for the
        // comment, or 122 Chinese characters; the second weighs 9 and leaves 41 for the contact.
        // Anything beyond is cut silently.
        var text = TextInput.Cut("内容:" + CommentField.Text, FeedbackContentMaxNum)
            + TextInput.Cut("联系方式:" + ConnectField.Text, ContactMannerMaxNum);
        var version = App.Current.Get<JavaBridge>().Find("com.puzzle.brenvale.NativeCopyFile").Call<int>("GetVersionCode");
        Panels.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)?.AppearLate();
        PellixUtils.Instance.OnFeedbackSent = OnSent;
        OstrelMgr.Instance.SendFeedbackReport(version, text, MyId);
    }

    private void OnSent(bool isTaken)
    {
        PellixUtils.Instance.OnFeedbackSent = null;
        Panels.HideUI(GameState.Loading);
        if (!isTaken)
        {
            Tell(TextId.NoNetwork);
            return;
        }

        OnCloseBtnCallBack();
        Toast(TextId.FeedbackThanks);
    }
}

/*
 * Fills three labels once at start: the explanation, the player's id and the code of the reason,
 * taken from the user data and the cheat check.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Tells a player with the cheat flag, and blocks the game.</summary>
public sealed class DataExceptionDialog : Component
{
    private static readonly int[] description = [905, 906, 907];

    public Text UserIdTxt = null!;
    public Text DesTxt = null!;
    public Text ReasonCode = null!;

    protected override void OnStart()
    {
        DesTxt.Text = string.Join("\n\n", description.Select(text => Texts.Get(text)));
        UserIdTxt.Text = Texts.Get(TextId.PlayerId, UserDataManager.Instance.GetUserId());
        var reason = AntiCheatingManager.Instance.GetCheatPlayerReasonCode();
        ReasonCode.Text = Texts.Get(TextId.ErrorCode, reason);
        // The label is filled either way, but hidden when the reason is NONE.
        ReasonCode.Owner.SetActive(reason != (int)CheatReasonCode.NONE);
    }
}

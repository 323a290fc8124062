using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Ui;

/// <summary>Tells a player with the cheat flag, and blocks the game.</summary>
public sealed class DataExceptionDialog : Component
{
    private const int PlayerId = 1051;
    private static readonly int[] description = [905, 906, 907];

    public Text UserIdTxt = null!;
    public Text DesTxt = null!;
    public Text m_ReasonCode = null!;

    protected override void OnStart()
    {
        var texts = LanguageManager.Instance;
        DesTxt.Text = string.Join("\n\n", description.Select(text => texts.GetInfoByID(text)));
        UserIdTxt.Text = string.Format(CultureInfo.InvariantCulture, texts.GetInfoByID(PlayerId), UserDataManager.Instance.GetUserId());
        m_ReasonCode.Text = $"code:{AntiCheatingManager.Instance.GetCheatPlayerReasonCode()}";
    }
}

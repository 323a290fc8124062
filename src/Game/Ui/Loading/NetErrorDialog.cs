using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Says that the player's goods could not be synchronised with the server, and tries again.</summary>
public sealed class NetErrorDialog : DataPanelBase
{
    private const int UnknownError = -100000;

    public Text? InfoText;

    private int errorCode = UnknownError;

    public override void Init(object? data) => errorCode = data as int? ?? UnknownError;

    public override void Reset()
    {
    }

    /// <summary>Closes first: what fails again at once may open it again.</summary>
    public void OnOkBtnClick()
    {
        UIManager.Instance.HideUI(GameState.NetErrorDialog);
        CurrencyVerificationManager.Instance.SynGoodsDataToServer();
    }

    protected override void OnStart()
    {
        if (InfoText != null) InfoText.Text = $"{Texts.Get(TextId.RequestFailed)} ({errorCode})";
    }
}

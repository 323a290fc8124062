using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Network;

/// <summary>Asks the player to log in to the account of the channel, where nobody may play without it.</summary>
public sealed class HwCheckLoginDialog : Component
{
    private const float SecondsToSecondLook = 2;

    /// <summary>The dialog's own spinner.</summary>
    public SceneObject? LoadingObj;

    public Text? DesText;

    /// <summary>Everything but the spinner.</summary>
    public SceneObject? DialogObj;

    private static bool IsLoading =>
        UIManager.Instance.IsOpenPanel(GameState.Loading) || UIManager.Instance.IsOpenPanel(GameState.NetLoadingPanel);

    /// <summary>Shows only the spinner from now on.</summary>
    public void HideDialogAndShowLoading()
    {
        LoadingObj.OrNone()?.SetActive(!IsLoading);
        DialogObj.OrNone()?.SetActive(false);
    }

    public void OnBgClickCallback() => OnYesBtnClickCallback();

    public void OnYesBtnClickCallback()
    {
        if (!CNChannelTools.Instance.IsHuaWei()) return;
        PellixChinaPayUtils.CheckLoginUiClickCallback();
        UIManager.Instance.HideUI(GameState.HwCheckLoginDialog);
    }

    protected override void OnCreated()
    {
        LoadingObj.OrNone()?.SetActive(false);
        if (DesText == null) return;

        var channel = CNChannelTools.Instance;
        var name = channel.IsHonor() ? TextId.ChannelHonor : channel.IsHuaWei() ? TextId.ChannelHuawei : 0;
        DesText.Text = name == 0 ? "" : Texts.Get(TextId.ChannelLoginQuestion, Texts.Get(name));
    }

    protected override void OnStart()
    {
        if (!HideLoading()) StartRoutine(HideLoadingLater());
    }

    /// <summary>The loading panels would cover the question.</summary>
    private static bool HideLoading()
    {
        if (!IsLoading) return false;
        UIManager.Instance.HideUI(GameState.Loading);
        UIManager.Instance.HideUI(GameState.NetLoadingPanel);
        return true;
    }

    private static IEnumerator HideLoadingLater()
    {
        yield return Wait.RealSeconds(SecondsToSecondLook);
        HideLoading();
    }
}

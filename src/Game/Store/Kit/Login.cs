/*
 * Asks a login server who the player is and, on a good answer, starts the store-billing kit with
 * the id and token it returned. OnStart begins the routine when a login address is set; CheckLogin
 * sends the request, waits for it and fills Client before it calls InitPurchaseSDK. A refused
 * login ends the routine there, so Client stays null.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>A sample login that starts the store-billing kit. No scene of the game carries it.</summary>
public sealed class Login : Component
{
    private const int SceneIdLength = 10;

    public string LoginUrl = "";
    public string PayUrl = "";
    public string GameId = "";
    public string ProductIds = "[]";

    /// <summary>Null until the login has worked.</summary>
    [NotStored]
    public ClientData? Client { get; private set; }

    protected override void OnStart()
    {
        if (LoginUrl != "") StartRoutine(CheckLogin(App.Current.Get<Device>().Id, U2Utils.GetGuid()[..SceneIdLength]));
    }

    private IEnumerator CheckLogin(string deviceId, string scene)
    {
        using var request = WebRequest.Get(LoginUrl);
        request.TimeoutSeconds = 10;
        (string Name, string Value)[] headers =
        [
            ("device", deviceId), ("platform", "11"), ("timestamp", $"{App.Current.Clock.Now.ToUnixTimeSeconds()}"), ("scene", scene),
            ("protocol", "1.0.00"), ("gameid", GameId), ("platformkind", "0"),
        ];
        foreach (var (name, value) in headers) request.Headers[name] = value;
        yield return request.Send();

        // The body counts for a status of 200 alone; otherwise an empty text is parsed.
        var answer = KitMessage.Parse(request.Status == 200 ? request.Text : "");
        if (answer["status"] != "ok") yield break;
        Client = new ClientData(deviceId, scene, answer["id"], answer["token"]);
        // The scene sent as a header goes along here, which makes InitPurchaseSDK add it as one
        // more argument.
        PellixPurchaseUtils.Instance.InitPurchaseSDK(
            KitSettings.StorePublicKey, new PellixPurchaseData(PayUrl, Client.m_playerid, "0", ProductIds, GameId, Client.m_token, scene));
    }
}

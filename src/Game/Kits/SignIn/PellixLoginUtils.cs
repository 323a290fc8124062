using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The maker's kit for social accounts. The game only starts it before it shares something; its answers go to the log.</summary>
[ObjectName("LoginUtil")]
public sealed class PellixLoginUtils : KitBridge<PellixLoginUtils>
{
    private static readonly AppLocal<string?> info = new();

    /// <summary>What the kit is told when it starts.</summary>
    public static string infoJsonStr => info.Value ?? "";

    protected override string ClassName => "com.pellix.Login.PellixLoginUtils";

    public static void Initialize(string infoJson)
    {
        info.Value = infoJson;
        _ = Instance;
    }

    /// <param name="platformType">The social network, here and below.</param>
    public bool HasLogin(int platformType) => Kit?.Call<bool>("isLogin", platformType) == true;

    public void Login(int platformType) => Kit?.Call("loginIn", Activity, platformType);

    public void Logout(int platformType) => Kit?.Call("loginOut", platformType);

    public string GetToken(int platformType) => Kit?.Call<string>("getToken", platformType) ?? "";

    public void RefreshAccessToken(int platformType) => Kit?.Call("refreshAccessToken", platformType);

    public void GetUserInfo(int platformType) => Kit?.Call("reqMeInfo", platformType);

    public void GetMyFriends(int platformType) => Kit?.Call("reqMeFriends", platformType);

    /// <summary>Called by the kit, as the methods below. The payload is personal data and is not logged.</summary>
    public void loginSuccuessCallBack(string text) => Log.Info(nameof(loginSuccuessCallBack));

    public void loginFailCallBack(string text) => Log.Info(nameof(loginFailCallBack));

    public void getUserInfoSuccuessCallBack(string text) => Log.Info(nameof(getUserInfoSuccuessCallBack));

    public void getUserInfoFailCallBack(string text) => Log.Info(nameof(getUserInfoFailCallBack));

    public void getMyFriendsSuccessCallBack(string text) => Log.Info(nameof(getMyFriendsSuccessCallBack));

    public void getMyFriendsFailCallBack(string text) => Log.Info(nameof(getMyFriendsFailCallBack));

    protected override void InitSingleton()
    {
        base.InitSingleton();
        Kit?.Call("init", Activity, Name, infoJsonStr);
    }
}

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the social networks' own logins, of which a desktop has none: every attempt fails.</summary>
internal sealed class DesktopSocialLogin
{
    private string receiver = "";

    public void init(object activity, string receiver, string info) => this.receiver = receiver;

    public bool isLogin(int platform) => false;

    public void loginIn(object activity, int platform) => Fail(nameof(PellixLoginUtils.loginFailCallBack));

    public void loginOut(int platform)
    {
    }

    public string getToken(int platform) => "";

    public void refreshAccessToken(int platform)
    {
    }

    public void reqMeInfo(int platform) => Fail(nameof(PellixLoginUtils.getUserInfoFailCallBack));

    public void reqMeFriends(int platform) => Fail(nameof(PellixLoginUtils.getMyFriendsFailCallBack));

    private void Fail(string method) => KitAnswer.Send(receiver, method, "");
}

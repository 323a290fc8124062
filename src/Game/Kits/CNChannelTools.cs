using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Knows the release channel of this installation and what it allows.</summary>
[Pending("kits")]
public sealed class CNChannelTools : InnerSingleton<CNChannelTools>
{
    public string ChannelName = "hwglobal";

    public string getChannelName() => ChannelName;

    public bool IsHuaWeiOverSeas() => ChannelName == "hwglobal";

    public bool IsHardCodeChannel() => ChannelName is "huawei" or "oppo" or "vivo" or "xiaomi" or "yyb" or "hwglobal" or "honor";

    public bool IsOppoChannel() => ChannelName == "oppo";

    public bool IsHuaWei() => ChannelName == "huawei";

    public bool IsHonor() => ChannelName == "honor";

    public bool IsPhoneLoginChannel() => ChannelName is "taptap" or "tornel" or "douyin";

    /// <summary>Whether the channel says that the screen has a notch.</summary>
    public bool IsHeteromorphismScreen() => false;

    /// <summary>Whether the channel has a game centre of its own.</summary>
    public bool IsShowThirdPartGameCenter() => false;

    public void ShowThirdPartGameCenter()
    {
    }

    public bool IsVandrelChannel() => ChannelName == "vandrel";

    public bool IsSupportThirdSdkQuit() => false;
}

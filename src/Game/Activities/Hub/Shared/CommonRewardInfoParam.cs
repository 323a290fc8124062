namespace Brenvale.Game.Activities.Hub;

/// <summary>What the common reward panel shows.</summary>
public sealed class CommonRewardInfoParam
{
    public List<CommonRewardInfoData> CommonRewardInfoDatas = [];

    /// <summary>Runs when the panel closes.</summary>
    public Action<CommonRewardPanelType>? CommonRewardCallBack;

    public bool IsShowTitle = true;
    public string TitleStr = Texts.Get(TextId.RewardTitle);
    public bool IsShowTips;
    public string TipsStr = "";
    public CommonRewardPanelType RewardPanelType;
}

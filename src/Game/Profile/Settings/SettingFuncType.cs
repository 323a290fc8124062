namespace Brenvale.Game.Profile;

/// <summary>The entries of the settings; their objects in the template have these names.</summary>
public enum SettingFuncType
{
    None = -1,
    UserId = 0,
    Music = 1,
    Sound = 2,
    LevelTime = 3,
    BindAccount = 4,
    TermsOfService = 5,
    PrivocyPolicy = 6,
    RecoverBuy = 7,
    SubsGuide = 8,
    CommentFeedback = 9,
    QQCommentFeedback = 10,
    AdvchoicesGDPR = 11,
    DataSynchronization = 12,
    TermsOfServiceCN = 13,
    PrivocyPolicyCN = 14,
    SubsManager = 15,
    VersionInfo = 16,
    Discord = 17,
    DeleteResource = 18,
    GooglePrivacy = 19,
    ExchangeCode = 20,
    CnPersonalCollect = 21,
    CnThirdSdkCollect = 22,
}

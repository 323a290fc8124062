using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The personalised settings of my world, and the red points of two activities that only the server knows.</summary>
public sealed class MyWorldManager : InnerSingleton<MyWorldManager>
{
    public const string MyWorldTutorialGoToMainRecord = "QM_MyWorldTutorialGoToMaiRecord";

    private const int ChallengeStarId = 4;
    private const int TravelDiaryId = 70;

    private readonly Dictionary<MyWorldPersonalizedSettingEnum, int> language = [];
    private bool isRedRequesting;

    public void LoadData() => language.TryAdd(MyWorldPersonalizedSettingEnum.ChangeMode, TextId.MyWorldChangeMode);

    /// <summary>The settings with the texts of their tabs, in the order of the tabs.</summary>
    public Dictionary<MyWorldPersonalizedSettingEnum, int> GetLanguage() => language;

    /// <summary>Asks for the red points, unless an earlier request is still on its way.</summary>
    public void SendActivityRedPointRequest()
    {
        if (isRedRequesting) return;
        isRedRequesting = true;
        var request = new OverAllActivityRedPointReqData(
            [new(ChallengeStarId, (int)ActivityOpenStateType.ChallengeStar), new(TravelDiaryId, (int)ActivityOpenStateType.TravelDiary)]);
        NetWorkManager.Instance.Send<List<OverAllActivityRedPointDataConfig>>(NetMessageId.COMMON_GET_ACTIVITY_REDPOINT, request, reply =>
        {
            isRedRequesting = false;
            if (reply.IsOk) reply.Data.ForEach(Apply);
        }, SendOptions.Silent);
    }

    private static void Apply(OverAllActivityRedPointDataConfig entry)
    {
        switch ((ActivityOpenStateType)entry.activityType)
        {
            case ActivityOpenStateType.ChallengeStar:
                ChallengeStarManager.Instance.UpdateActivityTaskRedPoint(entry.red);
                break;
            case ActivityOpenStateType.TravelDiary:
                TravelDiaryManager.Instance.UpdateRedPoint(entry.red);
                break;
        }
    }
}

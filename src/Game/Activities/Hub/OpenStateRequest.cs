/*
 * Builds one request that asks for many kinds of activity at once. Build first adds an entry for
 * each kind with its id, its number and its last round, then lets the receivers add data of their
 * own. The id comes from the kind's receiver, or from DefaultIdOf when it has none.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Builds the question for the open states.</summary>
internal static class OpenStateRequest
{
    /// <summary>The kinds from 100 on only when they have a manager.</summary>
    public static OverAllActivityOpenStateReqData Build(IReadOnlyList<IOpenStateReceiver> receivers)
    {
        var request = new OverAllActivityOpenStateReqData { isVip = OverAllActivityBase.IsVip ? 1 : 0 };
        foreach (var type in Enum.GetValues<ActivityOpenStateType>())
        {
            var receiver = receivers.FirstOrDefault(each => each.OpenStateType == type);
            // Kinds up to ChallengeStar are asked for even without a receiver; a later kind is
            // then left out.
            if (receiver is null && type > ActivityOpenStateType.ChallengeStar) continue;
            request.actList.Add(new(receiver?.ActivityId ?? DefaultIdOf(type), (int)type, RoundRewards.LastRound(type).Value));
        }

        // Runs after the loop, so that a receiver finds the list of kinds complete.
        foreach (var receiver in receivers) ActivityManagers.Guard(receiver, () => receiver.FillOpenStateRequest(request));
        return request;
    }

    /// <summary>
    /// Ids are not unique: LimitedCollect and ChallengeStar share 4, and unlisted kinds get 1. The
    /// entry therefore carries the kind's number too.
    /// </summary>
    public static int DefaultIdOf(ActivityOpenStateType type) => type switch
    {
        ActivityOpenStateType.TravelDiary => 70,
        ActivityOpenStateType.GraffitiChamber => 67,
        ActivityOpenStateType.CombosPop => 25,
        ActivityOpenStateType.Gacha => 64,
        ActivityOpenStateType.Mystery => 2,
        ActivityOpenStateType.CharLottery => 9,
        ActivityOpenStateType.LimitedCollect or ActivityOpenStateType.ChallengeStar => 4,
        ActivityOpenStateType.Festival => 14,
        ActivityOpenStateType.TreasureHunt => 24,
        ActivityOpenStateType.Tower => 7,
        ActivityOpenStateType.PetHomeBattle => 10,
        ActivityOpenStateType.Adventure => 3,
        ActivityOpenStateType.Championships => 15,
        _ => 1,
    };
}
